using System.IO;
using Engine;
using K4os.Compression.LZ4;
using SkiaSharp;
using Svg.Skia;

namespace Halvo.ContentBuilder;

/// <summary>Turns vector pictures into pixels.</summary>
public static class Rasteriser
{
    /// <summary>Part of the fingerprint of every picture: raise it when pictures come out differently.</summary>
    public const string Version = "3";

    /// <summary>Pixels for each pixel of a picture, in each direction: it stays sharp in windows that are larger than the stage.</summary>
    public const int Density = 2;

    /// <param name="svg">The drawing.</param>
    /// <param name="width">Of the picture.</param>
    /// <param name="height">Of the picture.</param>
    /// <param name="density">1 for what leaves the build as a file of this size.</param>
    /// <param name="isExact">Other steps go on with these pixels. Small pictures always share a page with others.</param>
    public static PackBlob Draw(string svg, int width, int height, int density = Density, bool isExact = false)
    {
        using var vector = new SKSvg();
        var picture = vector.FromSvg(svg) ?? throw new InvalidDataException("The vector file cannot be read.");
        var info = new SKImageInfo(width * density, height * density, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(density);
            canvas.DrawPicture(picture);
        }
        return isExact || PagePlan.IsSmall(width, height)
            ? PackBlob.Compressed(bitmap.GetPixelSpan().ToArray(), LZ4Level.L00_FAST)
            : PackBlob.Picture(bitmap.GetPixelSpan(), info.Width);
    }

    public static byte[] ToPng(byte[] pixels, int width, int height)
    {
        using var data = SKData.CreateCopy(pixels);
        using var image = SKImage.FromPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), data);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
