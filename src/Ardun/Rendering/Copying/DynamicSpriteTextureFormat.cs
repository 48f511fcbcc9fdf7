namespace Ardun.Rendering;

/// <summary>What an atlas was meant to take on small devices. Here every one has 32 bits a pixel.</summary>
public enum DynamicSpriteTextureFormat
{
    ARGB32 = 1,
    ARGB4444 = 2,
    RGB24 = 3,
    A8 = 4,
}
