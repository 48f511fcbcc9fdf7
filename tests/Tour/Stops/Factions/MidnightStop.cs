using System;
using Ardun.Util;
using Engine;
using Halvo;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>Somebody sits in the house until the next phase begins, or the next season: its first battles are his as well.</summary>
public sealed class MidnightStop : Stop
{
    public override string Name => "factions-midnight";

    /// <summary>Its first night lies within a season. After a Sunday's there are no battles for an hour.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War);
        GameClock.Start(visitor);
        SitUntil(visitor, DateTimeUtil.Now.Date.AddDays(1));
        visitor.Wait(3);
        if (Visitor.IsReady("JoinButton")) throw new TourException("there are battles between the phases");
        visitor.WaitUntil(() => Visitor.IsReady("JoinButton"), "the first battles of the new phase", 20);
        visitor.Picture("new");
        if (World.Find<FactionTopScene>()!.GetWarPeriod(DateTimeUtil.Now) != FactionTopScene.WarPeriod.InPeriod) throw new TourException("the leaders do not know of the battles");

        var monday = DateTimeUtil.Now.Date.AddDays(1);
        while (monday.DayOfWeek != DayOfWeek.Monday) monday = monday.AddDays(1);
        SitUntil(visitor, monday);
        visitor.WaitUntil(() => IsTold(visitor) && IsSeen<FactionTopViewOffseason>(), "the rest between two seasons", 60);
        visitor.Picture("rest");
        SitUntil(visitor, monday.AddHours(1));
        visitor.WaitUntil(() => IsTold(visitor) && IsSeen<FactionTopViewPeriod>() && Visitor.IsReady("JoinButton"), "the first battles of the new season", 60);
        visitor.Picture("season");
    }

    static void SitUntil(Visitor visitor, DateTime time)
    {
        visitor.Game!.Server!.Developer.MoveClock(time.AddSeconds(-5) - DateTimeUtil.Now);
        GameClock.Tell(visitor);
    }

    static bool IsSeen<T>() where T : FactionTopViewBase => Visitor.IsInSight(World.Find<T>()!.parts[^1].Object);

    /// <summary>He taps through the notices.</summary>
    static bool IsTold(Visitor visitor)
    {
        if (World.Find<FactionNotifyWindow>() == null) return true;
        visitor.Tap(568, 60);
        return false;
    }
}
