/*
 * Puts a collection's rewards on the shared exchange shelf: the data class hands price, limit and
 * count so far to ExchangeOffer and keeps the product itself, which the row then shows as a
 * thumbnail beside the texts that its base fills in.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class CollectionExchangeListData(SceneObject itemPrefab, CollectionIncentiveData reward, int exchangedCount)
    : ExchangeOffer(itemPrefab, reward.id, reward.name, reward.requiredAmount, reward.exchangeLimitedCount, exchangedCount)
{
    public ProductDataWithAmount product { get; } = new(reward.productType, reward.productNumber, reward.amount, reward.productParameters);
}

public sealed class CollectionExchangeListItem : ExchangeListItem
{
    [Layout] SceneObject _itemThumbnailRoot = null!;

    ItemThumbnailWithAmount? _itemThumbnail;

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        // A row is refilled on each redraw, so the thumbnail is created once and afterwards only
        // gets new data.
        _itemThumbnail ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size80x80, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, _itemThumbnailRoot);
        _itemThumbnail.SetData(((CollectionExchangeListData)data!).product).SetOnClickDefault();
    }
}
