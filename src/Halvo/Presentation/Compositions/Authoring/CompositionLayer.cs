using System.Numerics;
using Engine;

namespace Halvo;

public enum CompositionLayerKind { Picture, Plain, Text, Group, Slot, Composition }

/// <summary>One layer as it stands before its curves move it.</summary>
public sealed class CompositionLayer(string name, CompositionLayerKind kind)
{
    public string Name { get; } = name;

    public CompositionLayerKind Kind { get; } = kind;

    /// <summary>Place of the parent in the list of layers, or -1.</summary>
    public int Parent { get; init; } = -1;

    /// <summary>The picture or composition that it shows, or the text.</summary>
    public string Content { get; set; } = "";

    public string Style { get; set; } = "title";

    public Vector2? Size { get; set; }

    /// <summary>The point that lies at the position and about which it turns and grows: parts of the size, from the upper left.</summary>
    public Vector2 Anchor { get; set; } = new(0.5f);

    public Vector2 Position { get; set; }

    public Vector2 Scale { get; set; } = new(100);

    public float Rotation { get; set; }

    public float Opacity { get; set; } = 100;

    public Color Color { get; set; } = Color.White;

    /// <summary>Adds its light to what lies below.</summary>
    public bool IsLight { get; set; }

    /// <summary>Fades and disappears together with what lies inside it.</summary>
    public bool IsParent { get; set; }

    public CompositionCurves Curves { get; set; }
}
