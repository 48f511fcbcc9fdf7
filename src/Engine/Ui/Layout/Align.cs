namespace Engine;

/// <summary>Nine places in a rectangle.</summary>
public enum Align
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

public static class AlignExtensions
{
    /// <summary>0 left, 0.5 centre, 1 right.</summary>
    public static float Across(this Align align) => (int)align % 3 / 2f;

    /// <summary>0 bottom, 0.5 middle, 1 top.</summary>
    public static float Up(this Align align) => 1 - (int)align / 3 / 2f;
}
