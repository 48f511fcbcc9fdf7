using System;

namespace Engine;

/// <summary>
/// Waits until the program runs smoothly again, so that an animation does not begin with a jerk: so many frames as fast as the chosen
/// rate wants them, or half a second, whatever comes first.
/// </summary>
/// <param name="frames">Fast ones that are needed.</param>
/// <param name="rate">What is fast enough, even if the player has chosen a higher rate.</param>
public sealed class FrameSettling(int frames = 1, int rate = 25)
{
    const double Longest = 0.5;

    /// <summary>Frames may come a little late.</summary>
    const float Tolerance = 1.2f;

    readonly double end = Time.UnscaledNow + Longest;
    int left = frames;

    /// <summary>False if only the time has run out.</summary>
    public bool IsSmooth => left <= 0;

    /// <summary>To be asked once in every frame.</summary>
    public bool IsOver()
    {
        if (Time.UnscaledDelta < MathF.Max(1f / rate, Tolerance / Time.TargetRate)) left--;
        return IsSmooth || Time.UnscaledNow >= end;
    }
}
