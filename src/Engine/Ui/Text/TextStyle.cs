using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>A named look of texts. The game sets its styles once; layouts name them.</summary>
public sealed record TextStyle(string Name)
{
    static readonly Dictionary<string, TextStyle> known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The main one if null.</summary>
    public Font? Font { get; init; }

    public float Size { get; init; } = 22;

    public Color Color { get; init; } = Color.White;

    /// <summary>A factor on the distance of lines.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Full width of the line drawn under the letters, so half of it shows; 0 = none.</summary>
    public float Outline { get; init; }

    /// <summary>The same as a part of the size, added to <see cref="Outline"/>.</summary>
    public float OutlinePart { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    public static void Set(TextStyle style) => known[style.Name] = style;

    public static TextStyle? Find(string name) => known.GetValueOrDefault(name);
}
