/*
 * Gives the rarity, AP and usable type filters of skill cards a group prefab of their own.
 */
using Engine;

namespace Halvo;

public sealed class SkillCardFilterController : FilterController
{
    [Layout("filterRarityGroupPrefab")] FilterGroup _filterRarityGroupPrefab = null!;
    [Layout("filterApGroupPrefab")] FilterGroup _filterApGroupPrefab = null!;
    [Layout("filterUsableTypeGroupPrefab")] FilterGroup _filterUsableTypeGroupPrefab = null!;

    /// <summary>
    /// Only the prefab is exchanged; the base class still builds the group. Any other filter key
    /// keeps the prefab that was passed in.
    /// </summary>
    protected override void CreateFilterGroup(Filter filter, FilterGroup filterGroupPrefab) => base.CreateFilterGroup(filter, filter.filterKey switch
    {
        SkillCardFilterAndSortData.FilterType.Ap => _filterApGroupPrefab,
        SkillCardFilterAndSortData.FilterType.Rarity => _filterRarityGroupPrefab,
        SkillCardFilterAndSortData.FilterType.UsableType => _filterUsableTypeGroupPrefab,
        _ => filterGroupPrefab,
    });
}
