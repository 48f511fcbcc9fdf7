namespace Engine;

public enum TextureFilter
{
    Smooth,
    Point,

    /// <summary>For pictures that are shown at less than half of their size: without it they glitter. Costs more to draw.</summary>
    Small,
}
