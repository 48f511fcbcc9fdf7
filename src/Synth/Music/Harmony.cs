namespace Synth.Music;

/// <summary>The chords of a whole tune, in beats.</summary>
public sealed class Harmony(List<(double Beat, Chord Chord)> chords)
{
    const double Hair = 1e-6;

    public Chord At(double beat) => chords[Index(beat)].Chord;

    /// <summary>The chord that a note before this beat leads to; after the last one the tune begins again.</summary>
    public Chord After(double beat)
    {
        var index = Index(beat - 0.01);
        return chords[(index + 1) % chords.Count].Chord;
    }

    /// <summary>Where the next chord begins, if that is before the end.</summary>
    public double? Change(double beat, double end)
    {
        var next = Index(beat) + 1;
        return next < chords.Count && chords[next].Beat < end - 0.1 ? chords[next].Beat : null;
    }

    int Index(double beat)
    {
        int low = 0, high = chords.Count - 1;
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (chords[middle].Beat <= beat + Hair) low = middle;
            else high = middle - 1;
        }
        return low;
    }
}
