namespace Synth.Music;

/// <summary>Where the notes of a chord lie: as near as possible to where they lay before.</summary>
public static class Voicing
{
    public static int[] Next(Chord chord, int[]? before, double middle, int most)
    {
        int[] notes = [.. Thin(chord, most).Select(Pitch.Modulo)];
        int[] best = [];
        var bestCost = double.MaxValue;
        // Every order of the notes within an octave, from every octave near the middle.
        for (var first = 0; first < notes.Length; first++)
        {
            if (most == 2 && notes.Order().ElementAt(first) != chord.Root) continue;
            for (var octave = 2; octave < 8; octave++)
            {
                var tried = Stack(notes, first, octave * 12);
                var cost = Cost(tried, before, middle);
                if (cost < bestCost) (best, bestCost) = (tried, cost);
            }
        }
        return best;
    }

    /// <summary>The bass plays the root, so rich chords leave it out, then the fifth. Two notes are root and fifth, as on a loud guitar.</summary>
    static IEnumerable<int> Thin(Chord chord, int most)
    {
        if (most == 2) return chord.Steps.Where(step => step is 0 or 6 or 7 or 8).Select(step => chord.Root + step);
        var steps = chord.Steps.ToList();
        if (steps.Count > most) steps.Remove(0);
        if (steps.Count > most) steps.Remove(7);
        return steps.Take(most).Select(step => chord.Root + step);
    }

    static int[] Stack(int[] notes, int first, int from)
    {
        int[] sorted = [.. notes.Order()];
        var result = new int[sorted.Length];
        for (var i = 0; i < sorted.Length; i++)
        {
            var index = first + i;
            result[i] = from + sorted[index % sorted.Length] + 12 * (index / sorted.Length);
        }
        return result;
    }

    static double Cost(int[] tried, int[]? before, double middle)
    {
        var away = Math.Abs(tried.Average() - middle);
        var cost = away * (before is null ? 1 : 0.35) + Math.Pow(Math.Max(0, away - 4), 2);
        if (before is not null)
            cost += tried.Sum(note => before.Min(old => Math.Abs(old - note))) * 0.5 + Math.Abs(tried[^1] - before[^1]) * 0.4;
        // Neighbours a semitone apart grate, most of all on top.
        for (var i = 1; i < tried.Length; i++)
            if (tried[i] - tried[i - 1] == 1) cost += i == tried.Length - 1 ? 8 : 5;
        return cost;
    }
}
