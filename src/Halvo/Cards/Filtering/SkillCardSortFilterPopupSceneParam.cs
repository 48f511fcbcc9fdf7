namespace Halvo;

/// <summary>The list's settings, and who gets the new ones after OK.</summary>
public sealed class SkillCardSortFilterPopupSceneParam(SkillCardFilterAndSortData filterAndSortData, SkillCardSortFilterPopupSceneParam.OnFilterAndSortChange? onChange)
{
    public delegate void OnFilterAndSortChange(SkillCardFilterAndSortData filterAndSortData);

    public SkillCardFilterAndSortData filterAndSortData { get; } = filterAndSortData;

    public OnFilterAndSortChange? onChange { get; } = onChange;
}
