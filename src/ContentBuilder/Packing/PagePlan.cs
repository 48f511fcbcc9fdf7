using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Where small pictures lie in the pages that they share: rows from the top, the highest pictures first.</summary>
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
            var (width, height) = company == null ? (Side, LowSide) : group.Key == Company.Everywhere ? (LargeSide, LargeSide) : (Side, Side);
            Fill(width, height, group.DistinctBy(asset => (asset.Key, asset.Picture!.Width, asset.Picture.Height))
                .OrderByDescending(asset => asset.Picture!.Height).ThenBy(asset => asset.Name, StringComparer.Ordinal));
        }
    }

    void Fill(int mostWidth, int mostHeight, IEnumerable<Asset> assets)
    {
        int x = 0, y = 0, rowHeight = 0, width = 0;
        foreach (var asset in assets)
        {
            var wide = asset.Picture!.Width + 2 * Margin;
            var high = asset.Picture.Height + 2 * Margin;
            if (x > 0 && x + wide > mostWidth)
                (x, y, rowHeight) = (0, y + rowHeight, 0);
            if (rowHeight == 0)
            {
                if (y > 0 && y + high > mostHeight)
                {
                    Pages.Add((width, y));
                    (x, y, width) = (0, 0, 0);
                }
                rowHeight = high;
            }
            Spots.Add(new Spot(asset, Pages.Count, x + Margin, y + Margin));
            x += wide;
            width = Math.Max(width, x);
        }
        if (rowHeight > 0)
            Pages.Add((width, y + rowHeight));
    }
}
