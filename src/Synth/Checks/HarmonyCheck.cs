using Synth.Music;

namespace Synth.Checks;

/// <summary>What an ear would stumble over, found by rule.</summary>
public sealed class HarmonyCheck(Score score)
{
    const double Passing = 0.7;
    const int LowestMelody = 60, HighestBass = 48;

    readonly Played[] notes = [.. score.Notes.Where(note => note.Drum is null && !note.Muted).OrderBy(note => note.Beat)];

    public IEnumerable<string> Faults() => [.. Strangers(), .. Clashes(), .. Parallels()];

    /// <summary>Long or strong notes of a melody belong to the chord, colour it, or move on by a step.</summary>
    IEnumerable<string> Strangers()
    {
        foreach (var part in notes.Where(note => note.Written).GroupBy(note => note.Part))
        {
            Played[] line = [.. part];
            for (var i = 0; i < line.Length; i++)
            {
                var note = line[i];
                var strong = note.Beat % (score.Tune.Beats == 4 ? 2 : score.Tune.Beats) < 0.01 && note.Beats >= 0.5;
                if (!strong && note.Beats < 1) continue;
                var chord = score.Harmony.At(note.Beat);
                if (Fits(chord, note.Pitch)) continue;
                var step = i + 1 < line.Length ? Math.Abs(line[i + 1].Pitch - note.Pitch) : 12;
                if (step is 1 or 2 && note.Beats <= 1.5) continue;
                yield return $"{Place(note.Beat)}: {Name(note)} is strange to {chord.Name}";
            }
        }
    }

    /// <summary>A colour is any note that is not a semitone above a note of the chord.</summary>
    static bool Fits(Chord chord, int pitch) =>
        chord.Contains(pitch) || !chord.Notes.Any(note => Pitch.Modulo(pitch - note) == 1);

    /// <summary>Two parts a semitone or a minor ninth apart, for longer than a passing note.</summary>
    IEnumerable<string> Clashes()
    {
        for (var i = 0; i < notes.Length; i++)
        {
            for (var j = i + 1; j < notes.Length && notes[j].Beat < notes[i].End - Passing; j++)
            {
                Played first = notes[i], second = notes[j];
                var together = Math.Min(first.End, second.End) - second.Beat;
                var distance = Math.Abs(first.Pitch - second.Pitch);
                if (first.Part == second.Part || together < Passing || distance is not (1 or 13)) continue;
                var chord = score.Harmony.At(second.Beat);
                if (chord.Contains(first.Pitch) && chord.Contains(second.Pitch)) continue;
                yield return $"{Place(second.Beat)}: {Name(first)} rubs against {Name(second)} ({chord.Name})";
            }
        }
    }

    /// <summary>Melody and bass that jump the same way into octaves or fifths, one bar after the other.</summary>
    IEnumerable<string> Parallels()
    {
        (int Bass, int Top)? before = null;
        for (double beat = 0; beat < score.Beats; beat += score.Tune.Beats)
        {
            Played[] heard = [.. notes.Where(note => note.Beat <= beat + 0.01 && note.End > beat + 0.01)];
            Played[] melody = [.. heard.Where(note => note.Written && note.Pitch >= LowestMelody)];
            if (melody.Length == 0 || heard.Min(note => note.Pitch) >= HighestBass)
            {
                before = null;
                continue;
            }
            var (bass, top) = (heard.Min(note => note.Pitch), melody.Max(note => note.Pitch));
            if (before is { } old && old.Bass != bass && old.Top != top && Math.Sign(bass - old.Bass) == Math.Sign(top - old.Top)
                && (top - bass) % 12 == (old.Top - old.Bass) % 12 && (top - bass) % 12 is 0 or 7)
                yield return $"{Place(beat)}: bass and melody move in parallel {((top - bass) % 12 == 0 ? "octaves" : "fifths")}";
            before = (bass, top);
        }
    }

    /// <summary>The note as it stands in the recipe, before it is transposed.</summary>
    string Name(Played note) => $"{note.Part.Name} {Pitch.Name(note.Pitch - score.Tune.Transpose)}";

    string Place(double beat)
    {
        var (start, section) = score.Sections.Last(at => at.Beat <= beat + 0.01);
        var inside = beat - start;
        return $"{section.Name} bar {(int)(inside / score.Tune.Beats + 0.001) + 1} beat {inside % score.Tune.Beats + 1:0.##}";
    }
}
