/*
 * Reads the lines that make layers and those that tell more about them. AddLayer begins a layer
 * through Start, which names it and adds it to layers, and then ReadHeading takes the rest of the
 * line; ReadProperty takes a line for a layer already there. A parent is given by its place in
 * layers, so it has to be added before its children. Frames get the draft's offset added as they
 * are read, so a start has to be known before the keys it should move.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Engine;

namespace Halvo;

sealed partial class CompositionText
{
    /// <summary>One of several pictures that take turns.</summary>
    sealed record Film(int Number, int Count, int Frames)
    {
        /// <summary>
        /// At offset 0 the second of four pictures, Number 1, with 3 frames each shows from 3 to 6,
        /// then from 15 to 18, and so on; the last stretch may pass the end.
        /// </summary>
        public void Fill(CompositionDraft layer, int end)
        {
            for (var start = layer.Offset + Number * Frames; start < end; start += Count * Frames)
            {
                layer.Switches.Add(start);
                layer.Switches.Add(start + Frames);
            }
        }
    }

    /// <summary>
    /// Remembers the turn of each film picture for Fill, which needs an end frame that AddFilm does
    /// not have.
    /// </summary>
    readonly Dictionary<CompositionDraft, Film> films = [];

    /// <summary>A line that begins a layer: kind, content, "as name", and any words of <see cref="ReadStanding"/>. Its number, or -1.</summary>
    int AddLayer(string word, CompositionLine line, int parent)
    {
        // An unknown word gives -1 before anything more is taken from the line, so the caller can
        // still read it as something else.
        switch (word)
        {
            case "picture":
                var picture = PathOf(line.Word("a picture"));
                Start(CompositionLayerKind.Picture, picture[(picture.LastIndexOf('/') + 1)..], line, parent).Layer.Content = picture;
                break;
            case "film":
                return AddFilm(line, parent);
            case "plain":
                // The colour has to be taken first, as Start looks for "as" in the very next word.
                var color = line.Word("a colour");
                Start(CompositionLayerKind.Plain, "plain", line, parent).Layer.Color = Color.Parse(color);
                break;
            case "text":
                var text = line.Word("the text in quotes");
                Start(CompositionLayerKind.Text, "text", line, parent).Layer.Content = text;
                break;
            case "group":
                Start(CompositionLayerKind.Group, line.Word("a name"), line, parent).Layer.IsParent = true;
                break;
            case "slot":
                Start(CompositionLayerKind.Slot, line.Word("a name"), line, parent).Layer.IsParent = true;
                break;
            case "play":
                var path = PathOf(line.Word("a composition"));
                var played = Start(CompositionLayerKind.Composition, path[(path.LastIndexOf('/') + 1)..], line, parent).Layer;
                (played.Content, played.IsParent) = (path, true);
                break;
            default:
                return -1;
        }
        ReadHeading(layers[^1], line);
        return layers.Count - 1;
    }

    /// <summary>"film Effects/fire1..4 every 3": several pictures that take turns, as one layer.</summary>
    int AddFilm(CompositionLine line, int parent)
    {
        var path = PathOf(line.Word("the pictures"));
        var dots = path.IndexOf("..", StringComparison.Ordinal);
        // Walks back over the number before the dots: "Effects/fire1..4" gives the name fire and
        // the pictures 1 to 4.
        var digits = dots;
        while (digits > 0 && char.IsAsciiDigit(path[digits - 1])) digits--;
        // Without dots both places are -1, and without a number before the dots they are equal, so
        // one test catches both.
        if (dots <= digits || !int.TryParse(path[(dots + 2)..], NumberStyles.None, CultureInfo.InvariantCulture, out var last)) throw line.Error("a film is written picture1..4");
        var first = int.Parse(path[digits..dots], CultureInfo.InvariantCulture);
        var film = Start(CompositionLayerKind.Group, path[(path.LastIndexOf('/') + 1)..digits], line, parent);
        film.Layer.IsParent = true;
        var frames = line.Take("every") ? line.Frame() : 3;
        // Read before the pictures are made, because they copy the film's anchor, colour and
        // start.
        ReadHeading(film, line);
        // Taken while the film is still the last layer. It is the parent of the pictures, and the
        // number given back is the film's and not that of its last picture.
        var group = layers.Count - 1;
        for (var i = first; i <= last; i++)
        {
            // The number keeps the width of the first one: fire01..12 gives fire01, fire02 and so
            // on up to fire12.
            var picture = new CompositionLayer(NameFor($"{film.Layer.Name}_{i}"), CompositionLayerKind.Picture) { Parent = group, Content = path[..digits] + i.ToString("D" + (dots - digits), CultureInfo.InvariantCulture), Anchor = film.Layer.Anchor, Color = film.Layer.Color };
            var part = new CompositionDraft(picture, film.Offset);
            names.Add(picture.Name);
            films.Add(part, new Film(i - first, last - first + 1, frames));
            layers.Add(part);
        }
        return group;
    }

    CompositionDraft Start(CompositionLayerKind kind, string usualName, CompositionLine line, int parent)
    {
        if (parent >= 0) layers[parent].Layer.IsParent = true;
        // A name after "as" must be new, while a usual name that is taken gets a number.
        var name = line.Take("as") ? line.Word("a name") : NameFor(usualName);
        if (!names.Add(name)) throw line.Error($"there is already a layer \"{name}\"");
        // An outer layer starts in the middle, at (640, 360) for a size of 1280 by 720; an inner
        // one starts on the point of its parent.
        var layer = new CompositionLayer(name, kind) { Parent = parent, Position = parent < 0 ? size / 2 : Vector2.Zero };
        // Copies the parent's offset as it is now; a "start" that the parent reads later does not
        // reach this layer.
        var draft = new CompositionDraft(layer, parent >= 0 ? layers[parent].Offset : 0);
        layers.Add(draft);
        return draft;
    }

    static void ReadHeading(CompositionDraft draft, CompositionLine line)
    {
        while (line.HasMore)
            if (line.Word() is var word && !ReadStanding(draft, word, line)) throw line.Error($"\"{word}\" says nothing about how a layer stands");
    }

    /// <summary>How a layer stands before anything moves it.</summary>
    static bool ReadStanding(CompositionDraft draft, string word, CompositionLine line)
    {
        var layer = draft.Layer;
        switch (word)
        {
            case "at": layer.Position = line.Pair("the position"); break;
            case "size": layer.Size = line.Pair("the size"); break;
            case "scale": layer.Scale = line.Pair("the scale"); break;
            case "turn": layer.Rotation = line.Number("the turn"); break;
            case "opacity": layer.Opacity = line.Number("the opacity"); break;
            case "color": layer.Color = Color.Parse(line.Word("a colour")); break;
            case "style": layer.Style = line.Word("a text style"); break;
            case "light": layer.IsLight = true; break;
            case "anchor": layer.Anchor = Anchor(line); break;
            // Adds up: below a parent that starts at 10, "start 5" gives 15. Keys read before it
            // keep their frames.
            case "start": draft.Offset += line.Frame(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>A line below a layer: a curve, times at which it shows, a ready movement, or more about how it stands.</summary>
    void ReadProperty(CompositionDraft draft, string word, CompositionLine line)
    {
        // A colon in the next word makes it a curve: "scale 50" is how the layer stands, "scale
        // 0:50 8:100" how it moves.
        if (line.Ahead.Contains(':'))
        {
            var property = word switch
            {
                "move" => CompositionCurves.Position,
                "scale" => CompositionCurves.Scale,
                "turn" => CompositionCurves.Rotation,
                "opacity" => CompositionCurves.Opacity,
                "size" => CompositionCurves.Size,
                _ => throw line.Error($"\"{word}\" has no curve"),
            };
            ReadKeys(draft.Track(property), draft.Offset, line);
        }
        else if (word == "show") ReadShow(draft, line);
        else if (!CompositionPresets.Add(draft, word, line, draft.Offset) && !ReadStanding(draft, word, line)) throw line.Error($"a layer knows no \"{word}\"");
    }

    /// <summary>"0:0 8:120 out +4:100 loop".</summary>
    static void ReadKeys(CompositionTrack track, int offset, CompositionLine line)
    {
        while (line.HasMore)
        {
            // Ends the curve; words after it stay in the line for the caller.
            if (line.Take("loop"))
            {
                track.Repeats = true;
                return;
            }
            var word = line.Word();
            var colon = word.IndexOf(':');
            if (colon <= 0) throw line.Error($"\"{word}\" is neither frame:value nor a way to get there");
            // With "+" the frame counts from the key before; otherwise, and for a first key, from
            // the offset. At offset 10, "0:0 8:120 +4:100" gives 10, 18 and 22.
            var frame = line.Frame(word[..colon].TrimStart('+')) + (word[0] == '+' && track.Keys.Count > 0 ? track.Last : offset);
            var value = line.Pair(word[(colon + 1)..], "a value");
            // The same frame twice is allowed and makes a jump.
            if (track.Keys.Count > 0 && frame < track.Last) throw line.Error($"the key {word} comes too late");
            if (line.Take("hold"))
            {
                // Keeps the old value up to this frame: "0:0 10:50 hold" gives 0 at 0, 0 at 10 and
                // 50 at 10.
                if (track.Keys.Count > 0) track.Add(frame, track.Keys[^1].Value);
                track.Add(frame, value);
            }
            else if (track.Keys.Count > 0 && CompositionEase.Find(line.Ahead) is { } ease)
            {
                // Find only looked ahead, so the word still has to be taken. After a first key no
                // ease is looked for, and such a word then fails the colon test in the next round.
                line.Word();
                track.Bend(frame, value, ease);
            }
            else track.Add(frame, value);
        }
    }

    /// <summary>"show 12+48 90": from frame 12 for 48 frames, and again from frame 90 on.</summary>
    static void ReadShow(CompositionDraft draft, CompositionLine line)
    {
        while (line.HasMore)
        {
            // Without a length this gives 0 and no end is added, so the layer stays on.
            var (start, shown) = line.Section(0);
            start += draft.Offset;
            // An odd count means that the last stretch has no end, so nothing can follow it. A
            // stretch may begin on the frame where the one before ended.
            if (draft.Switches.Count > 0 && (draft.Switches.Count % 2 != 0 || start < draft.Switches[^1])) throw line.Error("the times overlap");
            draft.Switches.Add(start);
            if (shown > 0) draft.Switches.Add(start + shown);
        }
    }

    static Vector2 Anchor(CompositionLine line) => line.Word("an edge") switch
    {
        "top" => new Vector2(0.5f, 0),
        "bottom" => new Vector2(0.5f, 1),
        "left" => new Vector2(0, 0.5f),
        "right" => new Vector2(1, 0.5f),
        var text => line.Pair(text, "the anchor"),
    };

    /// <summary>A name without folder lies beside the composition.</summary>
    string PathOf(string name) => name.Contains('/') || folder.Length == 0 ? name : folder + "/" + name;

    /// <summary>
    /// Does not reserve the name; the caller has to add it. A second star becomes star2, a third
    /// star3.
    /// </summary>
    string NameFor(string wanted)
    {
        if (!names.Contains(wanted)) return wanted;
        var number = 2;
        while (names.Contains(wanted + number)) number++;
        return wanted + number;
    }
}
