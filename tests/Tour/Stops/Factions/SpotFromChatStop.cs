using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Beside an open spot of the map the chat lies in front, and a spot that is opened there in front of the chat; the back key takes away one after the other.</summary>
public sealed class SpotFromChatStop : Stop
{
    public override string Name => "factions-map-chat";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.Map);
        visitor.WaitUntil(() => Visitor.IsReady("FlagCountButton"), "the map");
        visitor.Wait(1);
        MapTopStop.Open(visitor, other: true);
        visitor.Tap("CopySpotButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ChatButton"), "the notice");
        visitor.Tap("ChatButton");
        visitor.Await<SNSWindow>();
        visitor.Wait(1.5f);
        visitor.Picture("chat");
        World.Find<SNSWindow>()!.Object.GetBelow<HalvoInputField>()!.Text = "spot:" + MasterData.spots[0].name;
        visitor.Tap("SendButton");
        visitor.WaitUntil(static () => Visitor.IsReady("SocialYesButton"), "the way to the place");
        visitor.Tap("SocialYesButton");
        visitor.Wait(2);
        visitor.Picture("place");
        Back(visitor);
        Expect(IsOpen<SNSWindow>(), "the chat is closed before the place in front of it");
        visitor.Picture("chat again");
        Back(visitor);
        visitor.Picture("map again");
        Expect(!IsOpen<SNSWindow>(), "the chat is still there");
        Expect(World.Find<FactionMapSpotWindow>() is { isOpen: true }, "the spot that was open on the map is lost");
        Back(visitor);
        visitor.WaitUntil(static () => Visitor.IsReady("FlagCountButton"), "the whole map");
    }

    static bool IsOpen<T>() where T : SceneRoot => Managers.Get<SceneManager>().GetActiveScene<T>() != null;

    static void Back(Visitor visitor)
    {
        visitor.WaitUntil(static () => !Visitor.IsShieldUp(), "a free hand");
        visitor.Host.Keys.Press(Key.Escape);
        visitor.Wait(1.5f);
    }

    static void Expect(bool holds, string fault)
    {
        if (!holds) throw new TourException(fault);
    }
}
