using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>How a list is sorted and filtered. Each list derives its own.</summary>
public abstract class FilterAndSortData
{
    readonly Dictionary<string, Filter> _filters = [];

    /// <summary>The popup opens on the side that was seen last.</summary>
    public bool isLastChangedSort { get; set; }

    /// <summary>A value of the list's own enumeration.</summary>
    public object sortType { get; set; } = 0;

    public Sort.OrderType sortOrder { get; set; }

    /// <summary>By name, in the order in which they are shown.</summary>
    public IReadOnlyDictionary<string, Filter> filters => _filters;

    public virtual void SetSort(object sortType, Sort.OrderType sortOrder) => (this.sortType, this.sortOrder) = (sortType, sortOrder);

    public virtual void SetFilter(Filter filter) => _filters[$"{filter.filterKey}"] = filter;

    /// <summary>Everything passes again; the order stays.</summary>
    public void Reset()
    {
        foreach (var filter in _filters.Values) filter.Reset();
    }

    public bool IsFiltered() => _filters.Values.Any(static filter => filter.cells.Exists(static cell => cell.value));
}
