using Engine;

namespace Halvo;

/// <summary>Gives all sprites of a widget one place in the drawing order and one way with masks.</summary>
public sealed class SpriteRendererSupporter : Component
{
    /// <summary>Seen after <see cref="Setup"/>.</summary>
    [Layout] public int orderInLayer { get; set; }

    [Layout] public MaskMode maskInteraction { get; set; }

    public void Setup()
    {
        foreach (var renderer in Object.GetAllBelow<SpriteRenderer>()) (renderer.Order, renderer.MaskMode) = (orderInLayer, maskInteraction);
        foreach (var number in Object.GetAllBelow<SpriteRendererNumber>(inactive: false)) (number.sortingOrder, number.maskInteraction) = (orderInLayer, maskInteraction);
    }
}
