using System.Numerics;

namespace Engine;

/// <summary>Cuts off what lies below it at the edges of its rectangle. Masks nest.</summary>
[PageElement]
public class RectMask : MaskComponent
{
    /// <summary>Width of the fading edges, inside the rectangle.</summary>
    [Layout]
    public Vector2 Softness { get; set; }

    private protected override void Describe() => Mask.Softness = Softness;
}
