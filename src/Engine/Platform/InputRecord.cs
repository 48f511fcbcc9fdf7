using System.Numerics;

namespace Engine;

/// <summary>One thing that the player or a test did, as the platform reports it.</summary>
public readonly record struct InputRecord(InputKind Kind)
{
    /// <summary>0 is the left mouse button and the first finger; 1 and 2 right and middle button; others further fingers.</summary>
    public int Pointer { get; init; }

    /// <summary>Screen pixels, origin at the bottom left. Also set for the wheel.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Notches; y is positive away from the player.</summary>
    public Vector2 Wheel { get; init; }

    public Key Key { get; init; }

    public KeyModifiers Modifiers { get; init; }

    /// <summary>The key is held and repeats.</summary>
    public bool Repeated { get; init; }

    /// <summary>For text and composition.</summary>
    public string? Text { get; init; }

    /// <summary>Marked part of a composition, in UTF-16 units.</summary>
    public int SelectionStart { get; init; }

    public int SelectionLength { get; init; }
}
