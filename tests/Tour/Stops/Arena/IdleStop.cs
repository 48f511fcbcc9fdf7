using Engine;
using Halvo;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Tour.Stops.Rooms;
using World = Engine.World;

namespace Tour.Stops.Arena;

/// <summary>Words and flags that do not reach the others; then a player who does nothing more, and reads what that costs him.</summary>
public sealed class IdleStop : Stop
{
    public override string Name => "arena-idle";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoHome();
        GameClock.Start(visitor);
        visitor.StartOnline(isArena: true);
        visitor.WaitUntil(static () => World.Find<BattleInitialPositionMessage>() is { Object.ActiveInHierarchy: true }, "the places", 60);
        visitor.Wait(4);
        visitor.Picture("places");
        visitor.WaitUntil(static () => Thumb.Battle is { logic: { currentTurnNumber: 1 } logic } && logic.IsInMyOrderTime(), "the first turn", 90);
        foreach (var (trick, value) in RoomTroubleStop.Tricks)
        {
            foreach (var call in new[] { "public_emoticon", "talk" }) server.Next("battle/communication/" + call, trick, value);
            Thumb.Battle!.emoticonController.Send("ナイス");
            Thumb.Battle.logic.SendTalk(null, 3, 2);
            visitor.Wait(1);
            visitor.Picture($"words-{trick}");
            if (Visitor.IsSeen("OkButton")) throw new TourException($"{trick}: a fight stands still for a word");
            visitor.Wait(2.5f);
        }
        // What was not sent any more must not meet the next call.
        server.ForgetTricks();
        // His second one is over before it has begun.
        var logic = Thumb.Battle!.logic;
        visitor.WaitUntil(() => logic.currentTurnNumber == 2 && World.Find<BattleEndTurnButton>() is { isFocusable: true }, "the way to end the turn", 90);
        if (logic.secondsSinceOrderStart >= 0) throw new TourException("The button comes late.");
        visitor.Tap(World.Find<BattleEndTurnButton>()!.Object);
        visitor.Picture("early");
        var tapped = Time.Now;
        visitor.WaitUntil(() => !logic.IsMyOrder(), "the end of the turn", 40);
        if (Time.Now - tapped > 12) throw new TourException($"The turn went on for {Time.Now - tapped} s.");
        for (var turn = 1; Thumb.Battle is { logic.isSettled: false } battle; turn++)
        {
            visitor.WaitUntil(() => battle.logic.isSettled || battle.logic.IsInMyOrderTime(), "his turn", 90);
            visitor.WaitUntil(() => battle.logic.isSettled || !battle.logic.IsInMyOrderTime(), "its end", 60);
            visitor.Wait(1);
            visitor.Picture($"turn-{turn}");
        }
        visitor.WaitUntil(static () => World.Find<BattleResultFinishAnimation>() is { Object.ActiveInHierarchy: true }, "the outcome", 60);
        visitor.Wait(3);
        visitor.Picture("why");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the words of the others", 60);
        visitor.Tap("OkButton");
        visitor.Wait(2);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the rewards", 60);
        visitor.Wait(1);
    }
}
