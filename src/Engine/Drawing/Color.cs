/*
 * Does colour arithmetic in floats, channel by channel and without clamping, so results may leave
 * 0 to 1 until they are turned into a Color32. Text goes through TryParse, which builds bytes from
 * hex digits or looks up a name; Parse wraps it and throws where it returns false. ToString goes
 * through Color32 too, so it shows the clamped and rounded value.
 */
using System;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A colour in floats from 0 to 1, straight alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color operator *(Color a, float by) => new(a.R * by, a.G * by, a.B * by, a.A * by);

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public static Color operator -(Color a, Color b) => new(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A);

    public static implicit operator Color32(Color c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);

    public static implicit operator Color(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);

    /// <summary>"#" with 3, 4, 6 or 8 digits, or the name of an HTML colour.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // Text that fails leaves white behind, so a caller that ignores the answer still has a
        // colour.
        color = White;
        text = text.Trim();
        if (text.Length == 0) return false;
        if (text[0] != '#') return TryParseName(text, out color);
        text = text[1..];
        if (text.Length is not (3 or 4 or 6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        if (text.Length < 6)
        {
            if (text.Length == 3) bits = bits << 4 | 0xf;
            // Multiplying by 17 = 0x11 doubles a digit: "f80" has become 0xf80f by now, and its 8
            // turns into 136 = 0x88.
            color = new Color32((byte)((bits >> 12) * 17), (byte)((bits >> 8 & 15) * 17), (byte)((bits >> 4 & 15) * 17), (byte)((bits & 15) * 17));
            return true;
        }
        if (text.Length == 6) bits = bits << 8 | 0xff;
        color = new Color32((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    static bool TryParseName(ReadOnlySpan<char> text, out Color color)
    {
        // FromName does not throw for an unknown name, so IsKnownColor has to tell. System colours
        // such as "Window" are refused, as they depend on the machine.
        var known = System.Drawing.Color.FromName(text.ToString());
        color = known.IsKnownColor && !known.IsSystemColor ? new Color32(known.R, known.G, known.B, known.A) : White;
        return known.IsKnownColor && !known.IsSystemColor;
    }

    /// <summary>
    /// The cast cuts off the fraction, so 0.5 is added to round: 0.5 gives 127.5 + 0.5 = 128, and 1
    /// stays 255.
    /// </summary>
    static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    public override string ToString() => ((Color32)this).ToString();
}
