/*
 * Builds a Tune from text: Block.Read cuts a file into blocks, ReadBlock picks a reader by the
 * first word, and the results land in the one Tune that the reader holds. Blocks take effect in
 * file order, so a section or form finds just the sections that stand above it. Use sends another
 * file down the same path into the same tune, as if its lines stood in place of the "use". An
 * unknown word or name ends the reading with an error that carries the block's line.
 */
using Synth.Instruments;
using Synth.Recipes;

namespace Synth.Music;

/// <summary>Reads a tune. "use" brings in the patterns, parts and sections of another file.</summary>
public sealed class TuneReader(string folder)
{
    readonly Tune tune = new();

    public static Tune Read(string path)
    {
        var reader = new TuneReader(Path.GetDirectoryName(path)!);
        reader.ReadFile(path);
        return reader.tune;
    }

    void ReadFile(string path)
    {
        foreach (var block in Block.Read(File.ReadAllText(path))) ReadBlock(block);
    }

    void ReadBlock(Block block)
    {
        switch (block.Word)
        {
            case "use": Use(block); break;
            case "group": tune.Group = block.Rest; break;
            case "tempo": tune.Tempo = block.Number; break;
            case "beats": tune.Beats = (int)block.Number; break;
            case "swing": ReadSwing(block); break;
            case "key": ReadKey(block); break;
            case "once": tune.Loop = false; break;
            case "transpose": tune.Transpose = (int)block.Number; break;
            case "room": tune.Room = block.Number; break;
            case "part": ReadPart(block); break;
            case "line": AddPattern(block, new LineReader(block).Read(string.Join(' ', block.Inner.Select(row => row.Text)))); break;
            case "beat": AddPattern(block, BeatReader.Read(block.Inner)); break;
            case "section": ReadSection(block); break;
            case "form": ReadForm(block); break;
            default: throw block.Error($"'{block.Word}' is unknown");
        }
    }

    void Use(Block block)
    {
        try
        {
            // The folder stays that of the first file, even for a "use" inside a used file.
            ReadFile(Path.Combine(folder, block.Rest + ".txt"));
        }
        catch (RecipeException error)
        {
            throw block.Error($"{block.Rest}, {error.Message}");
        }
    }

    /// <summary>
    /// Lines and beats share one set of names, and a second pattern of the same name is refused,
    /// whereas a later part or section replaces the earlier.
    /// </summary>
    void AddPattern(Block block, Pattern pattern)
    {
        if (!tune.Patterns.TryAdd(block.Rest, pattern)) throw block.Error($"there is a '{block.Rest}' already");
    }

    void ReadSwing(Block block)
    {
        var words = block.Words;
        // "0.6 of 16" gives 16 and 0.6; without "of" the first value is 8.
        tune.Swing = new Swing(words.Length == 3 && words[1] == "of" ? (int)block.ToNumber(words[2]) : 8, block.ToNumber(words[0]));
    }

    void ReadKey(Block block)
    {
        var words = block.Words;
        tune.KeyName = block.Rest;
        tune.Key = words.Length == 2 && Scale.Find(words[0], words[1]) is { } scale ? scale : throw block.Error($"'{block.Rest}' is no key");
    }

    void ReadPart(Block block)
    {
        var part = Part.Read(block);
        if (part.Instrument != "drums" && Orchestra.Find(part.Instrument) is null) throw block.Error($"there is no instrument '{part.Instrument}'");
        // The new part moves to the end of the list, so a tune can redefine one that it brought in
        // with "use".
        tune.Parts.RemoveAll(other => other.Name == part.Name);
        tune.Parts.Add(part);
    }

    void ReadSection(Block block)
    {
        // "section A2 like A" changes only the rows it names.
        var words = block.Words;
        Section? model = null;
        if (words.Length == 3 && words[1] == "like" && !tune.Sections.TryGetValue(words[2], out model))
            throw block.Error($"there is no section '{words[2]}'");
        // The model was fetched before anything is stored, so "A like A" builds on the A it
        // replaces.
        tune.Sections[words[0]] = new SectionReader(tune, block, model).Read(words[0]);
    }

    void ReadForm(Block block)
    {
        // A later form replaces an earlier one instead of extending it.
        tune.Form.Clear();
        foreach (var name in block.Words)
            tune.Form.Add(tune.Sections.ContainsKey(name) ? name : throw block.Error($"there is no section '{name}'"));
    }
}
