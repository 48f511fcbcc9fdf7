using Halvo;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rooms;

/// <summary>Every call behind a room is refused, comes late and gets lost: there is a word about it, and the player gets into his battle all the same.</summary>
public sealed class RoomTroubleStop : Stop
{
    public static readonly (Trick Kind, int Value)[] Tricks = [(Trick.Error, 1101), (Trick.Delay, 2500), (Trick.DropBefore, 0), (Trick.DropAfter, 0)];

    static readonly string[] calls = ["room/join_queue", "room/info", "room/switch_main_character", "room/ready", "room/unready", "room/leave", "resume"];

    public override string Name => "rooms-trouble";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        // Alone he has all the time he needs.
        server.Bots(off: true);
        var patience = new Patience(visitor, "JoinButton", "JoinBattleButton", "PartyOkButton");
        foreach (var (trick, value) in Tricks)
        {
            patience.Words = 0;
            foreach (var call in calls) server.Next(call, trick, value);
            patience.Until($"{trick}: the room", static () => Visitor.IsReady("ReadyButton"));
            foreach (var button in new[] { "ChangeButton", "ReadyButton", "ReadyButton" })
            {
                visitor.Tap(button);
                visitor.Wait(3.5f);
                patience.Until($"{trick}: the room after {button}", static () => Visitor.IsReady("ReadyButton"));
            }
            visitor.Picture(trick.ToString());
            patience.Leave($"{trick}: the way out");
            if (trick == Trick.Error && patience.Words < calls.Length / 2) throw new TourException($"only {patience.Words} words about {calls.Length} refusals");
        }
        server.ForgetTricks();
        server.Bots();
        foreach (var (trick, value) in Tricks) server.Next("room/ready_for_matching", trick, value);
        patience.Until("the battle", () =>
        {
            if (Visitor.IsReady("ReadyButton") && Visitor.Find("ReadyButton")!.Get<PlateButton>()!.text == "準備OK") visitor.Tap(Visitor.Find("ReadyButton")!);
            return BattleScene.instance != null;
        });
    }
}
