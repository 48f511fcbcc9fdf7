namespace Engine;

/// <summary>Advance and box of a glyph about its place on the base line, in parts of the font size, y upwards.</summary>
readonly record struct GlyphMeasure(float Advance, float Left, float Bottom, float Right, float Top);
