using System;
using Ardun.Util;
using Engine;
using Halvo.Util;

namespace Halvo;

/// <summary>
/// The game's clock: follows the server's clock without jumping, so that a countdown runs on smoothly when a new answer
/// shifts that clock a little.
/// </summary>
public static class SyncTime
{
    const float OverrideThreshold = 2f;
    const float MaxSpeedModulation = 0.2f;

    static DateTime time;

    static SyncTime() => EngineHost.Reset += () => time = default;

    public static DateTime now => time;

    /// <summary>Means "never".</summary>
    public static DateTime epoch => default;

    public static void Update()
    {
        var dt = Time.UnscaledDelta;
        if (dt < 0f) dt = 0.00001f;
        var reference = DateTimeUtil.Now;
        var error = reference.Diff(time) - dt;

        if (Math.Abs(error) > OverrideThreshold) time = reference;
        else if (error > MaxSpeedModulation * dt) time = Add(time, dt * (1f + MaxSpeedModulation));
        else if (error < -MaxSpeedModulation * dt) time = Add(time, dt * (1f - MaxSpeedModulation));
        else time = reference;
    }

    public static float SecondsUntil(DateTime time) => time.Diff(time);

    public static float SecondsSince(DateTime time) => -SecondsUntil(time);

    public static bool IsFuture(DateTime time) => SecondsUntil(time) > 0f;

    public static bool IsPast(DateTime time) => SecondsUntil(time) < 0f;

    public static DateTime Add(DateTime time, float seconds) =>
        time.AddTicks((long)Math.Round(seconds * 1000.0, MidpointRounding.ToEven) * TimeSpan.TicksPerMillisecond);

    public static DateTime Sub(DateTime time, float seconds) => Add(time, -seconds);

    public static DateTime Future(float seconds) => Add(time, seconds);

    public static DateTime Past(float seconds) => Sub(time, seconds);

    public static bool Between(DateTime startAt, DateTime endAt) => time.Between(startAt, endAt);
}
