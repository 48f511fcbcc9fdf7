using System;
using System.IO;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A picture in main memory: straight colours, the first row is the bottom one. May be used on any thread.</summary>
public sealed class Pixels(int width, int height, Color32[] data)
{
    public Pixels(int width, int height) : this(width, height, new Color32[width * height])
    {
    }

    public int Width { get; } = width;

    public int Height { get; } = height;

    public Color32[] Data { get; } = data;

    public Color32 this[int x, int y]
    {
        get => Data[y * Width + x];
        set => Data[y * Width + x] = value;
    }

    /// <summary>Reads PNG, JPEG and whatever else the picture library knows; null when it is no picture.</summary>
    public static Pixels? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null) return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new Pixels(info.Width, info.Height);
        unsafe
        {
            fixed (Color32* start = pixels.Data)
            {
                if (codec.GetPixels(info, (nint)start) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) return null;
            }
        }
        pixels.Flip();
        return pixels;
    }

    public byte[] ToPng()
    {
        var copy = new Pixels(Width, Height, (Color32[])Data.Clone());
        copy.Flip();
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(copy.Data.AsSpan()));
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void SavePng(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, ToPng());
    }

    /// <summary>Copies a part of another picture to the place whose lower left corner is (x, y); what lies outside is left out.</summary>
    public void Paste(Pixels from, Area part, int x, int y)
    {
        for (var row = 0; row < (int)part.Height; row++)
        {
            int source = (int)part.Y + row, target = y + row;
            if (source < 0 || source >= from.Height || target < 0 || target >= Height) continue;
            var left = Math.Max(0, Math.Max(-(int)part.X, -x));
            var right = Math.Min((int)part.Width, Math.Min(from.Width - (int)part.X, Width - x));
            if (right > left) from.Data.AsSpan(source * from.Width + (int)part.X + left, right - left).CopyTo(Data.AsSpan(target * Width + x + left));
        }
    }

    /// <summary>Turns the rows upside down.</summary>
    public void Flip()
    {
        for (int low = 0, high = Height - 1; low < high; low++, high--)
        {
            var a = Data.AsSpan(low * Width, Width);
            var b = Data.AsSpan(high * Width, Width);
            for (var x = 0; x < a.Length; x++) (a[x], b[x]) = (b[x], a[x]);
        }
    }
}
