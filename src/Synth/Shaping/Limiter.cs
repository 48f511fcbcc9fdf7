namespace Synth.Shaping;

/// <summary>Turns down just around peaks. It looks ahead, so nothing is cut off.</summary>
public static class Limiter
{
    const double Ceiling = 0.87;
    const double Window = 0.006;

    /// <summary>False when nothing was too loud.</summary>
    public static bool Run(Sound sound, bool loop)
    {
        var wanted = Wanted(sound);
        if (Array.TrueForAll(wanted, gain => gain == 1)) return false;
        var reach = Sound.Samples(Window);
        var gains = Smooth(Lowest(wanted, reach, loop), reach, loop);
        foreach (var channel in sound.Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= gains[i];
        return true;
    }

    static float[] Wanted(Sound sound)
    {
        var result = new float[sound.Length];
        for (var i = 0; i < result.Length; i++)
        {
            var peak = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
            result[i] = peak <= Ceiling ? 1 : (float)(Ceiling / peak);
        }
        return result;
    }

    /// <summary>The lowest gain within reach on both sides.</summary>
    static float[] Lowest(float[] values, int reach, bool loop)
    {
        var result = new float[values.Length];
        // Those that may still become the lowest, rising, with their places: never more than the window holds.
        var candidates = new (int Place, float Value)[2 * reach + 2];
        int first = 0, count = 0;
        for (var i = -reach; i < values.Length + reach; i++)
        {
            var value = At(values, i, loop);
            while (count > 0 && candidates[(first + count - 1) % candidates.Length].Value >= value) count--;
            candidates[(first + count++) % candidates.Length] = (i, value);
            if (candidates[first].Place < i - 2 * reach) (first, count) = ((first + 1) % candidates.Length, count - 1);
            if (i >= reach) result[i - reach] = candidates[first].Value;
        }
        return result;
    }

    static float[] Smooth(float[] values, int reach, bool loop)
    {
        var result = new float[values.Length];
        double sum = 0;
        for (var i = -reach; i < reach; i++) sum += At(values, i, loop);
        for (var i = 0; i < values.Length; i++)
        {
            sum += At(values, i + reach, loop);
            result[i] = (float)(sum / (2 * reach + 1));
            sum -= At(values, i - reach, loop);
        }
        return result;
    }

    static float At(float[] values, int index, bool loop)
    {
        if (index >= 0 && index < values.Length) return values[index];
        return loop ? values[(index % values.Length + values.Length) % values.Length] : 1;
    }
}
