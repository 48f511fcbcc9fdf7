using Halvo.Models.Data;

namespace Halvo;

/// <summary>A treasure, or one of its parts, with what the player has of it.</summary>
public sealed class CollectionItemDataWithAmount : ItemDataWithAmount
{
    public CollectionItemDataWithAmount(ItemData? itemData, CollectionPartsData? parts) : base(itemData, 0)
    {
        this.parts = parts;
        UpdateAmount();
    }

    /// <summary>Null for the treasure itself.</summary>
    public CollectionPartsData? parts { get; }

    /// <summary>The player has had one at some time.</summary>
    public bool isGained { get; private set; }

    public int collectionPartsId => parts?.id ?? 0;

    public void UpdateAmount()
    {
        if (itemData == null || UserItemData.GetByItemId(itemData.id) is not { } held) return;
        (amount, isGained) = (held.havingAmount, true);
    }
}
