using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>In which order the present box shows what. Nothing chosen means everything.</summary>
public sealed class PresentBoxSortFilterData
{
    readonly SortedDictionary<Gift.FilterType, bool> filterCategory = new(Enum.GetValues<Gift.FilterType>().ToDictionary(type => type, _ => false));

    public Gift.SortType sortType { get; private set; } = Gift.SortType.CreatedAt;

    public Sort.OrderType sortOrder { get; private set; } = Sort.OrderType.Desc;

    public List<int> filters => [.. filterCategory.Where(entry => entry.Value).Select(entry => (int)entry.Key)];

    public bool IsFiltered() => filterCategory.ContainsValue(true);

    public bool IsFiltered(Gift.FilterType category) => filterCategory.GetValueOrDefault(category);

    public void UpdateSort(Gift.SortType sortType, Sort.OrderType sortOrder) => (this.sortType, this.sortOrder) = (sortType, sortOrder);

    /// <summary>Souls of all kinds are chosen together.</summary>
    public void UpdateFilter(Gift.FilterType category, bool isFiltered)
    {
        if (category == Gift.FilterType.Soul) filterCategory[Gift.FilterType.CommonSoul] = isFiltered;
        if (filterCategory.ContainsKey(category)) filterCategory[category] = isFiltered;
    }

    public void Reset()
    {
        UpdateSort(Gift.SortType.CreatedAt, Sort.OrderType.Desc);
        foreach (var category in filterCategory.Keys.ToList()) filterCategory[category] = false;
    }

    public PresentBoxSortFilterData Clone()
    {
        var copy = new PresentBoxSortFilterData();
        copy.UpdateSort(sortType, sortOrder);
        foreach (var (category, isFiltered) in filterCategory) copy.UpdateFilter(category, isFiltered);
        return copy;
    }
}
