namespace Engine;

/// <summary>The edge from which a gauge fills.</summary>
public enum FillFrom
{
    None,
    Left,
    Right,
    Bottom,
    Top,
}
