/*
 * Builds engine colours from packed hex values and blends them, either per component on Color or
 * directly on the packed number.
 */
using Engine;

namespace Halvo.Util;

/// <summary>Colours written as 0xAARRGGBB or 0xRRGGBB.</summary>
public static class ColorUtil
{
    const uint EvenChannels = 0x00FF00FF;

    public static Color Make(uint hexColor) => new Color32((byte)(hexColor >> 16), (byte)(hexColor >> 8), (byte)hexColor, (byte)(hexColor >> 24));

    /// <summary>
    /// Make reads 0xRRGGBB with alpha 0, which is fully transparent; this forces alpha to 255.
    /// </summary>
    public static Color MakeA1(uint hexColor) => Make(hexColor | 0xFF000000);

    public static Color MakeA1(int hexColor) => MakeA1((uint)hexColor);

    /// <summary>Also beyond 0 and 1.</summary>
    public static Color Lerp(Color c0, Color c1, float t) => c0 + (c1 - c0) * t;

    /// <summary>Two channels at a time.</summary>
    public static uint Lerp(uint c0, uint c1, float t)
    {
        // In 256ths: 0.5 gives 128, so a channel going from 0 to 255 lands on 127.
        var weight = (uint)(t * 256);
        var even = c0 & EvenChannels;
        var odd = (c0 >> 8) & EvenChannels;
        return ((even + ((((c1 & EvenChannels) - even) * weight) >> 8)) & EvenChannels)
            | (((odd << 8) + ((((c1 >> 8) & EvenChannels) - odd) * weight)) & ~EvenChannels);
    }
}
