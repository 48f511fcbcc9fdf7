using System.Numerics;

namespace Synth;

/// <summary>How strong each frequency is.</summary>
public static class Spectrum
{
    /// <summary>Magnitudes from 0 to half the sample rate; the window's length must be a power of two.</summary>
    public static float[] Of(ReadOnlySpan<float> window)
    {
        var values = new Complex[window.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = window[i] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / window.Length));
        Transform(values);
        var result = new float[window.Length / 2];
        for (var i = 0; i < result.Length; i++) result[i] = (float)(values[i].Magnitude * 4 / window.Length);
        return result;
    }

    /// <summary>The frequency around which a sound lies, in hertz.</summary>
    public static double Centre(Sound sound)
    {
        double sum = 0, weighted = 0;
        foreach (var (hertz, power) in Mean(sound))
        {
            sum += power;
            weighted += power * Math.Log2(hertz);
        }
        return sum == 0 ? 0 : Math.Pow(2, weighted / sum);
    }

    /// <summary>Power by frequency over the whole sound.</summary>
    public static IEnumerable<(double Hertz, double Power)> Mean(Sound sound)
    {
        const int size = 4096;
        var sums = new double[size / 2];
        var window = new float[size];
        foreach (var channel in sound.Channels)
        {
            for (var at = 0; at < sound.Length; at += size)
            {
                Array.Clear(window);
                channel.AsSpan(at, Math.Min(size, sound.Length - at)).CopyTo(window);
                var spectrum = Of(window);
                for (var i = 0; i < sums.Length; i++) sums[i] += spectrum[i] * spectrum[i];
            }
        }
        return sums.Select((power, i) => ((double)i * Sound.Rate / size, power)).Skip(3);
    }

    static void Transform(Complex[] values)
    {
        var length = values.Length;
        for (int i = 1, j = 0; i < length; i++)
        {
            var bit = length >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j |= bit;
            if (i < j) (values[i], values[j]) = (values[j], values[i]);
        }
        for (var size = 2; size <= length; size *= 2)
        {
            var step = Complex.FromPolarCoordinates(1, -2 * Math.PI / size);
            for (var start = 0; start < length; start += size)
            {
                Complex turn = 1;
                for (var i = start; i < start + size / 2; i++, turn *= step)
                {
                    var other = values[i + size / 2] * turn;
                    values[i + size / 2] = values[i] - other;
                    values[i] += other;
                }
            }
        }
    }
}
