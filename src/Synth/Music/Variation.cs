using Synth.Sources;

namespace Synth.Music;

/// <summary>Decorates a melody that is heard again: thirds are filled, repeated notes get a neighbour.</summary>
public static class Variation
{
    public static IEnumerable<Cell> Of(IReadOnlyList<Cell> cells, Tune tune, double beat)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            double beats = cell.Length * tune.Beats, extra = beats >= 1 ? 0.5 : 0.25;
            var chosen = new Noise((int)((beat + cell.Start * tune.Beats) * 24)).Next() > -0.4;
            if (!chosen || beats < 0.75 || i + 1 == cells.Count || Between(cell, cells[i + 1], tune.Key) is not { } pitch)
            {
                yield return cell;
                continue;
            }
            var share = extra / tune.Beats;
            yield return cell with { Length = cell.Length - share };
            yield return cell with { Start = cell.Start + cell.Length - share, Length = share, Value = pitch, Force = 0.6, Slides = false };
        }
    }

    /// <summary>The note of the key on the way from one to the next, if both touch.</summary>
    static int? Between(Cell from, Cell to, Scale key)
    {
        var touching = Math.Abs(from.Start + from.Length - to.Start) < 1e-6;
        if (!touching || from.Kind != CellKind.Note || to.Kind != CellKind.Note || from.Short || from.Falls) return null;
        var way = to.Value - from.Value;
        if (Math.Abs(way) is not (0 or 3 or 4)) return null;
        var step = way < 0 ? -1 : 1;
        var near = Math.Abs(way) != 4 && key.Contains(from.Value + step);
        return from.Value + (near ? step : 2 * step);
    }
}
