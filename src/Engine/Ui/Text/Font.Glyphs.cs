using System.Collections.Generic;

namespace Engine;

public sealed partial class Font
{
    /// <summary>The size at which <see cref="Glyph"/> draws: sharpest there.</summary>
    public const float NativeSize = 24;

    const int TextureSize = 1024;

    readonly Dictionary<char, GlyphInfo> ownGlyphs = [];
    GlyphPage? ownPage;

    /// <summary>Holds every glyph that <see cref="Glyph"/> was asked for. They never move.</summary>
    public Texture Texture => OwnPage.Texture;

    GlyphPage OwnPage => ownPage ??= new GlyphPage(TextureSize);

    /// <summary>A letter at a size; null when no font has it or the texture is full.</summary>
    public GlyphInfo? Glyph(char character, float size = NativeSize)
    {
        if (!ownGlyphs.TryGetValue(character, out var own))
        {
            var (face, glyph) = Find(character);
            if (glyph == 0) return null;
            var look = new GlyphLook(face, glyph, NativeSize, 1, 0, 0, false, false);
            if (!GlyphAtlas.Place(look, OwnPage, 0, out var cell)) return null;
            own = new GlyphInfo(face.Measure(glyph).Advance * NativeSize, new Area(cell.Left, cell.Bottom, cell.Width, cell.Height), cell.Uv);
            ownGlyphs[character] = own;
        }
        var scale = size / NativeSize;
        return new GlyphInfo(own.Advance * scale, new Area(own.Box.X * scale, own.Box.Y * scale, own.Box.Width * scale, own.Box.Height * scale), own.Uv);
    }
}
