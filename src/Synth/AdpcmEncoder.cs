using Engine;

namespace Synth;

/// <summary>
/// Finds the codes of IMA ADPCM for one channel. A code also sets the step for the next sample, so the nearest one is not always the
/// best: a few ways are followed side by side to the end of a block. What is left of the error goes up to where the ear is dullest.
/// </summary>
sealed class AdpcmEncoder
{
    /// <summary>More cost more time than they bring.</summary>
    const int Ways = 4;

    /// <summary>How much an error is expected to be taken back by the next: 0 spreads it evenly over all frequencies.</summary>
    const float Lift = 0.6f;

    record struct Way(int Value, int Step, float Error, double Cost, byte Trace);

    Way[] ways = new Way[Ways], longer = new Way[Ways];
    /// <summary>For each sample and way its code, and above that the way it came from.</summary>
    byte[] traces = [];
    /// <summary>How a file begins: a step somewhere in the middle.</summary>
    int step = 24;
    float error;

    /// <summary>The first sample, the step after it, and a code for each further one.</summary>
    public (int First, int Step, byte[] Codes) Encode(ReadOnlySpan<float> samples)
    {
        var (first, from) = (Whole(samples[0]), step);
        var codes = new byte[samples.Length - 1];
        if (traces.Length < codes.Length * Ways) traces = new byte[codes.Length * Ways];
        ways[0] = new Way(first, step, error, 0, 0);
        var count = 1;
        for (var i = 0; i < codes.Length; i++)
        {
            count = Continue(count, samples[i + 1] * 32767);
            for (var way = 0; way < count; way++) traces[i * Ways + way] = ways[way].Trace;
        }
        (step, error) = (ways[0].Step, ways[0].Error);
        for (int i = codes.Length - 1, way = 0; i >= 0; i--)
        {
            var trace = traces[i * Ways + way];
            (codes[i], way) = ((byte)(trace & 15), trace >> 4);
        }
        return (first, from, codes);
    }

    public static int Whole(float sample) => (int)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue);

    /// <summary>Tries the nearest code and its neighbours on each way. The best ways remain, the very best first.</summary>
    int Continue(int count, float wanted)
    {
        var found = 0;
        for (var i = 0; i < count; i++)
        {
            var way = ways[i];
            var difference = wanted - Lift * way.Error - way.Value;
            var nearest = Math.Min(7, (int)(Math.Abs(difference) * 4 / Adpcm.Size(way.Step)));
            for (var size = Math.Max(0, nearest - 1); size <= Math.Min(7, nearest + 1); size++)
            {
                var code = size | (difference < 0 ? 8 : 0);
                var value = Adpcm.Next(way.Value, way.Step, code);
                float left = value - wanted, heard = left + Lift * way.Error;
                found = Keep(found, new Way(value, Adpcm.Move(way.Step, code), left, way.Cost + heard * heard, (byte)(code | i << 4)));
            }
        }
        (ways, longer) = (longer, ways);
        return found;
    }

    int Keep(int found, Way way)
    {
        var place = found;
        while (place > 0 && longer[place - 1].Cost > way.Cost) place--;
        // Two ways that meet go on alike: the cheaper one is enough.
        for (var i = 0; i < place; i++)
            if (longer[i].Value == way.Value && longer[i].Step == way.Step) return found;
        if (place == Ways) return found;
        var last = Math.Min(found, Ways - 1);
        for (var i = place; i < found; i++)
            if (longer[i].Value == way.Value && longer[i].Step == way.Step) (last, found) = (i, found - 1);
        for (var i = last; i > place; i--) longer[i] = longer[i - 1];
        longer[place] = way;
        return Math.Min(found + 1, Ways);
    }
}
