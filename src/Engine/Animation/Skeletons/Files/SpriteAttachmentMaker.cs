using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Gives the attachments of a skeleton sprites as their pictures, found by path.</summary>
public sealed class SpriteAttachmentMaker(Func<string, Sprite?> find, string shader = "Sprites/Default") : IAttachmentMaker
{
    readonly Dictionary<Texture, AtlasPage> pages = [];

    public RegionAttachment MakeRegion(Skin skin, RegionAttachment described)
    {
        described.Region = RegionOf(described.Path);
        return described;
    }

    public MeshAttachment MakeMesh(Skin skin, MeshAttachment described)
    {
        described.Region = RegionOf(described.Path);
        return described;
    }

    AtlasRegion? RegionOf(string path)
    {
        if (find(path) is not { Gone: false } sprite) return null;
        if (!pages.TryGetValue(sprite.Texture, out var page))
            pages[sprite.Texture] = page = new AtlasPage(new Material(shader) { Name = sprite.Texture.Name, MainTexture = sprite.Texture });
        var uv = sprite.Uv;
        return new AtlasRegion(page, path) { U = uv.X, V = uv.Top, U2 = uv.Right, V2 = uv.Y, Width = sprite.Rect.Width, Height = sprite.Rect.Height };
    }
}
