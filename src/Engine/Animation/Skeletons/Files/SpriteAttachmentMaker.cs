/*
 * Fills the Region of pictures and meshes from sprites that a given function finds by path.
 * RegionOf makes the region and keeps one page for each texture, while Shifted moves a picture
 * whose pivot is not in its middle.
 */
using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Gives the attachments of a skeleton sprites as their pictures, found by path. A picture hangs on its bone by its pivot.</summary>
public sealed class SpriteAttachmentMaker(Func<string, Sprite?> find, string shader = "Sprites/Default") : IAttachmentMaker
{
    /// <summary>
    /// Sprites of the same texture share one page and thus one material.
    /// </summary>
    readonly Dictionary<Texture, AtlasPage> pages = [];

    public RegionAttachment MakeRegion(Skin skin, RegionAttachment described)
    {
        // Without a living sprite the attachment stays as described, with no region set here.
        if (find(described.Path) is not { Gone: false } sprite) return described;
        // The way from pivot to middle in pixels: a sprite of 80 by 90 with its pivot at 40,0
        // gives 0,45.
        var made = (sprite.Size / 2 - sprite.Pivot) is var shift && shift == Vector2.Zero ? described : Shifted(described, sprite, shift);
        made.Region = RegionOf(sprite, described.Path);
        return made;
    }

    public MeshAttachment MakeMesh(Skin skin, MeshAttachment described)
    {
        if (find(described.Path) is { Gone: false } sprite) described.Region = RegionOf(sprite, described.Path);
        return described;
    }

    static RegionAttachment Shifted(RegionAttachment described, Sprite sprite, Vector2 pixels)
    {
        // Units for each pixel: a width of 160 on 80 pixels gives 2. Without a size, PixelSize is
        // used.
        var size = new Vector2(described.Width > 0 ? described.Width / sprite.Size.X : described.PixelSize, described.Height > 0 ? described.Height / sprite.Size.Y : described.PixelSize);
        // The shift passes through the picture's own matrix, so it turns and scales along with it.
        var middle = Vector2.Transform(pixels * size, Bone.Matrix(described.X, described.Y, described.Rotation, described.ScaleX, described.ScaleY));
        return new RegionAttachment(described.Name, described.Path)
        {
            Color = described.Color, X = middle.X, Y = middle.Y, Rotation = described.Rotation, ScaleX = described.ScaleX, ScaleY = described.ScaleY,
            Width = described.Width, Height = described.Height, PixelSize = described.PixelSize,
        };
    }

    AtlasRegion RegionOf(Sprite sprite, string path)
    {
        if (!pages.TryGetValue(sprite.Texture, out var page))
            pages[sprite.Texture] = page = new AtlasPage(new Material(shader) { Name = sprite.Texture.Name, MainTexture = sprite.Texture });
        var uv = sprite.Uv;
        return new AtlasRegion(page, path) { U = uv.X, V = uv.Top, U2 = uv.Right, V2 = uv.Y, Width = sprite.Rect.Width, Height = sprite.Rect.Height };
    }
}
