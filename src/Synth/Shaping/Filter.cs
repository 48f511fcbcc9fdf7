/*
 * Splits a signal into low, band and high parts at once and returns the one chosen. Tune must come
 * before the first Next and may be called again at any time, as it leaves the memory alone. Being
 * a struct, a copy goes on with its own memory.
 */
namespace Synth.Shaping;

public enum Pass { Low, Band, High }

/// <summary>A resonant filter whose frequency may move while it sounds.</summary>
public struct Filter(Pass pass)
{
    float first, second;
    float damping, a, b, c;

    public void Tune(double hertz, double resonance = 0.7)
    {
        // The tangent grows without bound towards half the sample rate, hence the upper limit.
        var g = Math.Tan(Math.PI * Math.Clamp(hertz, 10, Sound.Rate * 0.45) / Sound.Rate);
        damping = (float)(1 / resonance);
        a = (float)(1 / (1 + g * (g + damping)));
        b = (float)(g * a);
        c = (float)(g * b);
    }

    public float Next(float input)
    {
        var rest = input - second;
        var band = a * first + b * rest;
        var low = second + b * first + c * rest;
        first = 2 * band - first;
        second = 2 * low - second;
        // Low, damped band and high add up to the input.
        return pass switch
        {
            Pass.Low => low,
            Pass.Band => band * damping,
            _ => input - damping * band - low,
        };
    }

    public static void Run(Span<float> samples, Pass pass, double hertz, double resonance = 0.7)
    {
        var filter = new Filter(pass);
        filter.Tune(hertz, resonance);
        for (var i = 0; i < samples.Length; i++) samples[i] = filter.Next(samples[i]);
    }
}
