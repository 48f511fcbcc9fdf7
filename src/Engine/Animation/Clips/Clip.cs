using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// Values over time for the objects of a tree, and calls at certain times. Written as text, a line for each value:
/// <code>
/// length 0.5
/// loop
/// .          scale        0:1 0.2:1.2~ 0.5:1
/// Panel/Glow Image.color  0:#fff 0.5:#fff0~
/// event 0.3  OnFlash      strong
/// </code>
/// Keys are written as in curves; "." is the object that plays. What cannot be mixed changes at its key.
/// </summary>
public sealed class Clip : EngineObject
{
    readonly ClipTrack[] tracks;

    public Clip(string name, float length, bool loops, ClipTrack[] tracks, ClipEvent[] events)
    {
        (Name, Length, Loops, Events) = (name, length, loops, events);
        this.tracks = tracks;
    }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public bool Loops { get; }

    /// <summary>By time.</summary>
    public IReadOnlyList<ClipEvent> Events { get; }

    /// <summary>Gives the objects the values of a moment, without playing and without events.</summary>
    public void Pose(SceneObject root, float time) => Bind(root).Pose(time);

    /// <summary>Finds what the tracks move.</summary>
    internal BoundClip Bind(SceneObject root) => new(this, tracks, root);

    /// <exception cref="LayoutException">With the line that is wrong.</exception>
    public static Clip Parse(string name, string text, string file)
    {
        var tracks = new List<ClipTrack>();
        var events = new List<ClipEvent>();
        float? length = null;
        var (loops, number) = (false, 0);
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Trim().Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            try
            {
                switch (words[0])
                {
                    case "length": length = LayoutValues.Number(words[1]); break;
                    case "loop": loops = true; break;
                    case "event": events.Add(ReadEvent(words[1], words[2])); break;
                    default: tracks.Add(ClipTrack.Make(words[0], words[1], words[2])); break;
                }
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                throw new LayoutException(file, number, error is FormatException ? error.Message : "something is missing here");
            }
        }
        events.Sort((a, b) => a.Time.CompareTo(b.Time));
        foreach (var track in tracks) length = track.Length > (length ?? 0) ? throw new LayoutException(file, number, $"the keys of {track} lead beyond the length") : length;
        return new Clip(name, length ?? throw new LayoutException(file, 1, "a clip needs a length"), loops, [.. tracks], [.. events]);
    }

    static ClipEvent ReadEvent(string time, string call)
    {
        var words = call.Split(' ', 2, StringSplitOptions.TrimEntries);
        return new ClipEvent(LayoutValues.Number(time), words[0], words.Length > 1 ? words[1] : "");
    }
}
