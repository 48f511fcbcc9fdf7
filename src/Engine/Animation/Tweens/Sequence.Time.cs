using System;

namespace Engine;

public sealed partial class Sequence
{
    internal override double NextMoment(double limit)
    {
        var length = PassLength;
        var passEnd = HasNextPass && length > Tiny ? PassStart + length : double.PositiveInfinity;
        if (RunsBack) return passEnd;
        var to = Math.Min(limit - PassStart, length);
        var next = NextInside(ToTimeline(to), TweenRun.Normal);
        return double.IsInfinity(next) ? passEnd : Math.Min(passEnd, PassStart + FromTimeline(next, to));
    }

    /// <summary>The next moment of the timeline at which an item begins or ends.</summary>
    double NextInside(double limit, TweenRun run)
    {
        var next = reached < order.Length ? order[reached].Start : double.PositiveInfinity;
        foreach (var item in running)
        {
            if (item.Tween!.IsOver || WaitsForEnd(item, run)) continue;
            next = Math.Min(next, item.End);
            if (next > now) next = Math.Min(next, item.Start + item.Tween.NextMoment(item.At(limit)) / item.Speed);
        }
        return next;
    }

    /// <summary>From the time of a pass to the timeline, which the ease bends and the way back mirrors.</summary>
    double ToTimeline(double time)
    {
        var length = PassLength;
        if (RunsBack) time = length - time;
        return Ease == Ease.Linear || length < Tiny || double.IsInfinity(length) ? time : Math.Clamp(Eases.At(Ease, time / length), 0, 1) * length;
    }

    /// <summary>When a moment of the timeline is reached, looked for between the present time and the limit.</summary>
    double FromTimeline(double moment, double limit)
    {
        if (Ease == Ease.Linear) return moment;
        if (ToTimeline(limit) < moment) return double.PositiveInfinity;
        double low = Position - PassStart, high = limit;
        for (var i = 0; i < 50 && high - low > 1e-12; i++)
        {
            var middle = (low + high) / 2;
            if (ToTimeline(middle) < moment) low = middle;
            else high = middle;
        }
        return high;
    }
}
