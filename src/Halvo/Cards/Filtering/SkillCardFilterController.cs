/*
 * Gives the rarity, cost and usable type filters a prefab each and leaves building the groups to
 * FilterController.
 */
using Engine;

namespace Halvo;

public sealed class SkillCardFilterController : FilterController
{
    [Layout] FilterGroup _filterRarityGroupPrefab = null!;
    [Layout] FilterGroup _filterApGroupPrefab = null!;
    [Layout] FilterGroup _filterUsableTypeGroupPrefab = null!;

    /// <summary>
    /// A filter with any other key, or none, gets the common prefab. The base method still creates
    /// and registers the group, so Reset reaches it.
    /// </summary>
    protected override void CreateFilterGroup(Filter filter, FilterGroup filterGroupPrefab) => base.CreateFilterGroup(filter, filter.filterKey switch
    {
        SkillCardFilterAndSortData.FilterType.Ap => _filterApGroupPrefab,
        SkillCardFilterAndSortData.FilterType.Rarity => _filterRarityGroupPrefab,
        SkillCardFilterAndSortData.FilterType.UsableType => _filterUsableTypeGroupPrefab,
        _ => filterGroupPrefab,
    });
}
