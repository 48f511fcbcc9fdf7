using Engine;

namespace Halvo;

/// <summary>Stands in for the whole page.</summary>
public sealed class StoryAdvBackgroundManager : StoryAdvPictureLayer
{
    public Tween Shake() => picture.Rect.Shake(0.5, 40, 20, 90, false);

    public void SetMaterial(Material? material) => picture.Material = material;
}
