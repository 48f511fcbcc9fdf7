/*
 * Carries a part to CollectionItemPopupScene, with the callbacks that the popup calls once the
 * server has accepted or cancelled a wish.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A part, and who hears of a wish for it.</summary>
public sealed class CollectionItemPopupSceneParam(CollectionItemDataWithAmount item, Action<UserCollectionWishMinimumData> addWish, Action<UserCollectionWishMinimumData> removeWish)
    : UsualItemDetailPopupSceneParam(item.productDataWithAmount, null)
{
    public CollectionItemDataWithAmount collectionItemData { get; } = item;

    public Action<UserCollectionWishMinimumData> addWish { get; } = addWish;

    public Action<UserCollectionWishMinimumData> removeWish { get; } = removeWish;
}
