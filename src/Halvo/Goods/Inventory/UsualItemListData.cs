/*
 * Carries the content of one inventory row from UsualItemListController to UsualItemListItem. The
 * controller fills one of the four contents; the row picks its section by which is not null but
 * its height by the category, so the two must agree.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A row of the inventory. Its category says which of the contents it has.</summary>
public sealed class UsualItemListData(SceneObject itemPrefab, UsualItemListController.Category category) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public UsualItemListController.Category category { get; } = category;

    public SoulListData? soulData { get; init; }

    public ItemDataWithAmount? otherData { get; init; }

    public ItemDataWithAmount? gachaData { get; init; }

    public CollectionListData? collectionData { get; init; }

    public sealed record SoulListData(Soul.Category category, List<SoulDataWithAmount> soulDatas);

    public sealed record CollectionListData(string collectionName, ItemDataWithAmount compiledItem, List<ItemDataWithAmount> parts);
}
