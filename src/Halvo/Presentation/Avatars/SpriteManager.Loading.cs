/*
 * Loads the sprites of those categories in which a new look differs from the present one, and
 * hands them to Fill together once the loads have ended. Paths are worked out first, then the
 * state changes, then the loads start, each adding to the list of its category. Until the end
 * these lists hold the assets; success passes them to Fill, failure disposes them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SpriteManager
{
    static readonly BatchCategory[] Garments = [BatchCategory.Tops, BatchCategory.Bottoms, BatchCategory.Glove, BatchCategory.Shoes];

    /// <summary>Loads what differs from the present look. Garments that do not exist stay empty; if a picture cannot be fetched, nothing changes.</summary>
    public Operation LoadSpritesAsync(AssetManager assetManager, Character.AvatarType type, AvatarLook look, CancellationToken? token = null)
    {
        var loads = new List<Operation>();
        var loaded = new List<(BatchCategory Category, List<Asset<Sprite>> Assets)>();
        // Kept because Look is overwritten below, while the body is still to be compared with the
        // old one.
        var before = Look;
        // Anything unknown is refused before there is anything to clean up.
        var groups = Garments.Where(category => look.PartOf(category) != before.PartOf(category))
            .Select(category => (category, SkeletonRendererSource.GetPartsAssetPath(look.PartOf(category), type, category))).ToList();
        // ToList has already run the path lookups, so an exception there leaves isLoading and Look
        // untouched.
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
            // The empty list is already in loaded, so Fill still runs for this category and clears
            // the garment worn before.
            if (HalvoAssetBundleManifest.Instance.GetDataGroup(path) is not { } group) continue;
            foreach (var full in group.fullPathes) loads.Add(LoadPart(HalvoAssetBundleManifest.Instance.GetUriByFullPath(group.assetBundleName, full), parts));
        }
        return Operation.WaitAll(loads).OnCompleted(all =>
        {
            isLoading = false;
            hasFailed = !all.Success;
            // Fill takes the assets over: it disposes each at once if its copy exists, otherwise
            // it keeps it in pending.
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
