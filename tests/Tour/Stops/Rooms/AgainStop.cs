using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rooms;

/// <summary>The same three fight again: the room fills, gets ready, and finds its opponents.</summary>
public sealed class AgainStop : Stop
{
    public override string Name => "rooms-again";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        // Everybody wants to.
        visitor.StartOnline(isArena: false);
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the first battle", 90);
        server.Developer.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Win);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the talk after it", 60);
        server.Developer.Dice([0, 0, 0, 0, 0, 0, 0, 0]);
        visitor.Wait(1);
        visitor.Tap("OkButton");
        visitor.Await<BattleResultWindow>();
        visitor.WaitUntil(() =>
        {
            visitor.Wait(1);
            if (Visitor.IsReady("AgainButton")) return true;
            visitor.Tap(568, 300);
            return false;
        }, "the question", 60);
        visitor.Wait(1);
        visitor.Picture("question");
        visitor.Tap("AgainButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ReadyButton"), "the room", 60);
        visitor.Picture("room");
        visitor.Tap("ReadyButton");
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the second battle", 120);
    }
}
