using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Assets;
using Ardun.Rendering;
using Engine;

namespace Halvo;

/// <summary>All pictures of one look in an atlas of their own. Figures that look alike share it and count its uses.</summary>
public sealed partial class SpriteManager(DynamicSpriteBatch batch) : IDisposable
{
    /// <summary>By category, then by name.</summary>
    readonly Dictionary<string, DynamicBatchedSprite>[] sprites = [.. Enum.GetValues<BatchCategory>().Select(_ => new Dictionary<string, DynamicBatchedSprite>())];

    /// <summary>Loaded pictures that must stay until they have been copied.</summary>
    readonly Dictionary<DynamicBatchedSprite, Asset<Sprite>> pending = [];

    int references = 1;

    public bool isLoading { get; private set; }

    /// <summary>Its pictures could not be loaded.</summary>
    public bool hasFailed { get; private set; }

    public AvatarLook Look { get; private set; }

    public DynamicSpriteBatch Batch => batch;

    public void Refer() => references++;

    public bool Contains(DynamicSpriteBatchOptions options, AvatarLook look) => options.IsCompatible(batch.Options) && look == Look;

    /// <summary>The body answers first, then tops, bottoms, glove and shoes.</summary>
    public bool TryGet(string path, out DynamicBatchedSprite? sprite)
    {
        sprite = null;
        foreach (var category in sprites)
            if (category.TryGetValue(path, out sprite)) return true;
        return false;
    }

    /// <summary>Gives one use back; the atlas goes with the last.</summary>
    public void Dispose()
    {
        if (--references != 0) return;
        foreach (var asset in pending.Values) asset.Dispose();
        pending.Clear();
        batch.Dispose();
    }

    void Fill(BatchCategory category, IEnumerable<Asset<Sprite>> assets)
    {
        var filled = sprites[(int)category];
        Release(filled);
        foreach (var asset in assets)
        {
            var name = asset.AssetObject.Name;
            var batched = batch.Batch(asset.AssetObject);
            if (batched.IsCreated) asset.Dispose();
            else
            {
                pending[batched] = asset;
                batched.SpriteChanged += ReleaseSource;
            }
            if (filled.Remove(name, out var earlier)) earlier.Dispose();
            filled[name] = batched;
        }
    }

    void ReleaseSource(DynamicBatchedSprite batched)
    {
        if (!batched.IsCreated) return;
        if (pending.Remove(batched, out var asset)) asset.Dispose();
        batched.SpriteChanged -= ReleaseSource;
    }

    static void Release(Dictionary<string, DynamicBatchedSprite> map)
    {
        foreach (var sprite in map.Values) sprite.Dispose();
        map.Clear();
    }
}
