/*
 * Gives typed access to the words of one line, split beforehand. The constructor finds where the
 * options begin; the indexer and Name read only before that point, Option only from it on, and the
 * typed readers build on Option with their own answer to a missing one.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>A line of a skeleton text: plain words first, then options as name=value.</summary>
readonly struct SkeletonLine
{
    readonly string[] words;

    public SkeletonLine(string[] words)
    {
        this.words = words;
        // The first word with "=" ends the plain ones, so "a b x=3 c" has a Count of 2 and "c" is
        // no plain word.
        Count = 0;
        while (Count < words.Length && !words[Count].Contains('=')) Count++;
    }

    /// <summary>How many plain words there are.</summary>
    public int Count { get; }

    public string this[int index] => index < Count ? words[index] : throw new IndexOutOfRangeException();

    public string? Name(int index) => this[index] == "-" ? null : words[index];

    /// <summary>All words from one on.</summary>
    public string From(int index) => index < words.Length ? string.Join(' ', words[index..]) : throw new IndexOutOfRangeException();

    public string? Option(string name)
    {
        // The "=" must follow the name directly, so asking for "x" passes over "xy=3". The first
        // match wins.
        foreach (var word in words.AsSpan(Count))
            if (word.StartsWith(name, StringComparison.Ordinal) && word.Length > name.Length && word[name.Length] == '=') return word[(name.Length + 1)..];
        return null;
    }

    public float Number(string name) => Option(name) is { } text ? LayoutValues.Number(text) : 0;

    /// <summary>Two numbers, or one for both.</summary>
    public Vector2 Pair(string name, float missing) => Option(name) is { } text ? (Vector2)LayoutValues.Read(typeof(Vector2), text) : new Vector2(missing);

    public Color Color() => Option("color") is { } text ? Engine.Color.Parse(text) : Engine.Color.White;

    /// <summary>
    /// Points are parted by ";", and unlike the other options this one must be there.
    /// </summary>
    public Vector2[] Points(string name) =>
        Array.ConvertAll((Option(name) ?? throw new FormatException($"{name}= is missing")).Split(';'), text => (Vector2)LayoutValues.Read(typeof(Vector2), text));
}
