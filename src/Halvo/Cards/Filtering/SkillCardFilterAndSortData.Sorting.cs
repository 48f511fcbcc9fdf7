/*
 * Sorts a list of skill cards in place by the current sortType and sortOrder. Sort picks one
 * comparison, and all but the default one go through Compare, which applies the direction and
 * falls back to SortId on a tie.
 */
using System;
using System.Collections.Generic;

namespace Halvo;

public sealed partial class SkillCardFilterAndSortData
{
    public void Sort(List<SkillCardListItemParam> list)
    {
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
        // A sort type without a comparison leaves the list in the order it came in.
        if (comparison != null) list.Sort(comparison);
    }

    public int SortDefault(SkillCardListItemParam a, SkillCardListItemParam b) => SortId(a, b);

    /// <summary>The same up and down: decides where everything else is equal.</summary>
    public int SortId(SkillCardListItemParam a, SkillCardListItemParam b)
    {
        // Smaller sortOrder first, then the higher skillId. List.Sort is not stable, so without
        // this last step equal cards could change places between two sorts.
        var order = a.skillMasterData!.sortOrder.CompareTo(b.skillMasterData!.sortOrder);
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
        // False sorts before true, so cards that can level up come last when ascending and first
        // when descending. Cards alike in this go by count, and those with equal counts by
        // progress.
        if (canA != canB) return Compare(a, b, canA, canB);
        var (countA, countB) = (a.cardData.GetCurrentCount(), b.cardData.GetCurrentCount());
        return countA != countB ? Compare(a, b, countA, countB) : Compare(a, b, ProgressOf(a), ProgressOf(b));
    }

    /// <summary>
    /// Three of four needed cards give 0.75; the cast keeps the division from cutting that to 0. A
    /// card that requires none counts as 0, which avoids dividing by zero.
    /// </summary>
    static float ProgressOf(SkillCardListItemParam card) => card.requireCardNum < 1 ? 0 : (float)card.remainCardNum / card.requireCardNum;

    int Compare<T>(SkillCardListItemParam a, SkillCardListItemParam b, T valueA, T valueB) where T : IComparable<T>
    {
        var order = valueA.CompareTo(valueB);
        if (order == 0) return SortId(a, b);
        // Levels 3 and 5 give a negative order, so 3 comes first; descending flips the sign and
        // puts 5 first. Ties have already left through SortId, unflipped.
        return sortOrder == Models.Data.Sort.OrderType.Desc ? -order : order;
    }
}
