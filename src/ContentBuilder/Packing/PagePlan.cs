using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Where small pictures lie in the pages that they share: rows from the top, the highest pictures first.</summary>
public sealed class PagePlan
{
    /// <summary>Each picture's edge is repeated around it, so that scaled pictures do not show their neighbours.</summary>
    public const int Margin = 4;
    const int Side = 2048;
    const int LargestShared = 1000;

    public sealed record Spot(Asset Asset, int Page, int X, int Y);

    public List<Spot> Spots { get; } = [];
    public List<(int Width, int Height)> Pages { get; } = [];

    /// <summary>Pictures of a sheet always lie in pages, up to the size of one.</summary>
    public static bool CanShare(Asset asset)
    {
        var largest = asset.Sheet == null ? LargestShared : Side - 2 * Margin;
        return asset.Picture is { Tiles: false } picture && picture.Width <= largest && picture.Height <= largest;
    }

    /// <summary>Pictures with the same <paramref name="room"/> come together, so that a screen needs few pages.</summary>
    public PagePlan(IEnumerable<Asset> assets, Func<Asset, string> room)
    {
        foreach (var group in assets.Where(CanShare).GroupBy(room).OrderBy(group => group.Key, StringComparer.Ordinal))
            Fill(group.DistinctBy(asset => (asset.Key, asset.Picture!.Width, asset.Picture.Height))
                .OrderByDescending(asset => asset.Picture!.Height).ThenBy(asset => asset.Name, StringComparer.Ordinal));
    }

    void Fill(IEnumerable<Asset> assets)
    {
        int x = 0, y = 0, rowHeight = 0, width = 0;
        foreach (var asset in assets)
        {
            var wide = asset.Picture!.Width + 2 * Margin;
            var high = asset.Picture.Height + 2 * Margin;
            if (x + wide > Side)
                (x, y, rowHeight) = (0, y + rowHeight, 0);
            if (rowHeight == 0)
            {
                if (y + high > Side)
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
