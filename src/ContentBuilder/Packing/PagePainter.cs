using System;
using System.Collections.Generic;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Copies pictures into their page.</summary>
public static class PagePainter
{
    const int Pixel = 4;

    public static PackBlob Paint(int width, int height, IEnumerable<PagePlan.Spot> spots, BuildCache cache)
    {
        var page = new byte[width * height * Pixel];
        foreach (var spot in spots)
            Copy(cache.Read(spot.Asset.Key), spot.Asset.Picture!, page, width, spot);
        return PackBlob.Compressed(page);
    }

    static void Copy(byte[] pixels, PictureInfo picture, byte[] page, int pageWidth, PagePlan.Spot spot)
    {
        var wide = picture.Width * Pixel;
        for (var y = -PagePlan.Margin; y < picture.Height + PagePlan.Margin; y++)
        {
            var from = pixels.AsSpan(Math.Clamp(y, 0, picture.Height - 1) * wide, wide);
            var start = ((spot.Y + y) * pageWidth + spot.X) * Pixel;
            from.CopyTo(page.AsSpan(start));
            for (var i = 1; i <= PagePlan.Margin; i++)
            {
                from[..Pixel].CopyTo(page.AsSpan(start - i * Pixel));
                from[^Pixel..].CopyTo(page.AsSpan(start + wide + (i - 1) * Pixel));
            }
        }
    }
}
