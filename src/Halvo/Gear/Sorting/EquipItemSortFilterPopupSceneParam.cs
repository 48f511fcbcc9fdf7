namespace Halvo;

/// <summary>The list's settings, and who gets the new ones after OK.</summary>
public sealed class EquipItemSortFilterPopupSceneParam(EquipItemFilterAndSortData filterAndSortData, EquipItemSortFilterPopupSceneParam.OnFilterAndSortChange? onChange)
{
    public delegate void OnFilterAndSortChange(EquipItemFilterAndSortData filterAndSortData);

    public EquipItemFilterAndSortData filterAndSortData { get; } = filterAndSortData;

    public OnFilterAndSortChange? onChange { get; } = onChange;
}
