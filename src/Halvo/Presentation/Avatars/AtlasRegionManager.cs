using System;
using System.Collections.Generic;
using Ardun.Rendering;
using Engine;

namespace Halvo;

/// <summary>The materials that show a figure, one for each texture of its atlas.</summary>
public sealed class AtlasRegionManager(Material material) : IDisposable
{
    readonly List<AtlasPage> pages = [];
    Material material = material;

    /// <summary>What new pages copy. Exchanging it exchanges those of all pages.</summary>
    public Material Material
    {
        get => material;
        set
        {
            if (value == material) return;
            material = value;
            for (var i = pages.Count - 1; i >= 0; i--)
            {
                var old = pages[i].Material;
                if (old.MainTexture is { } texture)
                {
                    pages[i].Material = Copy(texture, old.Name);
                    old.Destroy();
                }
                else pages.RemoveAt(i);
            }
            CollectMaterials();
        }
    }

    public Material[] RenderMaterials { get; private set; } = [];

    public AtlasRegion CreateRegion(string name, DynamicBatchedSprite sprite)
    {
        var (texture, uv) = (sprite.Texture!, sprite.UVRect);
        return new AtlasRegion(GetAtlasPage(texture), name)
        {
            U = uv.X, V = uv.Top, U2 = uv.Right, V2 = uv.Y,
            Width = MathF.Floor(uv.Width * texture.Width), Height = MathF.Floor(uv.Height * texture.Height),
        };
    }

    public void Dispose()
    {
        foreach (var page in pages) page.Material.Destroy();
    }

    AtlasPage GetAtlasPage(Texture texture)
    {
        pages.RemoveAll(static page => page.Material.MainTexture == null);
        var page = pages.Find(page => page.Material.MainTexture == texture);
        // In the colours that the figure has now.
        if (page == null) pages.Add(page = new AtlasPage(Copy(pages.Count > 0 ? pages[0].Material : material, texture, texture.Name)));
        CollectMaterials();
        return page;
    }

    Material Copy(Texture texture, string name) => Copy(material, texture, name);

    static Material Copy(Material model, Texture texture, string name) => new(model) { Name = name, MainTexture = texture };

    void CollectMaterials()
    {
        if (RenderMaterials.Length != pages.Count) RenderMaterials = new Material[pages.Count];
        for (var i = 0; i < pages.Count; i++) RenderMaterials[i] = pages[i].Material;
    }
}
