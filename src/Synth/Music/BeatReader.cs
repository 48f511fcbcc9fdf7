using Synth.Drums;
using Synth.Recipes;

namespace Synth.Music;

/// <summary>Reads rows such as "snare .... x..o": one letter a step.</summary>
public static class BeatReader
{
    public static Pattern Read(IEnumerable<Block> rows)
    {
        var read = rows.Select(row => (Strokes: ReadRow(row).ToList(), Bars: Bars(row).Length)).ToList();
        var bars = read.Max(row => row.Bars);
        // A shorter row goes on from its beginning.
        var strokes = read.SelectMany(row => Enumerable.Range(0, bars / row.Bars)
            .SelectMany(turn => row.Strokes.Select(stroke => stroke with { Start = stroke.Start + turn * row.Bars })));
        return new Pattern(bars, [], [.. strokes.OrderBy(stroke => stroke.Start)]);
    }

    static string[] Bars(Block row) => row.Rest.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    static IEnumerable<Stroke> ReadRow(Block row)
    {
        if (Kit.Find(row.Word) is null) throw row.Error($"there is no drum '{row.Word}'");
        var bars = Bars(row);
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var steps = bars[bar].Replace(" ", "");
            for (var i = 0; i < steps.Length; i++)
            {
                double start = bar + (double)i / steps.Length, step = 1.0 / steps.Length;
                foreach (var (at, force) in ReadStep(row, steps[i])) yield return new Stroke(start + at * step, row.Word, force);
            }
        }
    }

    static (double At, double Force)[] ReadStep(Block row, char letter) => letter switch
    {
        '.' => [],
        'x' => [(0, 0.7)],
        'X' => [(0, 0.95)],
        'o' => [(0, 0.35)],
        'd' => [(0, 0.55), (0.5, 0.5)],
        't' => [(0, 0.55), (1 / 3.0, 0.45), (2 / 3.0, 0.5)],
        'f' => [(-0.12, 0.4), (0, 0.8)],
        _ => throw row.Error($"'{letter}' is no stroke"),
    };
}
