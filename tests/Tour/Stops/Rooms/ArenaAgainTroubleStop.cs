using System;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Rooms;

/// <summary>
/// After a practice fight in the arena each answer to "once more?" is refused, comes late and gets lost, and so is what the new room asks:
/// yes leads into the next fight or back to the arena, no always back.
/// </summary>
public sealed class ArenaAgainTroubleStop : Stop
{
    const string Accept = "arena/room/rematch_accept", Cancel = "arena/room/rematch_cancel", Info = "arena/room/info", Leave = "arena/room/leave";

    public override string Name => "rooms-trouble-arena";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoHome(Halvo.Server.Stage.War);
        GameClock.Start(visitor);
        var patience = new Patience(visitor);
        foreach (var (trick, value) in RoomTroubleStop.Tricks)
        {
            foreach (var (answer, call) in new[] { ("NoButton", Cancel), ("AgainButton", Accept), ("AgainButton", Info), ("AgainButton", Leave) })
            {
                Ask(visitor);
                server.Next(call, trick, value);
                patience.Words = 0;
                visitor.Tap(answer);
                if (call == Leave) GoOut(visitor);
                visitor.Wait(1);
                visitor.Picture($"{trick}-{call[11..]}");
                var isRefused = trick == Trick.Error;
                var fights = call == Info || call == Accept && !isRefused || call == Leave && isRefused;
                patience.Until($"{trick}: {(fights ? "the next fight" : "the arena")} after {call}", () => fights ? IsFighting : IsInArena);
                if (isRefused && patience.Words == 0) throw new TourException($"not a word about the refused {call}");
            }
        }
    }

    static bool IsInArena => World.Find<ArenaTopScene>() != null && !Visitor.IsShieldUp();

    static bool IsFighting => Thumb.Battle is { logic: { currentTurnNumber: > 0, isSettled: false } };

    static void GoOut(Visitor visitor)
    {
        visitor.Await<ArenaMatchingScene>();
        visitor.WaitForScreen();
        visitor.Wait(1);
        visitor.Tap("LeaveButton");
        visitor.Wait(1);
        visitor.Tap("OkButton");
    }

    /// <summary>To the end of the fight that he is in, or of a new one.</summary>
    static void Ask(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        if (Thumb.Battle == null) visitor.StartOnline(isArena: true, ArenaRoom.PrivacyType.PrivateRandom);
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the battle", 90);
        visitor.Wait(2);
        // Everybody wants to go on.
        server.Dice(new double[200]);
        server.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Win);
        visitor.WaitUntil(() =>
        {
            visitor.Wait(1);
            // After some fights he is asked for a review first.
            if (Array.Find(["YesButton", "CancelButton", "OkButton"], Visitor.IsReady) is { } button) visitor.Tap(button);
            return Visitor.IsReady("AgainButton");
        }, "the question", 90);
        // Until the others have answered.
        visitor.Wait(5);
    }
}
