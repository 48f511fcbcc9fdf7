using System;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Battle;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rooms;

/// <summary>The answer to "once more?" is refused, comes late and gets lost: yes leads into the room or back to the battles, no always back.</summary>
public sealed class AgainTroubleStop : Stop
{
    public override string Name => "rooms-trouble-again";

    /// <summary>Takes four hours. When the new day begins at five, presents wait instead of the battles.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        var patience = new Patience(visitor);
        foreach (var (trick, value) in RoomTroubleStop.Tricks)
            foreach (var (answer, call) in new[] { ("AgainButton", "battle/post/rematch_accept"), ("OkButton", "battle/post/rematch_cancel") })
            {
                // Each fight within the hours of the war.
                server.SetClock(Moment.War);
                GameClock.Tell(visitor);
                visitor.StartOnline(isArena: false);
                visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the battle", 90);
                server.Dice(new double[200]);
                server.Steer(MyUserData.Instance!.user.id, end: Halvo.Models.Data.Battle.ResultType.Win);
                visitor.WaitUntil(() =>
                {
                    visitor.Wait(1);
                    if (Visitor.IsReady("AgainButton")) return true;
                    if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
                    else visitor.Tap(568, 300);
                    return false;
                }, "the question", 90);
                visitor.Wait(1);
                server.Next(call, trick, value);
                patience.Words = 0;
                visitor.Tap(answer);
                visitor.Wait(1);
                visitor.Picture($"{trick}-{answer}");
                var isRoom = answer == "AgainButton" && trick != Trick.Error;
                if (!isRoom) patience.Until($"{trick}: back to the battles after {answer}", static () => Visitor.IsReady("JoinBattleButton"));
                else
                {
                    patience.Until($"{trick}: the room", static () => Visitor.IsReady("ReadyButton"));
                    patience.Leave($"{trick}: the way out");
                }
                if (trick == Trick.Error && patience.Words == 0) throw new TourException($"not a word about the refused {call}");
            }
    }
}
