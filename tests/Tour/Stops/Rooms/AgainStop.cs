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
        visitor.StartOnline(isArena: false);
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the first battle", 90);
        // Everybody wants to go on.
        server.Developer.Dice(new double[60]);
        server.Developer.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Win);
        // Nobody has fallen: the banner tells what has decided.
        visitor.WaitUntil(static () => Visitor.IsSeen("reasonRoot"), "the reason", 40);
        visitor.Wait(1.5f);
        visitor.Picture("banner");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the talk after it", 60);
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
        visitor.Wait(4);
        visitor.Picture("room");
        visitor.WaitUntil(() =>
        {
            visitor.Wait(1);
            if (Visitor.IsReady("ReadyButton") && Visitor.Find("ReadyButton")!.Get<PlateButton>()!.text == "準備OK") visitor.Tap(Visitor.Find("ReadyButton")!);
            return BattleScene.instance != null;
        }, "the opponents", 120);
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the second battle", 120);
    }
}
