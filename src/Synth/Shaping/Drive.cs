namespace Synth.Shaping;

/// <summary>Soft clipping: tape at a low drive, a screaming amplifier at a high one.</summary>
public sealed class Drive(double drive) : IStage
{
    (double Value, double Area) lastLeft = (0, Area(0)), lastRight = (0, Area(0));

    public void Process(Span<float> left, Span<float> right, int position)
    {
        Run(left, ref lastLeft);
        Run(right, ref lastRight);
    }

    // The mean of the curve between two samples instead of its value at each: no harsh mirrored overtones.
    void Run(Span<float> samples, ref (double Value, double Area) last)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            var now = samples[i] * drive;
            double step = now - last.Value, area = Area(now);
            var value = Math.Abs(step) < 1e-4 ? Math.Tanh((now + last.Value) / 2) : (area - last.Area) / step;
            last = (now, area);
            samples[i] = (float)(value / drive);
        }
    }

    /// <summary>The integral of tanh.</summary>
    static double Area(double x)
    {
        var size = Math.Abs(x);
        return size + Math.Log(1 + Math.Exp(-2 * size));
    }
}
