using System.Numerics;

namespace Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Resting,
    Ended,
}

/// <summary>A finger as it is in this frame; the left mouse button counts as number 0.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position);
