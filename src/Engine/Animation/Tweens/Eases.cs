/*
 * Turns a part of a tween's time into a part of its way. At splits the ease's number into a curve
 * and a direction, and derives each direction from the curve that In gives.
 */
using System;

namespace Engine;

public static class Eases
{
    /// <summary>What a tween does that was told nothing.</summary>
    public const Ease Default = Ease.OutQuad;

    const double Overshoot = 1.70158;

    /// <summary>The eased part of the way, for a part of the time from 0 to 1.</summary>
    public static double At(Ease ease, double t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;
        // Listed in threes: in, out, in and out.
        var (kind, way) = Math.DivRem((int)ease - 1, 3);
        // Value 5 gives kind 1 and way 1, so t = 0.25 yields 1 - 0.75 * 0.75 = 0.4375.
        return way switch
        {
            0 => In(kind, t),
            1 => 1 - In(kind, 1 - t),
            _ => t < 0.5 ? In(kind, 2 * t, true) / 2 : 1 - In(kind, 2 - 2 * t, true) / 2,
        };
    }

    static double In(int kind, double t, bool half = false)
    {
        switch (kind)
        {
            case 0: return 1 - Math.Cos(t * Math.PI / 2);
            case 1: return t * t;
            case 2: return t * t * t;
            case 3: return t * t * t * t;
            case 4: return t * t * t * t * t;
            // Near t = 0 this is still about 0.001, so the exact 0 comes from the guard in At.
            case 5: return Math.Pow(2, 10 * (t - 1));
            case 6: return 1 - Math.Sqrt(1 - t * t);
            case 7:
                // At halves the result for in and out; the larger factor keeps the dip below 0
                // near 0.1 all the same.
                var over = half ? Overshoot * 1.525 : Overshoot;
                return t * t * ((over + 1) * t - over);
            default: return 1 - Bounce(1 - t);
        }
    }

    static double Bounce(double t)
    {
        const double Pace = 7.5625, Part = 1 / 2.75;
        // The assignment in an arm runs before the second t is read, so the shifted t is squared.
        return t switch
        {
            < Part => Pace * t * t,
            < 2 * Part => Pace * (t -= 1.5 * Part) * t + 0.75,
            < 2.5 * Part => Pace * (t -= 2.25 * Part) * t + 0.9375,
            _ => Pace * (t -= 2.625 * Part) * t + 0.984375,
        };
    }
}
