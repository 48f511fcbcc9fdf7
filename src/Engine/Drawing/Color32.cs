using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A colour in four bytes, straight alpha.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color32 White = new(255, 255, 255);
    public static readonly Color32 Black = new(0, 0, 0);
    public static readonly Color32 Clear = new(0, 0, 0, 0);

    public static implicit operator Color(Color32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    public Color32 Premultiplied => A == 255 ? this : new(Scale(R, A), Scale(G, A), Scale(B, A), A);

    /// <summary>Straight again; what was fully transparent is black.</summary>
    public Color32 Straight => A is 255 ? this : A == 0 ? default : new(Unscale(R, A), Unscale(G, A), Unscale(B, A), A);

    static byte Scale(byte value, byte by)
    {
        var product = value * by + 128;
        return (byte)(product + (product >> 8) >> 8);
    }

    static byte Unscale(byte value, byte by) => value >= by ? (byte)255 : (byte)((value * 255 + by / 2) / by);

    public override string ToString() => $"#{R:x2}{G:x2}{B:x2}{A:x2}";
}
