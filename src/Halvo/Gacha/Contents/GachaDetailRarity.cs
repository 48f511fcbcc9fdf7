/*
 * Shows a rarity as a picture of its number; rarity 1 takes numbers[0], rarity 3 numbers[2].
 */
using Engine;

namespace Halvo;

public sealed class GachaDetailRarity : Component, IUiComponent
{
    [Layout] Image number = null!;

    /// <summary>From one star up.</summary>
    [Layout] Sprite[] numbers = [];

    public void Setup(int rarity) => number.ReplaceSprite(numbers[rarity - 1]);
}
