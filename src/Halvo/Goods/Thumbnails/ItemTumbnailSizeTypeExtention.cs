using System;
using System.Numerics;

namespace Halvo;

public static class ItemTumbnailSizeTypeExtention
{
    public static Vector2 GetSize(this ItemThumbnail.SizeType sizeType) => new(Side(sizeType));

    /// <summary>Thumbnails are drawn in their largest size and scaled down.</summary>
    public static Vector3 GetScale(this ItemThumbnail.SizeType sizeType) => new(Side(sizeType) / ItemThumbnail.DefaultSize, Side(sizeType) / ItemThumbnail.DefaultSize, 1);

    static float Side(ItemThumbnail.SizeType sizeType) => sizeType switch
    {
        ItemThumbnail.SizeType.Size72x72 => 72,
        ItemThumbnail.SizeType.Size80x80 => 80,
        ItemThumbnail.SizeType.Size110x110 => 110,
        ItemThumbnail.SizeType.Size180x180 => 180,
        _ => throw new ArgumentException("Undefined ItemThumbnailSize"),
    };
}
