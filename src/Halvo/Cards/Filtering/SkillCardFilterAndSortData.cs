/*
 * Keeps the sort choice and the three filters of a skill card list and applies them. The
 * constructor sets up the filters, whose cells stand for the values 1, 2, 3 and so on by position.
 * Filter returns a new list of the cards that pass, and Sort then orders such a list in place.
 * Clone gives an independent copy, so a popup can change settings without touching those of the
 * list.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>How a list of skill cards is sorted and filtered. A new one begins with the order chosen last.</summary>
public sealed class SkillCardFilterAndSortData : FilterAndSortData
{
    public SkillCardFilterAndSortData()
    {
        var (type, order) = (Const.CardSortType.Default, Models.Data.Sort.OrderType.Asc);
        // The cached choice wins; the default type and ascending order serve when nothing was
        // cached.
        sortType = type.HasCache() ? type.GetCachedValue() : type;
        sortOrder = order.HasSkillCardCache() ? order.GetSkillCardCachedValue() : order;
        // The place of a label is its meaning, since Passes looks a value up by position and never
        // reads the text. Reordering labels would change what they filter.
        SetFilter(new Filter(FilterType.Rarity, "1", "2", "3", "4", "5"));
        SetFilter(new Filter(FilterType.Ap, "1", "2", "3", "4", "5", "6", "7", "8", "9", "10+"));
        SetFilter(new Filter(FilterType.UsableType, "キャラスキル", "ジョブスキル", "共通スキル"));
    }

    public enum FilterType
    {
        Ap = 0,
        /// <summary>
        /// The constructor makes no filter for this one, so looking it up in filters would throw.
        /// </summary>
        Effect = 1,
        Rarity = 2,
        UsableType = 3,
    }

    public SkillCardFilterAndSortData Clone()
    {
        // The constructor has read the cached sort choice; the initializer replaces it with that
        // of this object.
        var copy = new SkillCardFilterAndSortData { sortType = sortType, sortOrder = sortOrder, isLastChangedSort = isLastChangedSort };
        foreach (var (name, filter) in copy.filters)
        {
            // Carries over just the filters that the constructor creates; one set under another
            // name is left behind.
            if (!filters.TryGetValue(name, out var source)) continue;
            filter.allCheck = source.allCheck;
            // Copies values into the new cells instead of sharing the old ones. The source needs
            // at least as many cells as the copy, or the index fails.
            for (var i = 0; i < filter.cells.Count; i++) (filter.cells[i].label, filter.cells[i].value) = (source.cells[i].label, source.cells[i].value);
        }
        return copy;
    }

    /// <summary>
    /// Keeps the order of the input and leaves the input itself unchanged.
    /// </summary>
    public List<SkillCardListItemParam> Filter(IEnumerable<SkillCardListItemParam> list) => [.. list.Where(Passes)];

    bool Passes(SkillCardListItemParam card)
    {
        var skill = card.skillMasterData!;
        // All that costs more, or nothing, falls under the last cell.
        var costs = filters[nameof(FilterType.Ap)].cells.Count;
        // A card has to pass all three filters, while within one filter any chosen cell is enough.
        // With ten cells, a cost of 3 looks at cell 3, and costs of 12 and 0 both look at cell 10.
        return Passes(FilterType.Ap, skill.consumeAp >= 1 && skill.consumeAp <= costs ? skill.consumeAp : costs)
            && Passes(FilterType.Rarity, skill.rarity)
            && Passes(FilterType.UsableType, (int)skill.usableType);
    }

    /// <param name="type">The filter.</param>
    /// <param name="value">Counted from 1. One without a cell passes only with "all".</param>
    bool Passes(FilterType type, int value)
    {
        var filter = filters[type.ToString()];
        // Rarity 3 reads the cell at index 2. ElementAtOrDefault gives null for an index outside
        // the list, including the -1 that comes from 0, so such a value fails without an
        // exception.
        return filter.allCheck || filter.cells.ElementAtOrDefault(value - 1) is { value: true };
    }

    public void Sort(List<SkillCardListItemParam> list)
    {
        // The cast needs sortType to hold a CardSortType, as the constructor and the popup store
        // it.
        Comparison<SkillCardListItemParam>? comparison = (Const.CardSortType)sortType switch
        {
            Const.CardSortType.Default => SortDefault,
            Const.CardSortType.ConsumeAp => SortConsumeAp,
            Const.CardSortType.Level => SortLevel,
            Const.CardSortType.Rarity => SortRarity,
            Const.CardSortType.UpdateAt => SortUpdateAt,
            Const.CardSortType.EquippedCharacter => SortEquippedCharacter,
            Const.CardSortType.Enhanceable => SortEnhanceable,
            _ => null,
        };
        if (comparison != null) list.Sort(comparison);
    }

    public int SortDefault(SkillCardListItemParam a, SkillCardListItemParam b) => SortId(a, b);

    /// <summary>The same up and down: decides where everything else is equal.</summary>
    public int SortId(SkillCardListItemParam a, SkillCardListItemParam b)
    {
        var order = a.skillMasterData!.sortOrder.CompareTo(b.skillMasterData!.sortOrder);
        // The operands are swapped on purpose of order: of two cards with the same sortOrder, the
        // one with the higher id comes first.
        return order != 0 ? order : b.skillId.CompareTo(a.skillId);
    }

    public int SortConsumeAp(SkillCardListItemParam a, SkillCardListItemParam b) => Compare(a, b, a.skillMasterData!.consumeAp, b.skillMasterData!.consumeAp);

    public int SortLevel(SkillCardListItemParam a, SkillCardListItemParam b) => Compare(a, b, a.skillLevel, b.skillLevel);

    public int SortRarity(SkillCardListItemParam a, SkillCardListItemParam b) => Compare(a, b, a.skillMasterData!.rarity, b.skillMasterData!.rarity);

    public int SortUpdateAt(SkillCardListItemParam a, SkillCardListItemParam b) => Compare(a, b, a.updatedAt.Ticks, b.updatedAt.Ticks);

    public int SortEquippedCharacter(SkillCardListItemParam a, SkillCardListItemParam b) => Compare(a, b, a.equippedCharacterId, b.equippedCharacterId);

    /// <summary>By what a card lacks for its next level.</summary>
    public int SortEnhanceable(SkillCardListItemParam a, SkillCardListItemParam b)
    {
        var (canA, canB) = (a.cardData.GetCanLevelUpToNextLevel(), b.cardData.GetCanLevelUpToNextLevel());
        if (canA != canB) return Compare(a, b, canA, canB);
        var (countA, countB) = (a.cardData.GetCurrentCount(), b.cardData.GetCurrentCount());
        // Progress decides last: with the same count, 2 of 4 (0.5) stands before 3 of 4 (0.75)
        // when ascending.
        return countA != countB ? Compare(a, b, countA, countB) : Compare(a, b, ProgressOf(a), ProgressOf(b));
    }

    static float ProgressOf(SkillCardListItemParam card) => card.requireCardNum < 1 ? 0 : (float)card.remainCardNum / card.requireCardNum;

    int Compare<T>(SkillCardListItemParam a, SkillCardListItemParam b, T valueA, T valueB) where T : IComparable<T>
    {
        var order = valueA.CompareTo(valueB);
        // Returns before the direction is applied, so tied cards keep the same sequence in both
        // directions.
        if (order == 0) return SortId(a, b);
        return sortOrder == Models.Data.Sort.OrderType.Desc ? -order : order;
    }
}
