using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Ardun.Rendering;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All pictures of one look in an atlas of their own. Figures that look alike share it and count its uses.</summary>
public sealed class SpriteManager(DynamicSpriteBatch batch) : IDisposable
{
    static readonly BatchCategory[] Garments = [BatchCategory.Tops, BatchCategory.Bottoms, BatchCategory.Glove, BatchCategory.Shoes];

    /// <summary>By category, then by name.</summary>
    readonly Dictionary<string, DynamicBatchedSprite>[] sprites = [.. Enum.GetValues<BatchCategory>().Select(_ => new Dictionary<string, DynamicBatchedSprite>())];

    /// <summary>Loaded pictures that must stay until they have been copied.</summary>
    readonly Dictionary<DynamicBatchedSprite, Asset<Sprite>> pending = [];

    int references = 1;
    bool wasUnworn;

    public bool isLoading { get; private set; }

    /// <summary>Its pictures could not be loaded.</summary>
    public bool hasFailed { get; private set; }

    public AvatarLook Look { get; private set; }

    public DynamicSpriteBatch Batch => batch;

    public void Refer()
    {
        references++;
        wasUnworn = false;
    }

    /// <summary>Whether only one still holds it, and has been alone since he last asked.</summary>
    public bool IsForgotten()
    {
        var isForgotten = wasUnworn;
        wasUnworn = references == 1;
        return isForgotten && wasUnworn;
    }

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

    /// <summary>Loads what differs from the present look. Garments that do not exist stay empty; if a picture cannot be fetched, nothing changes.</summary>
    public Operation LoadSpritesAsync(AssetManager assetManager, Character.AvatarType type, AvatarLook look, CancellationToken? token = null)
    {
        var loads = new List<Operation>();
        var loaded = new List<(BatchCategory Category, List<Asset<Sprite>> Assets)>();
        var before = Look;
        // Anything unknown is refused before there is anything to clean up.
        var groups = Garments.Where(category => look.PartOf(category) != before.PartOf(category))
            .Select(category => (category, SkeletonRendererSource.GetPartsAssetPath(look.PartOf(category), type, category))).ToList();
        isLoading = true;
        Look = look;
        if (look.FileName != before.FileName)
        {
            var body = new List<Asset<Sprite>>();
            loaded.Add((BatchCategory.Body, body));
            loads.Add(assetManager.LoadAllAssetsAsync<Sprite>(SkeletonRendererSource.GetBodyAssetUri(look.FileName), token)
                .ContinueWith((Operation<Asset<Sprite>[]> load) => body.AddRange(load.Result)));
        }
        foreach (var (category, path) in groups)
        {
            var parts = new List<Asset<Sprite>>();
            loaded.Add((category, parts));
            if (HalvoAssetBundleManifest.Instance.GetDataGroup(path) is not { } group)
            {
                Log.Miss($"garment {path}");
                continue;
            }
            foreach (var full in group.fullPathes) loads.Add(LoadPart(HalvoAssetBundleManifest.Instance.GetUriByFullPath(group.assetBundleName, full), parts));
        }
        return Operation.WaitAll(loads).OnCompleted(all =>
        {
            isLoading = false;
            hasFailed = !all.Success;
            if (all.Success)
                foreach (var (category, assets) in loaded) Fill(category, assets);
            else
                foreach (var asset in loaded.SelectMany(part => part.Assets)) asset.Dispose();
        });
    }

    static Operation LoadPart(Uri uri, List<Asset<Sprite>> into) => AssetManager.Default.LoadAssetAsync<Sprite>(uri, CancellationToken.None).OnCompleted((Operation<Asset<Sprite>> load) =>
    {
        Debug.Assert(load.Success, "ファイルロード失敗");
        if (load.Success && load.Result is { } asset) into.Add(asset);
    });
}
