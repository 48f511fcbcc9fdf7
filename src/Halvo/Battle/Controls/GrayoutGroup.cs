using Engine;

namespace Halvo;

/// <summary>Darkens all that is drawn below an object, without touching the colours it has of its own.</summary>
public sealed class GrayoutGroup(SceneObject root)
{
    const float Gray = 0.4f;

    readonly Graphic[] _graphics = [.. root.GetAllBelow<Graphic>(inactive: true)];

    public void Set(bool isGray)
    {
        var light = isGray ? Gray : 1;
        foreach (var graphic in _graphics)
            if (!graphic.IsGone()) graphic.RendererColor = new Color(light, light, light, graphic.RendererColor.A);
    }
}
