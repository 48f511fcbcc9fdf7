namespace Engine;

/// <summary>Where a drawn glyph lies: its page there, and its box about the pen in pixels, y upwards.</summary>
readonly record struct GlyphCell(int Page, Area Uv, int Left, int Bottom, int Width, int Height)
{
    public bool IsEmpty => Width == 0;
}
