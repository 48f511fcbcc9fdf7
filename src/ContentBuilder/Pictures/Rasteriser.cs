using System.IO;
using Engine;
using SkiaSharp;
using Svg.Skia;

namespace Halvo.ContentBuilder;

/// <summary>Turns vector pictures into pixels.</summary>
public static class Rasteriser
{
    /// <summary>Part of the fingerprint of every picture: raise it when pictures come out differently.</summary>
    public const string Version = "1";

    public static PackBlob Draw(string svg, int width, int height)
    {
        using var vector = new SKSvg();
        var picture = vector.FromSvg(svg) ?? throw new InvalidDataException("The vector file cannot be read.");
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.DrawPicture(picture);
        }
        return PackBlob.Compressed(bitmap.GetPixelSpan().ToArray());
    }

    public static byte[] ToPng(byte[] pixels, int width, int height)
    {
        using var data = SKData.CreateCopy(pixels);
        using var image = SKImage.FromPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), data);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
