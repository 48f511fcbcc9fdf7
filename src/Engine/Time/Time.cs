using System;

namespace Engine;

/// <summary>The clocks of the frame. All of them can be set in tests.</summary>
public static class Time
{
    static float scale = 1;
    static int targetRate = 30;

    /// <summary>Length of this frame in game seconds: capped by <see cref="MaxStep"/>, times <see cref="Scale"/>.</summary>
    public static float Delta { get; set; }

    /// <summary>True length of the last frame.</summary>
    public static float UnscaledDelta { get; set; }

    /// <summary>Sum of <see cref="Delta"/>, as of the start of the frame.</summary>
    public static double Now { get; set; }

    /// <summary>Sum of <see cref="UnscaledDelta"/>, as of the start of the frame.</summary>
    public static double UnscaledNow { get; set; }

    /// <summary>Seconds since the start, read when asked. Knows neither scale nor pause.</summary>
    public static double Real => RealClock();

    public static int Frame { get; set; }

    public static float MaxStep { get; set; } = 0.1f;

    public static float Scale
    {
        get => scale;
        set => scale = Math.Clamp(value, 0, 100);
    }

    /// <summary>Frames a second. Some controls of the battle are tuned to the default.</summary>
    public static int TargetRate
    {
        get => targetRate;
        set => targetRate = Math.Clamp(value, 10, 1000);
    }

    public static Func<double> RealClock { get; set; } = () => 0;

    internal static void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        UnscaledNow += seconds;
        Delta = Math.Min(seconds, MaxStep) * scale;
        Now += Delta;
    }

    internal static void Reset(Func<double> realClock)
    {
        (Delta, UnscaledDelta, Now, UnscaledNow, Frame) = (0, 0, 0, 0, 0);
        (MaxStep, scale, targetRate) = (0.1f, 1, 30);
        RealClock = realClock;
    }
}
