using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Where small pictures lie in the pages that they share: each as near to the upper edge as it can, the highest pictures first.</summary>
public sealed class PagePlan
{
    /// <summary>Each picture's edge is repeated around it, so that scaled pictures do not show their neighbours.</summary>
    public const int Margin = 4;

    /// <summary>Pictures with more pixels have a page of their own: the device then holds little that nobody looks at.</summary>
    const int MostShared = 320 * 320;
    const int LargestOfSheet = 2048 - 2 * Margin;
    const int Side = 1024;

    /// <summary>Of the page that is always seen.</summary>
    const int LargeSide = 2 * Side;

    /// <summary>Of pages whose pictures are not always seen together.</summary>
    const int LowSide = 256;

    public sealed record Spot(Asset Asset, int Page, int X, int Y);

    public List<Spot> Spots { get; } = [];
    public List<(int Width, int Height)> Pages { get; } = [];

    /// <summary>Pictures of a sheet always lie in pages, up to the size of one.</summary>
    public static bool CanShare(Asset asset)
    {
        if (asset.Picture is not { Tiles: false } picture) return false;
        return asset.Sheet == null ? IsSmall(picture.Width, picture.Height) : Math.Max(picture.Width, picture.Height) <= LargestOfSheet;
    }

    public static bool IsSmall(int width, int height) => width * height <= MostShared && Math.Max(width, height) <= Side - 2 * Margin;

    /// <param name="assets">All of a pack.</param>
    /// <param name="company">Pictures for which it is the same are seen together; null when any of them may be seen alone.</param>
    public PagePlan(IEnumerable<Asset> assets, Func<Asset, string>? company)
    {
        foreach (var group in assets.Where(CanShare).GroupBy(company ?? (static _ => "")).OrderBy(group => group.Key, StringComparer.Ordinal))
        {
            var (width, height) = company == null ? (Side, LowSide) : Company.IsWhole(group.Key) ? (LargeSide, LargeSide) : (Side, Side);
            Fill(width, height, group.DistinctBy(asset => (asset.Key, asset.Picture!.Width, asset.Picture.Height))
                .OrderByDescending(asset => asset.Picture!.Height).ThenBy(asset => asset.Name, StringComparer.Ordinal));
        }
    }

    void Fill(int mostWidth, int mostHeight, IEnumerable<Asset> assets)
    {
        var first = Pages.Count;
        // Of each page, how far every column is taken.
        var taken = new List<int[]>();
        foreach (var asset in assets)
        {
            var (wide, high) = (asset.Picture!.Width + 2 * Margin, asset.Picture.Height + 2 * Margin);
            var (page, place) = (0, (X: 0, Y: 0));
            while (page < taken.Count && (place = Highest(taken[page], wide)).Y + high > mostHeight) page++;
            if (page == taken.Count)
            {
                taken.Add(new int[Math.Max(mostWidth, wide)]);
                Pages.Add(default);
                place = default;
            }
            Spots.Add(new Spot(asset, first + page, place.X + Margin, place.Y + Margin));
            taken[page].AsSpan(place.X, wide).Fill(place.Y + high);
        }
        for (var i = 0; i < taken.Count; i++) Pages[first + i] = (Array.FindLastIndex(taken[i], static column => column > 0) + 1, taken[i].Max());
    }

    /// <summary>Where something so wide lies nearest to the upper edge.</summary>
    static (int X, int Y) Highest(int[] taken, int wide)
    {
        var best = (X: 0, Y: int.MaxValue / 2);
        for (var x = 0; x + wide <= taken.Length; x++)
        {
            if (x > 0 && taken[x] == taken[x - 1]) continue;
            var y = 0;
            foreach (var column in taken.AsSpan(x, wide)) y = Math.Max(y, column);
            if (y < best.Y) best = (x, y);
        }
        return best;
    }
}
