namespace Engine;

enum CellKind : byte
{
    /// <summary>Takes no room and shows nothing: parts of tags, second halves of pairs.</summary>
    None,
    Glyph,
    Blank,
    LineEnd,
}

/// <summary>One UTF-16 unit of a text with its place in the line.</summary>
struct TextCell
{
    public FontFace? Face;
    public ushort Glyph;
    public CellKind Kind;
    public bool Thick;
    public bool Slanted;
    public bool HasColor;
    public Color32 Color;
    public float Size;
    public float Advance;

    /// <summary>From the start of the line.</summary>
    public float X;
}

/// <summary>One line: the units from <see cref="Start"/> up to <see cref="End"/>.</summary>
struct TextLine
{
    public int Start;
    public int End;
    public float Width;
    public float Height;

    /// <summary>Below the top of the text.</summary>
    public float Top;

    public float Baseline;
}
