/*
 * Looks up, in the font's GPOS table, how far a pair of glyphs moves together or apart. The
 * constructor walks the feature and lookup lists once and keeps the offsets of the pair tables;
 * Between asks these in order until one answers. Offsets are followed as the font gives them, so a
 * read beyond the end throws, and the constructor and Between turn that into no kerning.
 */
using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Reads from a font by how much pairs of Latin letters move together. Damaged tables give 0.</summary>
sealed class Kerning
{
    const uint TableTag = 'G' << 24 | 'P' << 16 | 'O' << 8 | 'S';
    const uint FeatureTag = 'k' << 24 | 'e' << 16 | 'r' << 8 | 'n';
    const int PairLookup = 2;
    const int ExtensionLookup = 9;
    /// <summary>
    /// Marks a stored horizontal advance in a value format; the two lower bits stand for
    /// placements, which lie before it.
    /// </summary>
    const int AdvanceBit = 4;

    readonly byte[] table;
    readonly List<int> pairTables = [];
    readonly float unit;

    public Kerning(SKTypeface typeface)
    {
        unit = 1f / typeface.UnitsPerEm;
        table = typeface.TryGetTableData(TableTag, out var data) ? data : [];
        try
        {
            if (table.Length > 0) FindPairTables();
        }
        catch (ArgumentOutOfRangeException)
        {
            // Drops the tables found before the damage too, so that no half-read list is used.
            pairTables.Clear();
        }
    }

    /// <summary>To be added to the advance of the left glyph, in parts of the font size.</summary>
    public float Between(ushort left, ushort right)
    {
        try
        {
            // A stored 0 ends the search as well; only null passes on to the next table.
            foreach (var at in pairTables)
                if (Read(at, left, right) is { } value) return value * unit;
        }
        catch (ArgumentOutOfRangeException)
        {
            // One bad read turns kerning off for this font from then on.
            pairTables.Clear();
        }
        return 0;
    }

    int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(at));

    int Long(int at) => BinaryPrimitives.ReadInt32BigEndian(table.AsSpan(at));

    void FindPairTables()
    {
        var features = Word(6);
        var lookups = Word(8);
        // Several features may name the same lookup: it is kept once, and lookups are asked in the
        // order of their numbers.
        var wanted = new SortedSet<int>();
        for (var i = 0; i < Word(features); i++)
        {
            if ((uint)Long(features + 2 + i * 6) != FeatureTag) continue;
            var feature = features + Word(features + 6 + i * 6);
            for (var k = 0; k < Word(feature + 2); k++) wanted.Add(Word(feature + 4 + k * 2));
        }
        foreach (var number in wanted)
        {
            var lookup = lookups + Word(lookups + 2 + number * 2);
            var kind = Word(lookup);
            for (var i = 0; i < Word(lookup + 4); i++)
            {
                var at = lookup + Word(lookup + 6 + i * 2);
                // An extension only points to the real table, by a 32-bit offset counted from the
                // extension itself.
                if (kind == PairLookup) pairTables.Add(at);
                else if (kind == ExtensionLookup && Word(at + 2) == PairLookup) pairTables.Add(at + Long(at + 4));
            }
        }
    }

    /// <summary>Null when this table does not speak of the pair.</summary>
    int? Read(int at, ushort left, ushort right)
    {
        var covered = FindCovered(at + Word(at + 2), left);
        if (covered < 0) return null;
        var (first, second) = (Word(at + 4), Word(at + 6));
        // With first = 5 and second = 0 a record takes 4 bytes, and the advance begins at byte 2,
        // behind one placement.
        var valueSize = 2 * (BitOperations.PopCount((uint)first) + BitOperations.PopCount((uint)second));
        var advance = 2 * BitOperations.PopCount((uint)first & (AdvanceBit - 1));
        if (Word(at) == 1)
        {
            var pairs = at + Word(at + 10 + covered * 2);
            var (low, high) = (0, Word(pairs) - 1);
            while (low <= high)
            {
                var middle = (low + high) / 2;
                var entry = pairs + 2 + middle * (2 + valueSize);
                var glyph = Word(entry);
                // Signed: 0xFFCE is -50 and draws the letters closer.
                if (glyph == right) return (first & AdvanceBit) == 0 ? 0 : (short)Word(entry + 2 + advance);
                if (glyph < right) low = middle + 1;
                else high = middle - 1;
            }
            return null;
        }
        // Classes take in every right glyph, so this form never returns null once the left one is
        // covered.
        var leftClass = FindClass(at + Word(at + 8), left);
        var rightClass = FindClass(at + Word(at + 10), right);
        var value = at + 16 + (leftClass * Word(at + 14) + rightClass) * valueSize;
        return (first & AdvanceBit) == 0 ? 0 : (short)Word(value + advance);
    }

    /// <summary>
    /// Index of the glyph in the coverage, or -1. In a range from 10 to 20 whose first index is 5,
    /// glyph 12 gives 7.
    /// </summary>
    int FindCovered(int at, ushort glyph)
    {
        var ranges = Word(at) == 2;
        var size = ranges ? 6 : 2;
        var (low, high) = (0, Word(at + 2) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var entry = at + 4 + middle * size;
            if (Word(entry) > glyph) high = middle - 1;
            else if (Word(ranges ? entry + 2 : entry) < glyph) low = middle + 1;
            else return ranges ? Word(entry + 4) + glyph - Word(entry) : middle;
        }
        return -1;
    }

    /// <summary>
    /// A glyph that is not listed belongs to class 0, which has its own row and column of values.
    /// </summary>
    int FindClass(int at, ushort glyph)
    {
        if (Word(at) == 1)
        {
            var index = glyph - Word(at + 2);
            return index >= 0 && index < Word(at + 4) ? Word(at + 6 + index * 2) : 0;
        }
        var (low, high) = (0, Word(at + 2) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var entry = at + 4 + middle * 6;
            if (Word(entry) > glyph) high = middle - 1;
            else if (Word(entry + 2) < glyph) low = middle + 1;
            else return Word(entry + 4);
        }
        return 0;
    }
}
