namespace Engine;

/// <summary>The edges of a picture that keep their size when it is stretched, in pixels.</summary>
public readonly record struct PictureBorder(int Left, int Top, int Right, int Bottom)
{
    public bool IsEmpty => this == default;
}
