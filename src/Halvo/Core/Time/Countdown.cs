using System;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>
/// Tells on a text how long something lasts, again and again while that is seen, and then that it is over. Whatever shows a remaining time
/// leaves it to this: none stands still.
/// </summary>
public sealed class Countdown : Component
{
    const float Pause = 0.5f;

    DateTime end;
    Action<TimeSpan>? tell;
    Action? onEnd;
    bool showsSeconds;
    long shown;
    float sinceLook;

    /// <summary>The text forgets what it counted before.</summary>
    /// <param name="end">Like the end of every term: its whole second still counts.</param>
    /// <param name="tell">Writes what is left, never less than nothing; called when that reads differently.</param>
    /// <param name="onEnd">Once, if the end was still ahead.</param>
    /// <param name="showsSeconds">Also as long as there are minutes.</param>
    public static void Run(Text text, DateTime end, Action<TimeSpan> tell, Action? onEnd = null, bool showsSeconds = false)
    {
        var countdown = text.Object.Get<Countdown>() ?? text.Object.Add<Countdown>();
        (countdown.end, countdown.tell, countdown.onEnd, countdown.showsSeconds, countdown.shown) = (end, tell, onEnd, showsSeconds, -1);
        if (IsOver(end)) countdown.onEnd = null;
        countdown.Look();
    }

    public static void Stop(Text text)
    {
        if (text.Object.Get<Countdown>() is { } countdown) (countdown.tell, countdown.onEnd) = (null, null);
    }

    protected override void OnUpdate()
    {
        if (tell != null && (sinceLook += Time.Delta) >= Pause) Look();
    }

    static bool IsOver(DateTime end) => DateTimeUtil.Now >= end.AddSeconds(1);

    void Look()
    {
        sinceLook = 0;
        var left = end - DateTimeUtil.Now;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        // Minutes and seconds must not be taken for each other.
        var now = showsSeconds || left.TotalMinutes < 1 ? (long)left.TotalSeconds : 60 * (long)left.TotalMinutes;
        if (now != shown)
        {
            shown = now;
            tell!(left);
        }
        if (!IsOver(end)) return;
        var then = onEnd;
        (tell, onEnd) = (null, null);
        then?.Invoke();
    }
}
