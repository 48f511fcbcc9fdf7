using Engine;

namespace Halvo;

public sealed class EquipItemFilterController : FilterController
{
    [Layout] FilterGroup _filterCategoryGroupPrefab = null!;
    [Layout] FilterGroup _filterRarityGroupPrefab = null!;
    [Layout] FilterGroup _filterAvatarTypeGroupPrefab = null!;
    [Layout] FilterGroup _filterSpecialGroupPrefab = null!;

    protected override void CreateFilterGroup(Filter filter, FilterGroup filterGroupPrefab) => base.CreateFilterGroup(filter, filter.filterKey switch
    {
        EquipItemFilterAndSortData.FilterType.Category => _filterCategoryGroupPrefab,
        EquipItemFilterAndSortData.FilterType.Rarity => _filterRarityGroupPrefab,
        EquipItemFilterAndSortData.FilterType.AvatarType => _filterAvatarTypeGroupPrefab,
        EquipItemFilterAndSortData.FilterType.Special => _filterSpecialGroupPrefab,
        _ => filterGroupPrefab,
    });
}
