using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Halvo.ContentBuilder;

/// <summary>Contact sheets: every picture of a folder, with its name, and once more as small as the program may show it.</summary>
public static class Gallery
{
    const int Width = 1800;
    const int Gap = 12;
    const int Label = 16;
    const int Small = 48;
    const int LargestShown = 420;

    /// <summary>One sheet for each folder, or a single one of all pictures whose place matches <paramref name="pattern"/>.</summary>
    public static void Draw(Build build, string? pattern)
    {
        var folder = Directory.CreateDirectory(Path.Combine(build.Output, "gallery")).FullName;
        using var face = SKTypeface.FromFile(Path.Combine(build.Content,
            "node_modules/@expo-google-fonts/m-plus-rounded-1c/700Bold/MPLUSRounded1c_700Bold.ttf"));
        using var font = new SKFont(face, 12);
        var pictures = build.Assets.Where(asset => asset.Picture != null);
        if (pattern != null)
            Save(Sheet(build, [.. pictures.Where(asset => Regex.IsMatch(PlaceOf(asset), pattern))], font), $"{folder}/match.png");
        else
            foreach (var group in pictures.GroupBy(asset => string.Join('-', PlaceOf(asset).Split('/')[..^1].Take(2))))
                Save(Sheet(build, [.. group], font), $"{folder}/{group.Key}.png");
        Console.WriteLine($"Sheets: {folder}");
    }

    static string PlaceOf(Asset asset) =>
        (asset.Pack == Asset.BuiltIn ? "" : $"{asset.Pack}/") + (asset.Sheet is { } sheet ? $"{sheet}/" : "") + asset.Name;

    static SKBitmap Sheet(Build build, List<Asset> assets, SKFont font)
    {
        var spots = Flow(assets, assets.Count == 1 ? Width - 2 * Gap : LargestShown, Label, out var middle);
        var small = Flow(assets, Small, 0, out var height);
        var sheet = new SKBitmap(Width, middle + height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#8A7FA8"));
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        for (var i = 0; i < assets.Count; i++)
        {
            using var image = Image(build, assets[i]);
            Draw(canvas, image, spots[i]);
            canvas.DrawText(Path.GetFileNameWithoutExtension(assets[i].Name), spots[i].Left, spots[i].Bottom + Label - 4,
                SKTextAlign.Left, font, ink);
            small[i].Offset(0, middle);
            Draw(canvas, image, small[i]);
        }
        return sheet;
    }

    /// <summary>Pictures beside each other, none larger than <paramref name="largest"/>, in rows as high as their highest.</summary>
    static SKRect[] Flow(List<Asset> assets, int largest, int below, out int height)
    {
        var spots = new SKRect[assets.Count];
        float x = Gap, y = Gap, row = 0;
        for (var i = 0; i < spots.Length; i++)
        {
            var picture = assets[i].Picture!;
            var scale = Math.Min(1, (float)largest / Math.Max(picture.Width, picture.Height));
            var (wide, high) = (picture.Width * scale, picture.Height * scale);
            if (x + wide > Width - Gap)
                (x, y, row) = (Gap, y + row + below + Gap, 0);
            spots[i] = SKRect.Create(x, y, wide, high);
            x += Math.Max(wide, below > 0 ? 60 : 0) + Gap;
            row = Math.Max(row, high);
        }
        height = (int)(y + row + below + Gap);
        return spots;
    }

    static SKImage Image(Build build, Asset asset)
    {
        using var data = SKData.CreateCopy(build.Cache.Read(asset.Key));
        return SKImage.FromPixels(new SKImageInfo(asset.Picture!.Width * asset.Picture.Density, asset.Picture.Height * asset.Picture.Density, SKColorType.Rgba8888, SKAlphaType.Premul), data);
    }

    static void Draw(SKCanvas canvas, SKImage image, SKRect spot) =>
        canvas.DrawImage(image, spot, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    static void Save(SKBitmap bitmap, string file)
    {
        using (bitmap)
        using (var stream = File.Create(file))
            bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
