using Halvo.Models.Data;

namespace Halvo;

/// <summary>A soul and how many of it the player has.</summary>
public sealed class SoulDataWithAmount(SoulData soulData, int amount)
{
    public SoulData soulData { get; } = soulData;

    public int amount { get; } = amount;

    public ProductDataWithAmount productDataWithAmount => new(soulData.productData, amount);
}
