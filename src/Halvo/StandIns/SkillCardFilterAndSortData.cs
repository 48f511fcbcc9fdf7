using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>Shows everything, the rarest first.</summary>
public sealed class SkillCardFilterAndSortData
{
    public List<SkillCardListItemParam> Filter(IEnumerable<SkillCardListItemParam> list) => [.. list];

    public void Sort(List<SkillCardListItemParam> list)
    {
        var sorted = list.OrderByDescending(card => card.skillMasterData?.rarity).ThenBy(card => card.skillId).ToList();
        list.Clear();
        list.AddRange(sorted);
    }

    public bool IsFiltered() => false;

    public void Reset()
    {
    }
}
