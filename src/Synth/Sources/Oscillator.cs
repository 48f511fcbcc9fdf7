namespace Synth.Sources;

public enum Wave { Sine, Triangle, Saw, Pulse }

/// <summary>A wave without the mirrored overtones that naive corners would give.</summary>
public struct Oscillator(Wave wave, double phase = 0, double width = 0.5)
{
    double phase = phase;
    double triangle = phase < 0.5 ? 4 * phase - 1 : 3 - 4 * phase;

    public float Next(double hertz)
    {
        var step = hertz / Sound.Rate;
        phase += step;
        phase -= Math.Floor(phase);
        switch (wave)
        {
            case Wave.Sine:
                return (float)Math.Sin(phase * 2 * Math.PI);
            case Wave.Saw:
                return (float)(2 * phase - 1 - Corner(phase, step));
            case Wave.Pulse:
                return (float)(Pulse(width, step) - (2 * width - 1));
            default:
                // A triangle is a summed square; the leak keeps it centred.
                triangle += 4 * step * Pulse(0.5, step) - triangle * 0.0005;
                return (float)triangle;
        }
    }

    readonly double Pulse(double width, double step)
    {
        var second = phase + 1 - width;
        second -= Math.Floor(second);
        return (phase < width ? 1 : -1) + Corner(phase, step) - Corner(second, step);
    }

    /// <summary>Rounds the jump at phase 0 over two samples.</summary>
    static double Corner(double phase, double step)
    {
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
