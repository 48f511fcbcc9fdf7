/*
 * Keeps one clock value, current, which Update pulls towards DateTimeUtil.Now and against which
 * the other methods measure or offset times. Before the first Update, and again after
 * EngineHost.Reset, it is default. Otherwise only Update moves it, so readers between two updates
 * see the same time.
 */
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

    static DateTime current;

    static SyncTime() => EngineHost.Reset += () => current = default;

    public static DateTime now => current;

    /// <summary>Means "never".</summary>
    public static DateTime epoch => default;

    public static void Update()
    {
        var dt = Time.UnscaledDelta;
        if (dt < 0f) dt = 0.00001f;
        var reference = DateTimeUtil.Now;
        // How far the reference would still be ahead if the clock simply ran on by dt; negative
        // when the clock leads.
        var error = reference.Diff(current) - dt;

        // Beyond two seconds it jumps, even backwards. Otherwise it runs at most a fifth faster or
        // slower: with dt 0.1 and error 0.05 it advances 0.12.
        if (Math.Abs(error) > OverrideThreshold) current = reference;
        else if (error > MaxSpeedModulation * dt) current = Add(current, dt * (1f + MaxSpeedModulation));
        else if (error < -MaxSpeedModulation * dt) current = Add(current, dt * (1f - MaxSpeedModulation));
        else current = reference;
    }

    public static float SecondsUntil(DateTime time) => time.Diff(current);

    public static float SecondsSince(DateTime time) => -SecondsUntil(time);

    public static bool IsFuture(DateTime time) => SecondsUntil(time) > 0f;

    public static bool IsPast(DateTime time) => SecondsUntil(time) < 0f;

    public static DateTime Add(DateTime time, float seconds) =>
        time.AddTicks((long)Math.Round(seconds * 1000.0, MidpointRounding.ToEven) * TimeSpan.TicksPerMillisecond);

    public static DateTime Sub(DateTime time, float seconds) => Add(time, -seconds);

    public static DateTime Future(float seconds) => Add(current, seconds);

    public static DateTime Past(float seconds) => Sub(current, seconds);

    public static bool Between(DateTime startAt, DateTime endAt) => current.Between(startAt, endAt);
}
