using System;
using Tour.Stops.Home;

namespace Tour.Stops.Battle;

/// <summary>A whole battle between players.</summary>
public sealed class OnlineStop : Stop
{
    public override string Name => "battle-online";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Halvo.Server.Stage.War);
        GameClock.Start(visitor);
        visitor.StartOnline(isArena: false);
        visitor.WaitUntil(() => Thumb.Battle != null, "the board", 40);
        visitor.Wait(1);
        visitor.Picture("start");
        new Thumb(visitor).Play(Console.WriteLine, 300);
        visitor.LeaveBattle();
    }
}
