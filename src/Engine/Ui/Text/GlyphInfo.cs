namespace Engine;

/// <summary>What code needs that places letters itself: the way to the next one, the box about the base line, and its picture in the font's texture.</summary>
public readonly record struct GlyphInfo(float Advance, Area Box, Area Uv);
