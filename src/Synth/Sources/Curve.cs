using System.Globalization;

namespace Synth.Sources;

/// <summary>Frequencies along a sound: "300>1200" over its whole length, "300>1200@80>600" with 1200 reached after 80 ms.</summary>
public sealed class Curve
{
    readonly (double Hertz, double Time)[] points;

    Curve((double, double)[] points) => this.points = points;

    /// <param name="seconds">length of the sound, for points without a time</param>
    /// <param name="toHertz">reads a number or the name of a note; null when it is neither</param>
    public static Curve? Parse(string text, double seconds, Func<string, double?> toHertz)
    {
        var pieces = text.Split('>');
        var points = new (double, double)[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
        {
            var halves = pieces[i].Split('@');
            var time = pieces.Length == 1 ? 0 : seconds * i / (pieces.Length - 1);
            if (halves.Length == 2 && !double.TryParse(halves[1], CultureInfo.InvariantCulture, out time)) return null;
            if (toHertz(halves[0]) is not { } hertz) return null;
            points[i] = (hertz, halves.Length == 2 ? time / 1000 : time);
        }
        return new Curve(points);
    }

    public double At(double time)
    {
        var next = Array.FindIndex(points, point => point.Time > time);
        if (next < 0) return points[^1].Hertz;
        if (next == 0) return points[0].Hertz;
        var (from, start) = points[next - 1];
        var (to, end) = points[next];
        return from * Math.Pow(to / from, (time - start) / (end - start));
    }
}
