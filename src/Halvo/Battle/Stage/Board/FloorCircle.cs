using Engine;

namespace Halvo;

/// <summary>A ring on the ground that grows and fades whenever it is switched on.</summary>
public sealed class FloorCircle : Component
{
    const string Tint = "_TintColor";

    [Layout] Color color = Color.White;
    [Layout] float startScale = 0, endScale = 1, time = 1;
    [Layout] Material? material;

    protected override void OnEnable()
    {
        var tinted = material ??= Get<WorldRenderer>()!.Material;
        tinted.SetColor(Tint, color);
        Placement.LocalScale = new(startScale);
        tinted.ColorTo(color with { A = 0 }, time, Tint).Ease(Ease.Linear);
        Placement.ScaleTo(endScale, time).Ease(Ease.OutCubic);
    }
}
