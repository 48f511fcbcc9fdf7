/*
 * Turns the text of a composition into a Composition in two passes. Parse makes one reader per
 * text; Read goes through the lines, keeps the enclosing layers on a stack by indentation and
 * collects layers, cuts, sounds and settings in the fields. Finish then settles the end frame,
 * completes the tracks and passes everything to an AfterEffectsResource. It has to come last,
 * since repeats, the default cut and the links between cuts depend on the whole text.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Reads the text of a composition. What it may say stands in docs/compositions.md; layers stand in
/// <see cref="AddLayer"/>, their lines in <see cref="ReadProperty"/>, ready movements in <see cref="CompositionPresets"/>.
/// </summary>
sealed partial class CompositionText
{
    /// <summary>
    /// Times are frames of the composition; LoopStart is not counted from Start. LoopCount is 0
    /// without a loop, and an empty Name marks the default cut.
    /// </summary>
    sealed record Cut(string Name, string? Next, int Start, int Length, int LoopCount, int LoopStart, int LoopLength);

    readonly string file;
    readonly string folder;
    /// <summary>
    /// The stack in Read refers to layers by their place here, so they must not be reordered while
    /// reading. Their order is also that of the finished composition.
    /// </summary>
    readonly List<CompositionDraft> layers = [];
    readonly HashSet<string> names = [];
    readonly List<Cut> cuts = [];
    readonly List<(int Frame, string Name, SoundTimeline.Type Type)> sounds = [];
    Vector2 size = new(1136, 640);
    float rate = 30;
    /// <summary>
    /// While this is 0, Finish takes the end from the cuts or, failing those, from the keys.
    /// </summary>
    int length;

    CompositionText(string file)
    {
        this.file = file;
        folder = Path.GetDirectoryName(file)?.Replace('\\', '/') ?? "";
    }

    /// <summary>Throws a <see cref="LayoutException"/> that names file and line.</summary>
    public static Composition Parse(string file, string text)
    {
        var reader = new CompositionText(file);
        reader.Read(text);
        return reader.Finish();
    }

    void Read(string text)
    {
        // Layers around the present line, with their indentation; -1 stands for the composition itself.
        var around = new Stack<(int Indent, int Layer)>();
        // An indentation of 0 or more cannot pop this entry, so Peek finds a parent for top-level
        // lines too.
        around.Push((-1, -1));
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            // The number rises before the test for emptiness, so blank lines count and errors name
            // the right line.
            var line = new CompositionLine(file, ++number, raw.TrimEnd('\r', ' '));
            if (line.IsEmpty) continue;
            while (around.Peek().Indent >= line.Indent) around.Pop();
            var parent = around.Peek().Layer;
            var word = line.Word();
            // AddLayer is asked first; only when it returns a negative number does the parent
            // decide whether the line is a setting of the composition or a property of a layer.
            if (AddLayer(word, line, parent) is >= 0 and var layer) around.Push((line.Indent, layer));
            else if (parent < 0) ReadWhole(word, line);
            else ReadProperty(layers[parent], word, line);
            line.End();
        }
    }

    /// <summary>What concerns the whole composition.</summary>
    void ReadWhole(string word, CompositionLine line)
    {
        // A repeated size, rate or length replaces the earlier one, while cuts and sounds add up.
        switch (word)
        {
            case "size":
                size = line.Pair("the size");
                break;
            case "rate":
                rate = line.Number("the rate");
                break;
            case "length":
                length = line.Frame();
                break;
            case "cut":
                cuts.Add(ReadCut(line));
                break;
            case "sound" or "music" or "voice":
                var type = word switch { "sound" => SoundTimeline.Type.PlaySe, "music" => SoundTimeline.Type.PlayBgm, _ => SoundTimeline.Type.PlayVoice };
                sounds.Add((line.Frame(), line.Word("the name of the sound"), type));
                break;
            default:
                throw line.Error($"\"{word}\" is neither a layer nor something about the composition");
        }
    }

    /// <summary>"cut [name] 0+317 [loop [57+13] [x3]] [-> next]".</summary>
    Cut ReadCut(CompositionLine line)
    {
        // A digit or minus ahead starts the section and leaves the cut nameless, so a name cannot
        // begin with either.
        var name = line.Ahead.Length > 0 && (char.IsAsciiDigit(line.Ahead[0]) || line.Ahead[0] == '-') ? "" : line.Word("a name");
        var (start, cutLength) = line.Section(-1);
        if (cutLength < 0) throw line.Error("a cut is written start+length");
        // This also refuses a second nameless cut, as both would be called "".
        if (cuts.Any(cut => cut.Name == name)) throw line.Error($"there is already a cut \"{name}\"");
        var (loops, loopStart, loopLength) = (0, start, cutLength);
        if (line.Take("loop"))
        {
            // Endless unless a count follows: "0+317 loop 57+13 x3" gives loop start 57, length 13
            // and count 3, while a bare "loop" repeats the whole cut.
            loops = AfterEffectsResource.Infinity;
            if (line.Ahead.Contains('+')) (loopStart, loopLength) = line.Section(0);
            if (line.Ahead.StartsWith('x')) loops = line.Frame(line.Word()[1..]);
            if (loopLength <= 0) throw line.Error("a loop needs a length");
        }
        return new Cut(name, line.Take("->") ? line.Word("the next cut") : null, start, cutLength, loops, loopStart, loopLength);
    }

    Composition Finish()
    {
        // Length 100 with a cut 50+70 ends at 120. Keys decide only when this leaves 0, and then
        // by their last frame before any repeating.
        var end = length;
        foreach (var cut in cuts) end = Math.Max(end, cut.Start + cut.Length);
        if (end == 0)
            foreach (var track in layers.SelectMany(layer => layer.Tracks)) end = Math.Max(end, track.Last);
        var resource = new AfterEffectsResource(rate);
        foreach (var layer in layers)
        {
            // Repeat appends keys up to the end, so it must run before AddTo hands the layer to
            // the resource.
            foreach (var track in layer.Tracks) track.Repeat(end);
            if (films.TryGetValue(layer, out var film)) film.Fill(layer, end);
            layer.AddTo(resource);
        }
        // All is true for an empty list as well, so a text without cuts gets one unlooped default
        // cut from 0 to the end.
        if (cuts.All(cut => cut.Name.Length > 0)) cuts.Insert(0, new Cut("", null, 0, end, 0, 0, end));
        foreach (var cut in cuts)
        {
            // Checked once all cuts are known, so a cut may lead to one written further down. Cut
            // keeps no line number, hence the 1.
            if (cut.Next != null && cuts.All(other => other.Name != cut.Next)) throw new LayoutException(file, 1, $"the cut \"{cut.Name}\" leads to \"{cut.Next}\", which does not exist");
            resource.AddCut(cut.Name, cut.Next, cut.Start, cut.Length, cut.LoopCount, cut.LoopStart, cut.LoopLength, isDefault: cut.Name.Length == 0);
        }
        foreach (var (frame, sound, type) in sounds) resource.AddSound(frame, sound, type);
        return new Composition(Path.GetFileNameWithoutExtension(file), size, [.. layers.Select(layer => layer.Layer)], resource);
    }
}
