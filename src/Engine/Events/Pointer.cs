using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// One finger, or the mouse while its button is held. The same record lives as long as the pointer, and may be kept,
/// copied, made by code and handed to other handlers. Positions are screen pixels from the bottom left.
/// </summary>
public sealed class Pointer
{
    /// <summary>0 is the first finger and the mouse.</summary>
    public int Id { get; set; }

    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>The way since the last event; at the release that of the last movement, unless the pointer has rested since.</summary>
    public Vector2 Movement { get; set; }

    /// <summary>The camera that showed what was pressed; null for what lies above all cameras.</summary>
    public Camera? PressCamera { get; set; }

    /// <summary>The object that holds the press and gets its end.</summary>
    public SceneObject? Pressed { get; set; }

    public SceneObject? Dragged { get; set; }

    public bool Dragging { get; set; }

    /// <summary>Set by whoever takes a click and does nothing with it: then whoever clicks again means it.</summary>
    public bool IsInVain { get; set; }

    /// <summary>Everything under the pointer, the topmost first.</summary>
    public List<PointerHit> Hits { get; } = [];

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Top => Hits.Count > 0 ? Hits[0].Object.OrNull() : null;

    /// <summary>Whether the topmost object is the given one or lies below it in the tree.</summary>
    public bool IsOver(SceneObject place) => Top is { } top && top.IsWithin(place);

    public Pointer Copy()
    {
        var copy = new Pointer
        {
            Id = Id, Position = Position, PressPosition = PressPosition, Movement = Movement,
            PressCamera = PressCamera, Pressed = Pressed, Dragged = Dragged, Dragging = Dragging,
        };
        copy.Hits.AddRange(Hits);
        return copy;
    }
}
