using System;
using System.Collections.Generic;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Copies pictures into their page.</summary>
public static class PagePainter
{
    const int Pixel = 4;
    const int Density = Rasteriser.Density;

    public static PackBlob Paint(int width, int height, IEnumerable<PagePlan.Spot> spots, BuildCache cache)
    {
        var page = new byte[width * height * Pixel * Density * Density];
        foreach (var spot in spots)
            Copy(cache.Read(spot.Asset.Key), spot.Asset.Picture!, page, width * Density, spot);
        return PackBlob.Picture(page, width * Density);
    }

    static void Copy(byte[] pixels, PictureInfo picture, byte[] page, int pageWidth, PagePlan.Spot spot)
    {
        var wide = picture.Width * Density * Pixel;
        var (high, margin) = (picture.Height * Density, PagePlan.Margin * Density);
        for (var y = -margin; y < high + margin; y++)
        {
            var from = pixels.AsSpan(Math.Clamp(y, 0, high - 1) * wide, wide);
            var start = ((spot.Y * Density + y) * pageWidth + spot.X * Density) * Pixel;
            from.CopyTo(page.AsSpan(start));
            for (var i = 1; i <= margin; i++)
            {
                from[..Pixel].CopyTo(page.AsSpan(start - i * Pixel));
                from[^Pixel..].CopyTo(page.AsSpan(start + wide + (i - 1) * Pixel));
            }
        }
    }
}
