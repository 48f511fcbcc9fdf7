using Engine;

namespace Halvo;

/// <summary>The one way in which screens exchange pictures. The material is not used.</summary>
public static class SpriteRelatedExtensions
{
    public static void ReplaceSprite(this Image image, Sprite? replacerSprite, Material? replacerMaterial = null) => image.Sprite = replacerSprite;

    public static void ReplaceSprite(this SpriteRenderer renderer, Sprite? replacerSprite, Material? replacerMaterial = null) => renderer.Sprite = replacerSprite;
}
