using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Lists that are given page by page, numbered from 1.</summary>
static class Pages
{
    public const int Size = 20;

    /// <param name="page">Null or 0 is the first.</param>
    public static (PagerData Pager, List<T> Items) Cut<T>(IReadOnlyCollection<T> all, int? page, int? total = null)
    {
        var last = Math.Max(1, (all.Count + Size - 1) / Size);
        var current = Math.Clamp(page ?? 1, 1, last);
        return (PagerData.CreateDummy(current, last, total ?? all.Count), all.Skip((current - 1) * Size).Take(Size).ToList());
    }
}
