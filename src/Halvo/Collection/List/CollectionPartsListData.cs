using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A treasure of the list; the first record only holds the header.</summary>
public sealed class CollectionPartsListData(SceneObject itemPrefab, CollectionData? collectionData = null, Action<CollectionData>? onClickExchange = null) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public CollectionData? collectionData { get; } = collectionData;

    public Action<CollectionData>? onClickExchange { get; } = onClickExchange;

    public CollectionItemDataWithAmount compiledItem { get; } = new(collectionData?.itemData, null);

    public IReadOnlyList<CollectionItemDataWithAmount> parts { get; } = [.. (collectionData?.GetParts() ?? []).Select(static part => new CollectionItemDataWithAmount(part.itemData, part))];

    /// <summary>Only treasures of an event have one, unless they stay for good.</summary>
    public DateTime? timeLimit { get; } =
        collectionData?.IsCampain(collectionData.startAt) == true && EventCollectionMasterData.FindByCollectionMasterId(collectionData.id) != null ? collectionData.endAt : null;

    /// <summary>One of the rewards can be had.</summary>
    public bool displayExchangeNotice => Incentives.Any(reward => compiledItem.amount >= reward.requiredAmount);

    public bool displayCloseSoonNotice => collectionData?.IsCloseSoon() == true;

    /// <summary>The soul that the rewards are about, unless there are several kinds.</summary>
    public SoulData? soul
    {
        get
        {
            var kinds = Incentives.Where(static reward => reward.productType == Product.Type.Soul).Select(static reward => SoulData.Get(reward.productNumber)).OfType<SoulData>().GroupBy(static soul => soul.category).ToList();
            return kinds.Count == 1 ? kinds[0].MaxBy(static soul => soul.grade) : null;
        }
    }

    /// <summary>For how many treasures the parts are enough.</summary>
    public int assembleCount => parts.Count == 0 ? 0 : parts.Min(static part => part.amount);

    IEnumerable<CollectionIncentiveData> Incentives => MasterData.collectionincentives.Where(reward => reward.collectionId == collectionData?.id);

    public void UpdateAmounts()
    {
        compiledItem.UpdateAmount();
        foreach (var part in parts) part.UpdateAmount();
    }
}
