using System;
using System.IO;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Pictures: one stored picture answers as texture and as sprite, and many small ones share a page.</summary>
static class PictureKinds
{
    public static void Register()
    {
        AssetKinds.Register(PackKind.Picture, ReadPixels, MakeTexture);
        AssetKinds.Register(PackKind.Picture, ReadPixels, MakeSprite);
    }

    /// <summary>A page of its own, or the shared one, which is thereby ready.</summary>
    static TexturePage ReadPixels(AssetSource source)
    {
        var picture = source.Picture!;
        if (picture.Page >= 0) return source.Shelf.Page(picture.Page);
        return ReadPage(source.Shelf.Pack, source.Entry, !source.IsDownloaded);
    }

    /// <summary>A damaged picture is reported and shows nothing, but keeps its size: what uses it goes on.</summary>
    public static TexturePage ReadPage(PackFile pack, PackEntry entry, bool canReturn)
    {
        var page = new TexturePage(entry.Picture!.Width, entry.Picture.Height)
        {
            Wrap = entry.Picture.Tiles ? TextureWrap.Repeat : TextureWrap.Clamp,
            Refill = canReturn ? page => FillAgain(page, pack, entry) : null,
        };
        Fill(page, pack, entry);
        return page;
    }

    /// <summary>When the program has closed its assets, what still stands there shows nothing.</summary>
    static void FillAgain(TexturePage page, PackFile pack, PackEntry entry)
    {
        try
        {
            Fill(page, pack, entry);
        }
        catch (ObjectDisposedException)
        {
            page.Data = new Color32[page.Width * page.Height];
            page.MarkDirty(0, page.Height);
        }
    }

    static void Fill(TexturePage page, PackFile pack, PackEntry entry)
    {
        var (width, height) = (page.Width, page.Height);
        var pixels = GC.AllocateUninitializedArray<Color32>(width * height);
        try
        {
            pack.Read(entry, MemoryMarshal.AsBytes(pixels.AsSpan()));
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            Log.Error(error.Message);
            Array.Clear(pixels);
        }
        var row = new Color32[width];
        // Stored from the top, drawn from the bottom.
        for (int low = 0, high = height - 1; low < high; low++, high--)
        {
            pixels.AsSpan(low * width, width).CopyTo(row);
            pixels.AsSpan(high * width, width).CopyTo(pixels.AsSpan(low * width));
            row.CopyTo(pixels, high * width);
        }
        (page.Data, page.IsOpaque, page.Smaller) = (pixels, GraphicsDevice.IsOpaque(pixels), SmallerSizes.Of(pixels, width, height));
        page.MarkDirty(0, height);
    }

    static Texture MakeTexture(AssetSource source, TexturePage page) => new PictureTexture(source, Current(source, page)) { Wanted = true };

    static Sprite MakeSprite(AssetSource source, TexturePage page)
    {
        var texture = source.Shelf.Loaded(source, typeof(Texture)) as PictureTexture;
        if (texture == null)
        {
            texture = new PictureTexture(source, Current(source, page));
            source.Shelf.Keep(source, typeof(Texture), texture);
        }
        var picture = source.Picture!;
        var border = new Border(picture.Border.Left, picture.Border.Bottom, picture.Border.Right, picture.Border.Top);
        var sprite = new Sprite(texture, null, picture.Pivot * new Vector2(picture.Width, picture.Height), picture.PixelsPerUnit, border, source.Name);
        sprite.OnGone(texture.Lend());
        return sprite;
    }

    /// <summary>The shared page may have been given up since it was read.</summary>
    static TexturePage Current(AssetSource source, TexturePage page) => page.Retired ? ReadPixels(source) : page;
}
