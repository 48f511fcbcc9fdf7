using Halvo.Models.Data;

namespace Halvo;

/// <summary>An item and how many of it the player has.</summary>
public class ItemDataWithAmount(ItemData? itemData, int amount)
{
    public ItemData? itemData { get; } = itemData;

    public int amount { get; protected set; } = amount;

    public virtual ProductDataWithAmount productDataWithAmount => new(itemData!.productData, amount);

    public virtual string name => itemData!.name;

    public virtual string shortExplanation => itemData!.shortExplanation;
}
