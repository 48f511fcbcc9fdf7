using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Moves a texture over what shows it and fades it, once after every switching on.</summary>
public sealed class MaterialOffsetMove : Component
{
    const string Tint = "_TintColor";

    [Layout] Material? material;
    [Layout] Vector2 startOffset = default, endOffset = default;
    [Layout] Curve offsetCurve = null!, alphaCurve = null!;
    [Layout] Color color = Color.White;

    /// <summary>The length of a run.</summary>
    [Layout] float elapsedTime = 1;

    float _time;

    protected override void OnEnable()
    {
        material ??= Get<WorldRenderer>()!.Material;
        material.SetColor(Tint, color);
        material.TextureOffset = startOffset;
        _time = 0;
    }

    protected override void OnUpdate()
    {
        var part = _time / elapsedTime;
        material!.SetColor(Tint, color with { A = color.A * alphaCurve.At(part) });
        material.TextureOffset = startOffset + (endOffset - startOffset) * offsetCurve.At(part);
        _time += Time.Delta;
    }
}
