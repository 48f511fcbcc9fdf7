using System;
using Ardun.Util;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>Somebody leaves his home open into the next season: it tells of the hour between the two, and always when the next war begins.</summary>
public sealed class LeftOpenStop : Stop
{
    public override string Name => "home-leftopen";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        GameClock.Start(visitor);
        var monday = DateTimeUtil.Now.Date.AddDays(1);
        while (monday.DayOfWeek != DayOfWeek.Monday) monday = monday.AddDays(1);
        foreach (var (name, hours, sign) in new[] { ("between", 0.5, "offseasonRoot"), ("monday", 1.3, "gvgStartAtRoot"), ("thursday", 81.3, "gvgStartAtRoot") })
        {
            var developer = visitor.Game!.Server!.Developer;
            developer.MoveClock(monday.AddHours(hours) - DateTimeUtil.Now);
            GameClock.Tell(visitor);
            visitor.Wait(3);
            visitor.Picture(name);
            foreach (var plate in new[] { "offseasonRoot", "gvgStartAtRoot" })
                if (Visitor.Find(plate) is { ActiveInHierarchy: true } != (plate == sign)) throw new TourException($"{name}: {plate} tells the wrong time");
        }
    }
}
