/*
 * Turns a tune into a score in two passes over its form. The constructor first lays out the chords
 * and the total length, because the score needs both at creation; Write then has each part go
 * through the same sections, with WriteRow filling every row's bars through a PartWriter.
 */
namespace Synth.Music;

/// <summary>Writes a tune out: sections in order, patterns repeated, signs turned into notes.</summary>
public sealed class Arranger
{
    readonly Tune tune;
    readonly Score score;

    Arranger(Tune tune)
    {
        this.tune = tune;
        var chords = new List<(double, Chord)>();
        double beat = 0;
        foreach (var name in tune.Form)
        {
            var section = tune.Sections[name];
            // Chord starts count in bars and become beats here. AddRange runs the lambda at once,
            // while beat still marks this section's start.
            chords.AddRange(section.Chords.Select(at => (beat + at.Start * tune.Beats, at.Chord.Up(tune.Transpose))));
            beat += section.Bars * tune.Beats;
        }
        score = new Score(tune, new Harmony(chords), beat);
    }

    public static Score Write(Tune tune)
    {
        var arranger = new Arranger(tune);
        foreach (var part in tune.Parts) arranger.WritePart(part);
        return arranger.score;
    }

    void WritePart(Part part)
    {
        var writer = new PartWriter(part, tune, score);
        double beat = 0;
        foreach (var name in tune.Form)
        {
            var section = tune.Sections[name];
            // Sections are added during the first part only, or they would be repeated for every
            // part.
            if (part == tune.Parts[0]) score.Sections.Add((beat, section));
            foreach (var row in section.Rows.GetValueOrDefault(part.Name) ?? []) WriteRow(writer, row, section.Bars, beat);
            beat += section.Bars * tune.Beats;
        }
    }

    void WriteRow(PartWriter writer, Row row, int bars, double beat)
    {
        var ending = row.Turns.Skip(row.FirstOfEnding).Sum(turn => turn.Pattern.Bars);
        var bar = 0;
        // Repeats the turns before the ending and cuts the last to fit: with 8 bars, a 2-bar
        // ending and a 4-bar pattern, it writes 4 bars, then 2, and the ending starts at bar 6.
        for (var i = 0; bar < bars - ending; i++)
        {
            var turn = row.Turns[i % row.FirstOfEnding];
            var count = Math.Min(turn.Pattern.Bars, bars - ending - bar);
            writer.Write(turn, beat + bar * tune.Beats, count);
            bar += count;
        }
        foreach (var turn in row.Turns.Skip(row.FirstOfEnding))
        {
            writer.Write(turn, beat + bar * tune.Beats, turn.Pattern.Bars);
            bar += turn.Pattern.Bars;
        }
    }
}
