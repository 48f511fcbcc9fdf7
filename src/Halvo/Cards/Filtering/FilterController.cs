/*
 * Builds one FilterGroup for each filter and passes their changes on to a single callback.
 * Initialize can be called again, as it destroys the earlier groups first.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>All filters of a list below each other.</summary>
public class FilterController : BaseScript, IUiComponent
{
    [Layout] FilterGroup _filterGroupPrefab = null!;

    readonly List<FilterGroup> _filterGroups = [];

    public delegate void OnChangeValue(Filter filter);

    public OnChangeValue? onChangeValue { get; set; }

    public void Initialize(IEnumerable<Filter> filters, OnChangeValue? onChangeValue)
    {
        this.onChangeValue = onChangeValue;
        foreach (var group in _filterGroups) group.Object.Destroy();
        _filterGroups.Clear();
        foreach (var filter in filters) CreateFilterGroup(filter, _filterGroupPrefab);
    }

    public void Reset()
    {
        // Each group reports its own filter while it resets, so the callback runs at least once
        // per group.
        foreach (var group in _filterGroups) group.Reset();
    }

    public void OnChangeFilterValue(Filter filter) => onChangeValue?.Invoke(filter);

    /// <summary>
    /// An override can swap the prefab but should end here: Reset and the next Initialize reach
    /// just the groups added to the list.
    /// </summary>
    protected virtual void CreateFilterGroup(Filter filter, FilterGroup filterGroupPrefab)
    {
        var group = SceneObject.Instantiate(filterGroupPrefab, Object);
        group.Initialize(filter, OnChangeFilterValue);
        _filterGroups.Add(group);
    }
}
