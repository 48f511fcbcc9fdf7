using System.Linq;
using Engine;

namespace Ardun.Rendering;

/// <summary>The little pictures that clear a place in an atlas, or frame it for developers.</summary>
public static class TextureHelper
{
    public const string TransparentTextureName = "DSB_Internal_TextureHelper_Transparent";
    public const string ActiveGuidelineTextureName = "DSB_Internal_TextureHelper_ActiveGuideline";

    static Texture? transparent;
    static Texture? activeGuideline;

    public static Texture Transparent => transparent = transparent.OrNull() ?? Make(TransparentTextureName, 4, default, default);

    /// <summary>An opaque edge of two pixels around a half transparent middle.</summary>
    public static Texture ActiveGuideline => activeGuideline = activeGuideline.OrNull() ?? Make(ActiveGuidelineTextureName, 5, new Color32(255, 0, 255, 255), new Color32(255, 0, 255, 128));

    static Texture Make(string name, int size, Color32 border, Color32 fill)
    {
        var pixels = Enumerable.Repeat(border, size * size).ToArray();
        pixels[size * size / 2] = fill;
        return new Texture(new Pixels(size, size, pixels), name) { Filter = TextureFilter.Point, HideFlags = HideFlags.NotUnloaded };
    }
}
