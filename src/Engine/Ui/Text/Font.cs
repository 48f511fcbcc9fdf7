using System.Collections.Generic;
using System.IO;

namespace Engine;

/// <summary>A font with the ones that help out where it lacks a character.</summary>
public sealed partial class Font : EngineObject
{
    readonly List<Font> fallbacks = [];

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
    public static Font? Read(byte[] file, string name = "") => FontFace.Read(file) is { } face ? new Font(name, face) : null;

    public static Font? Load(string path) => File.Exists(path) ? Read(File.ReadAllBytes(path), Path.GetFileNameWithoutExtension(path)) : null;

    /// <summary>Asked, in the order of adding, for what this font lacks.</summary>
    public void AddFallback(Font font) => fallbacks.Add(font);

    /// <summary>From the top of a line to its base line.</summary>
    public float Ascent(float size) => Face.Ascent * size;

    public float LineHeight(float size) => Face.LineHeight * size;

    public bool Has(int codePoint) => Find(codePoint).Glyph != 0;

    /// <summary>The face that has a character and its number there; number 0 of the own face when none has it.</summary>
    internal (FontFace Face, ushort Glyph) Find(int codePoint)
    {
        if (Face.Glyph(codePoint) is > 0 and var own) return (Face, own);
        foreach (var font in fallbacks)
            if (font.Face.Glyph(codePoint) is > 0 and var other) return (font.Face, other);
        return (Face, 0);
    }

    protected override void Release() => Face.Dispose();
}
