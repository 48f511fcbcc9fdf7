using System;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Battle;

/// <summary>A whole battle between players.</summary>
public sealed class OnlineStop : Stop
{
    public override string Name => "battle-online";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        GameClock.Start(visitor);
        visitor.StartOnline(isArena: false);
        visitor.WaitUntil(() => Thumb.Battle != null, "the board", 40);
        visitor.Wait(1);
        visitor.Picture("start");
        new Thumb(visitor).Play(Console.WriteLine, 300);
        visitor.WaitUntil(static () => World.Find<BattleResultWindow>() != null, "the result");
        var (rewards, hasBegun) = (World.Find<BattleResultRewardBoard>()!, false);
        visitor.WaitUntil(() =>
        {
            hasBegun |= rewards.isSkipable;
            foreach (var board in World.FindAll<SkippableBoard>()) board.OnClickSkip();
            rewards.OnClickSkip();
            return hasBegun && !rewards.isSkipable;
        }, "the rewards");
        visitor.Wait(1);
        visitor.Picture("result");
        visitor.Tap("OkButton");
        visitor.Await<FactionTopScene>();
    }
}
