using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using SkiaSharp;

namespace Halvo.ContentBuilder;

/// <summary>Contact sheets: every picture of a folder, with its name, and once more as small as the program may show it.</summary>
public static class Gallery
{
    const int Width = 1800;
    const int Gap = 12;
    const int Label = 16;
    const int Small = 48;

    public static void Draw(Build build, string folder, string? only)
    {
        Directory.CreateDirectory(folder);
        using var face = SKTypeface.FromFile(Path.Combine(build.Content,
            "node_modules/@expo-google-fonts/m-plus-rounded-1c/700Bold/MPLUSRounded1c_700Bold.ttf"));
        using var font = new SKFont(face, 12);
        var groups = build.Assets.Where(asset => asset.Picture != null)
            .GroupBy(asset => $"{asset.Pack}/{asset.Sheet ?? Path.GetDirectoryName(asset.Name)}".Replace("builtin/", ""));
        foreach (var group in groups.Where(group => only == null || group.Key.Contains(only, StringComparison.OrdinalIgnoreCase)))
        {
            string file = Path.Combine(folder, group.Key.Replace('/', '-') + ".png");
            Save(Sheet(build, [.. group], font), file);
            Console.WriteLine(file);
        }
    }

    static SKBitmap Sheet(Build build, List<Asset> assets, SKFont font)
    {
        int cell = Math.Clamp((int)assets.Average(asset => Math.Max(asset.Picture!.Width, asset.Picture.Height)), 100, 430);
        int columns = Math.Max(1, (Width - Gap) / (cell + Gap));
        int high = (int)Math.Ceiling(assets.Max(asset => asset.Picture!.Height * Scale(asset, cell)));
        int rows = (assets.Count + columns - 1) / columns;
        int smallColumns = (Width - Gap) / (Small + 6);
        int smallTop = Gap + rows * (high + Label + Gap);
        int height = smallTop + (assets.Count + smallColumns - 1) / smallColumns * (Small + 6) + Gap;

        var sheet = new SKBitmap(Width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#8A7FA8"));
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        for (int i = 0; i < assets.Count; i++)
        {
            using var image = Image(build, assets[i]);
            float x = Gap + i % columns * (cell + Gap);
            float y = Gap + i / columns * (high + Label + Gap);
            Draw(canvas, image, x, y, Scale(assets[i], cell));
            canvas.DrawText(Path.GetFileNameWithoutExtension(assets[i].Name), x, y + high + Label - 4, SKTextAlign.Left, font, ink);
            Draw(canvas, image, Gap + i % smallColumns * (Small + 6), smallTop + i / smallColumns * (Small + 6), Scale(assets[i], Small));
        }
        return sheet;
    }

    static float Scale(Asset asset, float room) =>
        Math.Min(1, room / Math.Max(asset.Picture!.Width, asset.Picture.Height));

    static SKImage Image(Build build, Asset asset)
    {
        using var data = SKData.CreateCopy(build.Cache.Read(asset.Key));
        return SKImage.FromPixels(new SKImageInfo(asset.Picture!.Width, asset.Picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), data);
    }

    static void Draw(SKCanvas canvas, SKImage image, float x, float y, float scale) =>
        canvas.DrawImage(image, SKRect.Create(x, y, image.Width * scale, image.Height * scale),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    static void Save(SKBitmap bitmap, string file)
    {
        using (bitmap)
        using (var stream = File.Create(file))
            bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
