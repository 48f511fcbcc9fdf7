using Synth.Recipes;

namespace Synth.Music;

/// <summary>Reads "| d5 - f [e d] |": the signs of a bar share it evenly.</summary>
public sealed class LineReader(Block block)
{
    static readonly double[] Steps = [1, 2, 3, 4, 6, 8, 12, 16, 24, 32];

    readonly List<Cell> cells = [];
    int before = 60;

    public Pattern Read(string text)
    {
        var bars = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        for (var bar = 0; bar < bars.Length; bar++)
        {
            if (bars[bar] == "%") Repeat(bar);
            else ReadBar(Split(bars[bar]), bar);
        }
        return new Pattern(bars.Length, cells, []);
    }

    void ReadBar(List<string> signs, int bar)
    {
        var steps = signs.Sum(sign => Weigh(sign).Weight);
        if (!Steps.Contains(steps)) throw block.Error($"bar {bar + 1} has {steps} steps");
        ReadGroup(signs, bar, 1);
    }

    void Repeat(int bar) =>
        cells.AddRange([.. cells.Where(cell => (int)(cell.Start + 1e-9) == bar - 1).Select(cell => cell with { Start = cell.Start + 1 })]);

    void ReadGroup(List<string> signs, double start, double length)
    {
        var weighted = signs.Select(Weigh).ToList();
        var total = weighted.Sum(sign => sign.Weight);
        foreach (var (sign, weight) in weighted)
        {
            var share = length * weight / total;
            if (sign[0] == '[') ReadGroup(Split(sign[1..^1]), start, share);
            else if (sign == "-") Hold(share);
            else if (sign != ".") cells.Add(ReadCell(sign, start, share));
            start += share;
        }
    }

    void Hold(double share)
    {
        if (cells.Count == 0) throw block.Error("there is no note to hold");
        cells[^1] = cells[^1] with { Length = cells[^1].Length + share };
    }

    (string Sign, double Weight) Weigh(string sign)
    {
        var colon = sign.LastIndexOf(':');
        return colon < sign.LastIndexOf(']') || colon < 0 ? (sign, 1) : (sign[..colon], block.ToNumber(sign[(colon + 1)..]));
    }

    Cell ReadCell(string sign, double start, double length)
    {
        var core = sign.TrimStart('~').TrimEnd('!', '?', '\'', '\\');
        var marks = sign[(sign.IndexOf(core, StringComparison.Ordinal) + core.Length)..];
        var force = marks.Contains('!') ? 0.92 : marks.Contains('?') ? 0.45 : 0.7;
        var (kind, value, shift) = ReadCore(core);
        return new Cell(start, length, kind, value, shift, force)
        {
            Slides = sign[0] == '~',
            Short = marks.Contains('\''),
            Falls = marks.Contains('\\'),
        };
    }

    (CellKind, int Value, int Shift) ReadCore(string core)
    {
        switch (core)
        {
            case "*": return (CellKind.Chord, 0, 0);
            case "x": return (CellKind.Muted, 0, 0);
            case "<": return (CellKind.FromBelow, 0, 0);
            case ">": return (CellKind.FromAbove, 0, 0);
        }
        if (core.Length > 1 && core[0] == 'v' && char.IsDigit(core[1])) return (CellKind.Voice, core[1] - '0', 0);
        if (Pitch.Parse(core, before) is { } pitch) return (CellKind.Note, before = pitch, 0);

        // A degree of the chord: 5, #4, and 5, an octave lower.
        var digits = core.TrimStart('#').TrimEnd(',');
        if (!int.TryParse(digits, out var degree)) throw block.Error($"'{core}' is neither a note nor a sign");
        var shift = core.StartsWith('#') ? 1 : 0;
        return (CellKind.Degree, degree, shift - 12 * core.Count(sign => sign == ','));
    }

    /// <summary>Signs are parted by blanks; brackets hold a group together.</summary>
    static List<string> Split(string text)
    {
        var signs = new List<string>();
        int depth = 0, start = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            var letter = i < text.Length ? text[i] : ' ';
            if (letter == '[') depth++;
            if (letter == ']') depth--;
            if (depth > 0 || letter != ' ') continue;
            if (i > start) signs.Add(text[start..i]);
            start = i + 1;
        }
        return signs;
    }
}
