using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>An own spot that is named in the chat takes rubies: over the map, and outside the house.</summary>
public sealed class GiveFromChatStop : Stop
{
    public override string Name => "factions-chat-give";

    /// <summary>On some days every own spot is fought for, and none takes rubies.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.Map);
        visitor.WaitUntil(static () => Visitor.IsReady("FlagCountButton"), "the map");
        visitor.Wait(1);
        MapTopStop.Open(visitor, other: false);
        Give(visitor, "map");
        visitor.WaitUntil(static () => Visitor.IsReady("FlagCountButton"), "the whole map");
        Managers.Get<SceneManager>().ChangeScene<MyPageMapScene>();
        visitor.Await<MyPageMapScene>();
        visitor.WaitForScreen();
        Give(visitor, "town");
    }

    static void Give(Visitor visitor, string place)
    {
        var (server, me) = (visitor.Game!.Server!, MyUserData.Instance!.user);
        int Stored() => server.Developer.Run(() => server.World.Player(me.id).Purse.Rubies);
        // Where a war goes on, nothing can be given.
        var own = server.Developer.Run(() => server.World.WarMap.Spots.Find(spot => spot.OwnerFactionId == me.factionId && SpotData.Get(spot.SpotId)!.spotType != Spot.SpotType.Home
            && !new Wars(server.World, server.World.Clock.Now).IsFought(spot.SpotId)))!;
        // One post a second, and the tour is quicker than that.
        server.Developer.MoveClock(TimeSpan.FromSeconds(2));
        SNSWindow.Open(new SNSWindowParam(SNSType.FactionChat, null, true, true, null, true, "", ""), null);
        visitor.Await<SNSWindow>();
        visitor.Wait(1.5f);
        World.Find<SNSWindow>()!.Object.GetBelow<HalvoInputField>()!.Text = "spot:" + SpotData.Get(own.SpotId)!.name;
        visitor.Tap("SendButton");
        visitor.WaitUntil(static () => Visitor.IsReady("SocialYesButton"), "the way to the place");
        visitor.Tap("SocialYesButton");
        visitor.Await<FactionMapOwnSpotWindow>();
        visitor.Wait(1);
        var before = Stored();
        visitor.Hold("GiveButton", 2);
        visitor.Picture(place);
        Back(visitor);
        visitor.WaitUntil(static () => World.Find<FactionMapOwnSpotWindow>() == null, "the chat again");
        visitor.WaitUntil(() => Stored() is var left && left < before && me.ruby == left, $"{place}: the rubies given, of {before}");
        Back(visitor);
        visitor.WaitUntil(static () => World.Find<SNSWindow>() == null, "the end of the chat");
    }

    static void Back(Visitor visitor)
    {
        visitor.WaitUntil(static () => !Visitor.IsShieldUp(), "a free hand");
        visitor.Host.Keys.Press(Key.Escape);
    }
}
