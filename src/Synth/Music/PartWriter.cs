using Synth.Sources;

namespace Synth.Music;

/// <summary>Turns the signs of one part into notes. It knows what the part played last.</summary>
public sealed class PartWriter(Part part, Tune tune, Score score)
{
    readonly Scale key = tune.Key.Up(tune.Transpose);
    int[]? voicing;
    Chord? voiced;
    (int[] Pitches, double End) last = ([], -1);

    public void Write(Turn turn, double beat, int bars)
    {
        foreach (var stroke in turn.Pattern.Strokes.Where(stroke => stroke.Start < bars)) WriteStroke(stroke, turn, beat + stroke.Start * tune.Beats);
        var cells = turn.Varied ? Variation.Of(turn.Pattern.Cells, tune, beat) : turn.Pattern.Cells;
        foreach (var cell in cells.Where(cell => cell.Start < bars)) WriteCell(cell, turn, beat + cell.Start * tune.Beats);
    }

    /// <summary>Soft strokes are left out now and then, so that no two repeats are alike.</summary>
    bool IsLeftOut(double beat) => new Noise((int)(beat * 48) + part.Name.Length * 977).Next() > 0.6;

    void WriteStroke(Stroke stroke, Turn turn, double beat)
    {
        if (stroke.Force < 0.4 && IsLeftOut(beat + stroke.Drum.Length)) return;
        score.Notes.Add(new Played(part, beat, 0, 0, stroke.Force * turn.Force) { Drum = stroke.Drum });
    }

    void WriteCell(Cell cell, Turn turn, double beat)
    {
        var beats = cell.Length * tune.Beats;
        if (cell.Kind == CellKind.Muted && IsLeftOut(beat)) return;
        if (cell.Kind == CellKind.Chord && score.Harmony.Change(beat, beat + beats) is { } change)
        {
            // A held chord moves with the harmony.
            var share = (change - beat) / beats;
            WriteCell(cell with { Length = cell.Length * share }, turn, beat);
            WriteCell(cell with { Length = cell.Length * (1 - share) }, turn, change);
            return;
        }
        var chord = score.Harmony.At(beat);
        var pitches = Pitches(cell, chord, beat + beats);
        if (cell.Kind == CellKind.Note) pitches = Thicken(pitches[0], chord, turn);
        var tied = Math.Abs(last.End - beat) < 0.01 && last.Pitches.Length == pitches.Length;
        for (var i = 0; i < pitches.Length; i++)
        {
            var pitch = pitches[i] + turn.Up;
            score.Notes.Add(new Played(part, beat, cell.Short ? beats * 0.45 : beats, pitch, cell.Force * turn.Force)
            {
                Slides = cell.Slides,
                Falls = cell.Falls,
                Muted = cell.Kind == CellKind.Muted,
                Written = cell.Kind == CellKind.Note && i == 0 && turn.Under == 0,
                Order = beat % 1 < 0.01 ? i : pitches.Length - 1 - i,
                From = tied && (cell.Slides || IsSlurred(beat, cell)) ? last.Pitches[i] : cell.Slides ? pitch - 2 : null,
            });
        }
        last = ([.. pitches.Select(pitch => pitch + turn.Up)], cell.Short ? -1 : beat + beats);
    }

    /// <summary>Players slur into weak notes and tongue strong ones.</summary>
    static bool IsSlurred(double beat, Cell cell) => cell.Force < 0.8 && beat % 1 > 0.01;

    int[] Pitches(Cell cell, Chord chord, double end)
    {
        switch (cell.Kind)
        {
            case CellKind.Note: return [cell.Value + tune.Transpose];
            case CellKind.Degree: return [Degree(chord, cell.Value) + cell.Shift];
            case CellKind.FromBelow: return [Degree(score.Harmony.After(end), 1) - 1];
            case CellKind.FromAbove: return [Degree(score.Harmony.After(end), 1) + 1];
            case CellKind.Muted when part.Voices == 1 || part.Around < 45: return [Degree(chord, 1)];
        }
        if (chord != voiced) voicing = Voicing.Next(chord, voicing, part.Around, part.Voices);
        voiced = chord;
        if (cell.Kind != CellKind.Voice) return voicing!;
        var index = cell.Value - 1;
        return [voicing![index % voicing.Length] + 12 * (index / voicing.Length)];
    }

    /// <summary>A slash chord has its own lowest note.</summary>
    int Degree(Chord chord, int degree)
    {
        var root = degree is 1 or 8 ? chord.Bass : chord.Root;
        return part.Around - 5 + Pitch.Modulo(root - part.Around + 5) + chord.Degree(degree, key);
    }

    int[] Thicken(int pitch, Chord chord, Turn turn)
    {
        if (turn.Under == 0 && turn.Thick == 0) return [pitch];
        var found = new List<int> { pitch };
        for (var i = 0; i < Math.Max(turn.Under, turn.Thick); i++) found.Add(Below(found[^1], chord));
        return turn.Under > 0 ? [found[turn.Under]] : [.. found];
    }

    /// <summary>The next note of the chord a third or more below; under a passing note the third of the key.</summary>
    int Below(int pitch, Chord chord)
    {
        var passing = !chord.Contains(pitch);
        for (var lower = pitch - 3; lower > pitch - 10; lower--)
            if (passing ? key.Contains(lower) : chord.Contains(lower)) return lower;
        return pitch - 12;
    }
}
