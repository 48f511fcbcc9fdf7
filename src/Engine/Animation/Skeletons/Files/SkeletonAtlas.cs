using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// Pictures of a skeleton on shared pages, listed as text: a page, then its regions in pixels from the upper left corner.
/// <code>page effect.png
/// spark 0 0 64 64
/// ring  64 0 100 80   120 90 10 5</code>
/// The last four numbers tell of empty edges that were cut off: whole size, and what is missing on the left and at the bottom.
/// </summary>
public sealed class SkeletonAtlas : IAttachmentMaker
{
    readonly Dictionary<string, AtlasRegion> regions = [];

    /// <param name="getMaterial">Gives the material of a page by its name; null leaves its pictures out.</param>
    /// <exception cref="FormatException">The text is no list of regions.</exception>
    public static SkeletonAtlas Parse(string text, Func<string, Material?> getMaterial)
    {
        var atlas = new SkeletonAtlas();
        AtlasPage? page = null;
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0) continue;
            if (words[0] == "page" && words.Length == 2)
            {
                page = getMaterial(words[1]) is { } material ? new AtlasPage(material) { Name = words[1] } : null;
            }
            else if (words.Length is not (5 or 9)) throw new FormatException($"\"{line.Trim()}\" is no region of an atlas.");
            else if (page != null) atlas.Add(page, words[0], Array.ConvertAll(words[1..], LayoutValues.Number));
        }
        return atlas;
    }

    /// <summary>An atlas whose pages show the given pictures, in their order.</summary>
    public static SkeletonAtlas Parse(string text, IReadOnlyList<Texture> pictures, string shader = "Sprites/Default")
    {
        var next = 0;
        return Parse(text, name => next < pictures.Count ? new Material(shader) { Name = name, MainTexture = pictures[next++] } : null);
    }

    public void Add(AtlasRegion region) => regions[region.Name] = region;

    public AtlasRegion? Find(string name) => regions.GetValueOrDefault(name);

    RegionAttachment? IAttachmentMaker.MakeRegion(Skin skin, RegionAttachment described)
    {
        described.Region = Find(described.Path);
        return described;
    }

    MeshAttachment? IAttachmentMaker.MakeMesh(Skin skin, MeshAttachment described)
    {
        described.Region = Find(described.Path);
        return described;
    }

    void Add(AtlasPage page, string name, float[] n)
    {
        if (page.Material.MainTexture is not { } texture) return;
        var (width, height) = ((float)texture.Width, (float)texture.Height);
        Add(new AtlasRegion(page, name)
        {
            U = n[0] / width, V = 1 - n[1] / height, U2 = (n[0] + n[2]) / width, V2 = 1 - (n[1] + n[3]) / height,
            Width = n[2], Height = n[3],
            OriginalWidth = n.Length > 4 ? n[4] : n[2], OriginalHeight = n.Length > 4 ? n[5] : n[3],
            OffsetX = n.Length > 4 ? n[6] : 0, OffsetY = n.Length > 4 ? n[7] : 0,
        });
    }
}
