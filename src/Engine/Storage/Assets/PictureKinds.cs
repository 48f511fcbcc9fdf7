using System;
using System.IO;
using System.Numerics;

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
        return ReadPage(source.Shelf.Pack, source.Entry, source.IsDownloaded);
    }

    /// <summary>Its pixels come when somebody looks at it.</summary>
    public static TexturePage ReadPage(PackFile pack, PackEntry entry, bool isDownloaded)
    {
        var picture = entry.Picture!;
        Func<PixelRows> read = () => pack.ReadRows(entry);
        if (isDownloaded)
        {
            // A bundle closes before its pictures go: they keep their small share of it.
            var kept = ReadNow(pack, entry);
            read = () => new PixelRows(kept);
        }
        var store = new StoredPixels(picture.Width, picture.Height, picture.Density, read);
        return new TexturePage(picture.Width, picture.Height, store.Fineness) { Wrap = picture.Tiles ? TextureWrap.Repeat : TextureWrap.Clamp, Store = store };
    }

    static PackBlob ReadNow(PackFile pack, PackEntry entry)
    {
        try
        {
            return pack.ReadBlob(entry);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            Log.Error(error.Message);
            return PackBlob.Compressed(new byte[entry.Size]);
        }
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
