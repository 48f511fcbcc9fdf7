using System;

namespace Engine;

/// <summary>Everything that makes one picture of a glyph differ from another; sizes are rounded to what the eye can tell apart.</summary>
readonly struct GlyphLook : IEquatable<GlyphLook>
{
    public const int SizeSteps = 4;
    public const int SqueezeSteps = 32;
    public const int PhaseSteps = 4;

    readonly ulong key;

    /// <param name="face">Whose glyph.</param>
    /// <param name="glyph">Its number there.</param>
    /// <param name="size">Height of the letters in pixels.</param>
    /// <param name="squeeze">Width by height.</param>
    /// <param name="phase">Quarters of a pixel to the right.</param>
    /// <param name="stroke">Width of the line around the letter in pixels; 0 = none.</param>
    /// <param name="thick">Made bolder.</param>
    /// <param name="slanted">Made italic.</param>
    public GlyphLook(FontFace face, ushort glyph, float size, float squeeze, int phase, float stroke, bool thick, bool slanted)
    {
        Face = face;
        var sizeSteps = (ulong)Math.Clamp(MathF.Round(size * SizeSteps), 1, 2047);
        var squeezeSteps = (ulong)Math.Clamp(MathF.Round(squeeze * SqueezeSteps), 1, 255);
        var strokeSteps = (ulong)Math.Clamp(MathF.Round(stroke * SizeSteps), 0, 1023);
        key = glyph | sizeSteps << 16 | squeezeSteps << 27 | (ulong)phase << 35 | strokeSteps << 37 | (thick ? 1ul << 47 : 0) | (slanted ? 1ul << 48 : 0);
    }

    public FontFace Face { get; }

    public ushort Glyph => (ushort)key;

    public float Size => (key >> 16 & 2047) / (float)SizeSteps;

    public float Squeeze => (key >> 27 & 255) / (float)SqueezeSteps;

    public float Phase => (key >> 35 & 3) / (float)PhaseSteps;

    public float Stroke => (key >> 37 & 1023) / (float)SizeSteps;

    public bool Thick => (key >> 47 & 1) != 0;

    public bool Slanted => (key >> 48 & 1) != 0;

    public bool Equals(GlyphLook other) => key == other.key && Face == other.Face;

    public override bool Equals(object? other) => other is GlyphLook look && Equals(look);

    public override int GetHashCode() => HashCode.Combine(key, Face.Number);
}
