using Ardun.Util;
using Engine;
using Halvo;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>Somebody sits in the house until the next phase begins: its first battles are his as well.</summary>
public sealed class MidnightStop : Stop
{
    public override string Name => "factions-midnight";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        var developer = visitor.Game!.Server!.Developer;
        developer.MoveClock(DateTimeUtil.Now.Date.AddDays(1).AddSeconds(-5) - DateTimeUtil.Now);
        GameClock.Tell(visitor);
        visitor.Wait(3);
        if (Visitor.IsReady("JoinButton")) throw new TourException("there are battles between the phases");
        visitor.WaitUntil(() => Visitor.IsReady("JoinButton"), "the first battles of the new phase", 20);
        visitor.Picture("new");
        if (World.Find<FactionTopScene>()!.GetWarPeriod(DateTimeUtil.Now) != FactionTopScene.WarPeriod.InPeriod) throw new TourException("the leaders do not know of the battles");
    }
}
