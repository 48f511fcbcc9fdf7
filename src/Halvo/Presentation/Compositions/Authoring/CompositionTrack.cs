using System;
using System.Collections.Generic;
using System.Numerics;

namespace Halvo;

/// <summary>Values over frames while a composition is being read: straight lines between keys; two keys at one frame are a jump.</summary>
sealed class CompositionTrack
{
    public readonly record struct Key(int Frame, Vector2 Value);

    public List<Key> Keys { get; } = [];

    /// <summary>Starts over when its last key is reached, until the composition ends.</summary>
    public bool Repeats { get; set; }

    public int First => Keys[0].Frame;

    public int Last => Keys[^1].Frame;

    public void Add(int frame, Vector2 value) => Keys.Add(new Key(frame, value));

    public void Add(int frame, float value) => Add(frame, new Vector2(value));

    /// <summary>Moves to a value with a bend: the way is cut into short straight pieces.</summary>
    public void Bend(int frame, Vector2 value, Func<float, float> ease)
    {
        var (start, from) = Keys[^1];
        var length = frame - start;
        var step = Math.Max(1, length / 24);
        for (var i = step; i < length; i += step) Add(start + i, from + (value - from) * ease(i / (float)length));
        Add(frame, value);
    }

    public void Repeat(int end)
    {
        var (count, period) = (Keys.Count, Last - First);
        if (!Repeats || period <= 0) return;
        for (var shift = period; First + shift < end; shift += period)
            for (var i = 0; i < count; i++)
                if (i > 0 || Keys[0].Value != Keys[count - 1].Value) Add(Keys[i].Frame + shift, Keys[i].Value);
    }

    /// <summary>The value at a frame, or just before it.</summary>
    public Vector2 At(int frame, bool before)
    {
        var (i, end) = (0, Keys.Count);
        while (i < end)
        {
            var middle = (i + end) / 2;
            if (Keys[middle].Frame < frame || !before && Keys[middle].Frame == frame) i = middle + 1;
            else end = middle;
        }
        if (i == 0) return Keys[0].Value;
        if (i == Keys.Count) return Keys[^1].Value;
        var (a, b) = (Keys[i - 1], Keys[i]);
        return Vector2.Lerp(a.Value, b.Value, (frame - a.Frame) / (float)(b.Frame - a.Frame));
    }

    /// <summary>All tracks of one property together, without keys that lie on a straight line. Factors are percent.</summary>
    public static CompositionTrack Combine(IReadOnlyList<CompositionTrack> tracks, Vector2 start, bool isFactor)
    {
        var frames = new SortedSet<int>();
        foreach (var track in tracks)
            foreach (var key in track.Keys) frames.Add(key.Frame);
        if (isFactor && tracks.Count > 1) AddBetween(tracks, frames);
        var all = new CompositionTrack();
        foreach (var frame in frames)
        {
            var (before, at) = (start, start);
            foreach (var track in tracks)
            {
                var (left, right) = (track.At(frame, before: true), track.At(frame, before: false));
                (before, at) = isFactor ? (before * left / 100, at * right / 100) : (before + left, at + right);
            }
            if (Vector2.DistanceSquared(before, at) > 1e-6f) all.Put(frame, before);
            all.Put(frame, at);
        }
        return all;
    }

    /// <summary>Products of two movements are no straight lines.</summary>
    static void AddBetween(IReadOnlyList<CompositionTrack> tracks, SortedSet<int> frames)
    {
        var (first, last) = (int.MaxValue, int.MinValue);
        foreach (var track in tracks)
        {
            var others = 0;
            foreach (var other in tracks)
                if (other != track && other.First < track.Last && track.First < other.Last) others++;
            if (others == 0) continue;
            first = Math.Min(first, track.First);
            last = Math.Max(last, track.Last);
        }
        for (var frame = first; frame < last; frame++) frames.Add(frame);
    }

    void Put(int frame, Vector2 value)
    {
        if (Keys.Count >= 2 && Keys[^2] is var a && Keys[^1] is var b && a.Frame < b.Frame && b.Frame < frame
            && Vector2.DistanceSquared(Vector2.Lerp(a.Value, value, (b.Frame - a.Frame) / (float)(frame - a.Frame)), b.Value) < 1e-4f) Keys.RemoveAt(Keys.Count - 1);
        Add(frame, value);
    }
}
