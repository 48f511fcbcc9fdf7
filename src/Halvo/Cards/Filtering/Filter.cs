using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>One question that a list is filtered by. With "all" it lets everything pass; that ends with the first chosen cell and comes back with the last one gone.</summary>
public sealed class Filter
{
    public Filter()
    {
    }

    public Filter(object filterKey, params string[] labels)
    {
        this.filterKey = filterKey;
        cells = [.. labels.Select(static label => new FilterCell { label = label })];
    }

    /// <summary>A value of the list's own enumeration. Its name is that of the filter.</summary>
    public object? filterKey { get; set; }

    public bool allCheck { get; set; } = true;

    public List<FilterCell> cells { get; set; } = [];

    public void Reset()
    {
        allCheck = true;
        foreach (var cell in cells) cell.value = false;
    }

    public sealed class FilterCell
    {
        public string label { get; set; } = "";

        /// <summary>Whether it is chosen.</summary>
        public bool value { get; set; }
    }
}
