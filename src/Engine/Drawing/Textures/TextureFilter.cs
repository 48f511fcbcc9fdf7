namespace Engine;

public enum TextureFilter
{
    Smooth,
    Point,
}
