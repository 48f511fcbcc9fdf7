/*
 * Tells where a page stands in a longer list.
 */
using System;

namespace Halvo.Models.Data;

public interface WithPage
{
    PagerData pager { get; }
}

public class PagerData
{
    public int nextPage { get; set; }
    public int previousPage { get; set; }
    public int totalEntries { get; set; }
    public int currentPage { get; set; }
    public int firstPage { get; set; }
    public int lastPage { get; set; }

    /// <summary>
    /// Changes the total alone; lastPage and nextPage stay as they were.
    /// </summary>
    public void AddTotalEntries(int addValue) => totalEntries += addValue;

    /// <summary>
    /// The neighbours are clamped: page 3 of 3 gives nextPage 3 and previousPage 2, and page 1
    /// gives previousPage 1. At either end the neighbour equals currentPage.
    /// </summary>
    public static PagerData CreateDummy(int currentPage, int lastPage, int totalEntries) => new()
    {
        firstPage = 1,
        currentPage = currentPage,
        lastPage = lastPage,
        totalEntries = totalEntries,
        nextPage = Math.Min(currentPage + 1, lastPage),
        previousPage = Math.Max(currentPage - 1, 1),
    };
}
