using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>How a list of skill cards is sorted and filtered. A new one begins with the order chosen last.</summary>
public sealed partial class SkillCardFilterAndSortData : FilterAndSortData
{
    public SkillCardFilterAndSortData()
    {
        var (type, order) = (Const.CardSortType.Default, Models.Data.Sort.OrderType.Asc);
        sortType = type.HasCache() ? type.GetCachedValue() : type;
        sortOrder = order.HasSkillCardCache() ? order.GetSkillCardCachedValue() : order;
        SetFilter(new Filter(FilterType.Rarity, "1", "2", "3", "4", "5"));
        SetFilter(new Filter(FilterType.Ap, "1", "2", "3", "4", "5", "6", "7", "8", "9", "10+"));
        SetFilter(new Filter(FilterType.UsableType, "キャラスキル", "ジョブスキル", "共通スキル"));
    }

    public enum FilterType
    {
        Ap = 0,
        Effect = 1,
        Rarity = 2,
        UsableType = 3,
    }

    public SkillCardFilterAndSortData Clone()
    {
        var copy = new SkillCardFilterAndSortData { sortType = sortType, sortOrder = sortOrder, isLastChangedSort = isLastChangedSort };
        foreach (var (name, filter) in copy.filters)
        {
            if (!filters.TryGetValue(name, out var source)) continue;
            filter.allCheck = source.allCheck;
            for (var i = 0; i < filter.cells.Count; i++) (filter.cells[i].label, filter.cells[i].value) = (source.cells[i].label, source.cells[i].value);
        }
        return copy;
    }

    public List<SkillCardListItemParam> Filter(IEnumerable<SkillCardListItemParam> list) => [.. list.Where(Passes)];

    bool Passes(SkillCardListItemParam card)
    {
        var skill = card.skillMasterData!;
        // All that costs more, or nothing, falls under the last cell.
        var costs = filters[nameof(FilterType.Ap)].cells.Count;
        return Passes(FilterType.Ap, skill.consumeAp >= 1 && skill.consumeAp <= costs ? skill.consumeAp : costs)
            && Passes(FilterType.Rarity, skill.rarity)
            && Passes(FilterType.UsableType, (int)skill.usableType);
    }

    /// <param name="type">The filter.</param>
    /// <param name="value">Counted from 1. One without a cell passes only with "all".</param>
    bool Passes(FilterType type, int value)
    {
        var filter = filters[type.ToString()];
        return filter.allCheck || filter.cells.ElementAtOrDefault(value - 1) is { value: true };
    }
}
