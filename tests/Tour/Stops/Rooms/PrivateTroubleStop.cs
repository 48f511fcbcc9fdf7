using Halvo;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Rooms;

/// <summary>A closed room is made, called out and opened, and words are said in it, while each of these calls is refused, comes late or gets lost.</summary>
public sealed class PrivateTroubleStop : Stop
{
    static readonly string[] calls = ["room/create_with_password_queue", "room/emoticon", "room/notice_to_team", "room/make_public"];

    public override string Name => "rooms-trouble-private";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        server.Bots(off: true);
        var patience = new Patience(visitor, "CreateRoomButton", "PartyOkButton", "PasscodeButton", "JoinButton");
        foreach (var (trick, value) in RoomTroubleStop.Tricks)
        {
            patience.Words = 0;
            foreach (var call in calls) server.Next(call, trick, value);
            patience.Until($"{trick}: the room", static () => Visitor.IsReady("ReadyButton"));
            visitor.Wait(2);
            visitor.Tap("Words");
            visitor.Wait(1);
            visitor.Tap(World.Find<BattleEmoticonItem>()!.Object);
            visitor.Picture($"{trick}-words");
            patience.Until($"{trick}: the room after a word", static () => Visitor.IsReady("ReadyButton"));
            visitor.Tap("Words");
            visitor.Wait(1);
            foreach (var button in new[] { "CallButton", "PublishButton" })
            {
                visitor.Tap(button);
                visitor.Wait(1);
                visitor.Tap("OkButton");
                visitor.Wait(3.5f);
                visitor.Picture($"{trick}-{button}");
                patience.Until($"{trick}: the room after {button}", static () => Visitor.IsReady("ReadyButton"));
            }
            visitor.Picture(trick.ToString());
            patience.Leave($"{trick}: the way out");
            if (trick == Trick.Error && patience.Words < calls.Length) throw new TourException($"only {patience.Words} words about {calls.Length} refusals");
        }
    }
}
