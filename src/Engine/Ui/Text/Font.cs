using System.Collections.Generic;
using System.IO;

namespace Engine;

/// <summary>A font with the ones that help out where it lacks a character.</summary>
public sealed class Font : EngineObject
{
    readonly List<Font> fallbacks = [];
    readonly HashSet<int> left = [];

    /// <summary>The size at which <see cref="Glyph"/> draws: sharpest there.</summary>
    public const float NativeSize = 24;

    const int TextureSize = 1024;

    readonly Dictionary<char, GlyphInfo> ownGlyphs = [];
    GlyphPage? ownPage;

    Font(string name, FontFace face)
    {
        Name = name;
        Face = face;
        HideFlags = HideFlags.NotUnloaded;
    }

    /// <summary>The font of texts that name none.</summary>
    public static Font? Main { get; set; }

    /// <summary>The font for "&lt;b&gt;"; without it, letters are thickened.</summary>
    public Font? Bold { get; set; }

    public IReadOnlyList<Font> Fallbacks => fallbacks;

    internal FontFace Face { get; }

    /// <summary>Makes a font of a TrueType or OpenType file; null when it is none.</summary>
    public static Font? Read(byte[] file, string name = "") => Of(FontFace.Read(file), name);

    internal static Font? Of(FontFace? face, string name) => face == null ? null : new Font(name, face);

    public static Font? Load(string path) => File.Exists(path) ? Read(File.ReadAllBytes(path), Path.GetFileNameWithoutExtension(path)) : null;

    /// <summary>Asked, in the order of adding, for what this font lacks.</summary>
    public void AddFallback(Font font) => fallbacks.Add(font);

    /// <summary>Fallbacks draw these characters although the font has them.</summary>
    public void Leave(string characters)
    {
        foreach (var character in characters.EnumerateRunes()) left.Add(character.Value);
    }

    /// <summary>From the top of a line to its base line.</summary>
    public float Ascent(float size) => Face.Ascent * size;

    public float LineHeight(float size) => Face.LineHeight * size;

    /// <summary>The face that has a character and its number there; number 0 of the own face when none has it.</summary>
    internal (FontFace Face, ushort Glyph) Find(int codePoint)
    {
        if (!left.Contains(codePoint) && Face.Glyph(codePoint) is > 0 and var own) return (Face, own);
        foreach (var font in fallbacks)
            if (font.Face.Glyph(codePoint) is > 0 and var other) return (font.Face, other);
        return (Face, Face.Glyph(codePoint));
    }

    protected override void Release() => Face.Dispose();

    /// <summary>Holds every glyph that <see cref="Glyph"/> was asked for. They never move.</summary>
    public Texture Texture => OwnPage.Texture;

    GlyphPage OwnPage => ownPage ??= new GlyphPage(TextureSize, isReadable: true);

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
