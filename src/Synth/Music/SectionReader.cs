using Synth.Recipes;

namespace Synth.Music;

/// <summary>Reads the chords of a section and what each part plays over them.</summary>
public sealed class SectionReader(Tune tune, Block block, Section? model)
{
    public Section Read(string name)
    {
        var rows = model is null ? [] : new Dictionary<string, Row[]>(model.Rows);
        var chords = model?.Chords ?? [];
        var bars = model?.Bars ?? 0;
        double level = 0;
        foreach (var row in Join(block.Inner))
        {
            if (row.Word == "chords") (chords, bars) = ReadChords(row);
            else if (row.Word == "level") level = row.Number;
            else if (tune.Parts.All(part => part.Name != row.Word)) throw row.Error($"there is no part '{row.Word}'");
            else if (row.Rest == "-") rows.Remove(row.Word);
            else rows[row.Word] = ReadRows(row);
        }
        return bars > 0 ? new Section(name, bars, level, chords, rows) : throw block.Error("a section needs chords");
    }

    /// <summary>A row that begins with a bar line goes on with the row above.</summary>
    static List<Block> Join(List<Block> rows)
    {
        var joined = new List<Block>();
        foreach (var row in rows)
        {
            if (row.Word == "|" && joined.Count > 0) joined[^1] = joined[^1] with { Rest = $"{joined[^1].Rest} {row.Text}" };
            else joined.Add(row);
        }
        return joined;
    }

    static (List<ChordAt>, int) ReadChords(Block row)
    {
        var chords = new List<ChordAt>();
        var bars = row.Rest.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        for (var bar = 0; bar < bars.Length; bar++)
        {
            if (bars[bar] == "%")
            {
                chords.AddRange([.. chords.Where(old => (int)old.Start == bar - 1).Select(old => old with { Start = old.Start + 1 })]);
                continue;
            }
            var names = bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < names.Length; i++)
            {
                if (names[i] == "-") continue;
                var chord = Chord.Find(names[i]) ?? throw row.Error($"'{names[i]}' is no chord");
                chords.Add(new ChordAt(bar + (double)i / names.Length, chord));
            }
        }
        return (chords, bars.Length);
    }

    /// <summary>What stands between plus signs sounds together.</summary>
    Row[] ReadRows(Block row) => row.Rest.StartsWith('|')
        ? [new Row([new Turn(new LineReader(row).Read(row.Rest))], 1)]
        : [.. row.Rest.Split(" + ").Select(layer => ReadRow(row, layer))];

    /// <summary>"street*3 fill" plays in turn, "street .. fill" repeats the first until the rest ends the section.</summary>
    Row ReadRow(Block row, string text)
    {
        var pieces = text.Split(',', StringSplitOptions.TrimEntries);
        var turns = new List<Turn>();
        var ending = -1;
        foreach (var word in pieces[0].Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "..") ending = turns.Count;
            else turns.AddRange(Find(row, word));
        }
        foreach (var change in pieces.Skip(1)) turns = [.. turns.Select(turn => Change(row, turn, change))];
        return new Row(turns, ending < 0 ? turns.Count : ending);
    }

    IEnumerable<Turn> Find(Block row, string word)
    {
        var halves = word.Split('*');
        var pattern = halves[0] == "." ? Pattern.Rest : tune.Patterns.GetValueOrDefault(halves[0]);
        if (pattern is null) throw row.Error($"there is no line or beat '{halves[0]}'");
        var drums = tune.Parts.First(part => part.Name == row.Word).Instrument == "drums";
        if (drums ? pattern.Cells.Count > 0 : pattern.Strokes.Count > 0) throw row.Error($"'{row.Word}' can't play '{halves[0]}'");
        return Enumerable.Repeat(new Turn(pattern), halves.Length == 2 ? (int)row.ToNumber(halves[1]) : 1);
    }

    static Turn Change(Block row, Turn turn, string change)
    {
        var words = change.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var number = words.Length > 1 ? (int)row.ToNumber(words[1]) : 0;
        return words[0] switch
        {
            "up" => turn with { Up = number },
            "down" => turn with { Up = -number },
            "under" => turn with { Under = number },
            "thick" => turn with { Thick = number },
            "vary" => turn with { Varied = true },
            "soft" => turn with { Force = 0.75 },
            "loud" => turn with { Force = 1.2 },
            _ => throw row.Error($"'{change}' is no change"),
        };
    }
}
