using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How a list of gear is sorted and filtered. A new one begins with the order chosen last in any of these lists.</summary>
public sealed class EquipItemFilterAndSortData : FilterAndSortData
{
    static readonly string[] rarities = ["1", "2", "3", "4", "5"];
    static readonly Character.AvatarType[] sizes = [Character.AvatarType.Girl, Character.AvatarType.Medium, Character.AvatarType.Large];

    static readonly BattleItem.CategoryType[] categories =
        [BattleItem.CategoryType.Tops, BattleItem.CategoryType.Bottoms, BattleItem.CategoryType.Accessory, BattleItem.CategoryType.Glove, BattleItem.CategoryType.Shoes];

    readonly SceneType _sceneType;

    public EquipItemFilterAndSortData(SceneType sceneType)
    {
        _sceneType = sceneType;
        var (type, order) = (Const.BattleItemSortType.Rarity, Models.Data.Sort.OrderType.Desc);
        sortType = type.HasCache() ? type.GetCachedValue() : type;
        sortOrder = order.HasBattleItemCache() ? order.GetBattleItemCachedValue() : order;
        if (sceneType == SceneType.EquipItemList) SetFilter(new Filter(FilterType.Category, [.. categories.Select(static category => category.GetLabel())]));
        SetFilter(new Filter(FilterType.Rarity, rarities));
        SetFilter(new Filter(FilterType.AvatarType, [.. sizes.Select(static size => size.GetLabel())]));
        if (sceneType == SceneType.EquipItemList) SetFilter(new Filter(FilterType.Special, "ギア効果：あり", "ギア効果：なし"));
        if (sceneType == SceneType.EquipChangeList) SetFilter(new Filter(FilterType.Special, "特殊効果：あり", "特殊効果：なし"));
        sortTypes = sceneType == SceneType.VisualEquipList
            ? [Const.BattleItemSortType.UpdateAt, Const.BattleItemSortType.Rarity, Const.BattleItemSortType.AvatarType]
            : Enum.GetValues<Const.BattleItemSortType>();
    }

    /// <summary>The list that is sorted.</summary>
    public enum SceneType
    {
        EquipItemList = 0,
        EquipChangeList = 1,

        /// <summary>Kinds of gear and not pieces.</summary>
        VisualEquipList = 2,
    }

    public enum FilterType
    {
        Category = 0,
        Rarity = 1,
        AvatarType = 2,
        Special = 3,
    }

    /// <summary>What the list can be sorted by, in the order of the buttons.</summary>
    public IReadOnlyList<Const.BattleItemSortType> sortTypes { get; }

    public EquipItemFilterAndSortData Clone()
    {
        var copy = new EquipItemFilterAndSortData(_sceneType) { sortType = sortType, sortOrder = sortOrder, isLastChangedSort = isLastChangedSort };
        foreach (var (name, filter) in copy.filters)
        {
            var source = filters[name];
            filter.allCheck = source.allCheck;
            for (var i = 0; i < filter.cells.Count; i++) filter.cells[i].value = source.cells[i].value;
        }
        return copy;
    }

    /// <summary>The filtered list, sorted.</summary>
    public List<T> Apply<T>(IEnumerable<T> list) where T : BattleItemListItemParam
    {
        var found = Filter(list);
        Sort(found);
        return found;
    }

    public List<T> Filter<T>(IEnumerable<T> list) where T : BattleItemListItemParam => [.. list.Where(Passes)];

    public void Sort<T>(List<T> list) where T : BattleItemListItemParam => list.Sort(Compare);

    /// <summary>Up or down, as it is set.</summary>
    public int CompareValue(long a, long b) => sortOrder == Models.Data.Sort.OrderType.Desc ? b.CompareTo(a) : a.CompareTo(b);

    /// <summary>None first; then from small to large.</summary>
    static int SizeRank(Character.AvatarType size) => Array.IndexOf(sizes, size) + 1;

    int Compare(BattleItemListItemParam a, BattleItemListItemParam b)
    {
        var order = CompareValue(ValueOf(a), ValueOf(b));
        return order != 0 ? order : CompareValue(a.battleItem!.id, b.battleItem!.id);
    }

    /// <summary>Kinds have no values of pieces, so they are all alike there.</summary>
    long ValueOf(BattleItemListItemParam row) => (Const.BattleItemSortType)sortType switch
    {
        Const.BattleItemSortType.Rarity => row.battleItem!.rarity,
        Const.BattleItemSortType.AvatarType => SizeRank(row.battleItem!.avatarType),
        Const.BattleItemSortType.Category => (long)row.battleItem!.categoryType,
        Const.BattleItemSortType.UpdateAt => row.userBattleItem?.updatedAt.Ticks ?? 0,
        Const.BattleItemSortType.Level => row.userBattleItem?.level ?? 0,
        Const.BattleItemSortType.Cost => row.userBattleItem?.equipCost ?? 0,
        Const.BattleItemSortType.Power => row.userBattleItem?.power ?? 0,
        Const.BattleItemSortType.Technique => row.userBattleItem?.technique ?? 0,
        Const.BattleItemSortType.Defence => row.userBattleItem?.defense ?? 0,
        _ => 0,
    };

    bool Passes(BattleItemListItemParam row)
    {
        var (owned, gear) = (row.userBattleItem, row.battleItem!);
        var hasEffect = owned != null ? owned.passiveEffectLevelMasterId1 != null : gear.passiveEffectSlotNum > 0;
        return IsOn(FilterType.Category, gear.categoryType.GetFilterIndex(), otherwise: false)
            && IsOn(FilterType.Rarity, gear.rarity - 1, otherwise: false)
            // What fits everybody is no piece of a size; among what a character can wear it always stays.
            && IsOn(FilterType.AvatarType, gear.avatarType.GetFilterIndex(), otherwise: row is not EquipItemListItemParam)
            && IsOn(FilterType.Special, hasEffect ? 0 : 1, otherwise: false);
    }

    bool IsOn(FilterType type, int cell, bool otherwise) =>
        !filters.TryGetValue(type.ToString(), out var filter) || !filter.cells.Exists(static cell => cell.value) || (filter.cells.ElementAtOrDefault(cell)?.value ?? otherwise);
}
