/*
 * Builds a skeleton effect from an atlas text, a skeleton file and a texture that come in asset
 * bundles. CreateAsync starts the three loads, and when all have ended Make parses them and puts
 * the scene objects together. The loaded assets are then bound to the effect or disposed, and only
 * after that is the result handed out.
 */
using System;
using System.IO;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

public sealed partial class BattleSpineEffect
{
    const float Scale = 0.01f;

    /// <summary>An effect that comes in bundles; null when that fails.</summary>
    public static Operation<BattleEffectBase?> CreateAsync(string name, SceneObject? parentTransform)
    {
        if (HalvoAssetBundleManifest.Instance.GetDataForSkillEffect(name) is not { } files) return Operation<BattleEffectBase?>.Complete(null);
        var atlas = Load<TextAsset>(files.assetBundleNameForAtlas, files.fullPathForAtlasTxt, "Atlas.txtファイルロード失敗");
        var skeleton = Load<TextAsset>(files.assetBundleNameForBytes, files.fullPathForBytes, ".skel.bytesファイルロード失敗");
        // Only the first page is loaded; if there is none, the path is null and Load answers with
        // a faulted operation.
        var page = Load<Texture>(files.assetBundleNameForAtlas, files.fullPathesForAtlas.FirstOrDefault(), "atlasファイルロード失敗");
        var made = new OperationCompletionSource<BattleEffectBase?>();
        Operation.WaitAll([atlas, skeleton, page]).OnCompleted(all =>
        {
            if (!all.Success) Debug.LogError("エフェクトロード失敗");
            // Gathered even when a load has failed, so that those that did arrive are disposed
            // below.
            var assets = new IDisposable?[] { Loaded(atlas), Loaded(skeleton), Loaded(page) };
            var effect = all.Success ? Make(name, parentTransform, Loaded(atlas)?.AssetObject, Loaded(skeleton)?.AssetObject, Loaded(page)?.AssetObject) : null;
            foreach (var asset in assets)
            {
                // The effect keeps its pictures as long as it is there.
                if (effect != null) asset?.Bind(effect.Object);
                else asset?.Dispose();
            }
            made.SetResult(effect);
        });
        return made.Operation;
    }

    static Operation<Asset<T>> Load<T>(string? bundle, string? path, string complaint) where T : EngineObject
    {
        // Without a bundle or a path there is no address to ask for, so it counts as a failed load
        // and CreateAsync ends with null.
        if (bundle == null || path == null) return Operation<Asset<T>>.Faulted;
        var uri = HalvoAssetBundleManifest.Instance.GetUriByFullPath(bundle, path);
        return AssetManager.Default.LoadAssetAsync<T>(uri, CancellationToken.None).OnCompleted(load => Debug.Assert(load.Success, complaint + uri));
    }

    /// <summary>
    /// The result is read only after success; null stands for an asset that did not come.
    /// </summary>
    static Asset<T>? Loaded<T>(Operation<Asset<T>> load) where T : EngineObject => load.Success ? load.Result : null;

    static BattleSpineEffect? Make(string name, SceneObject? parent, TextAsset? atlas, TextAsset? skeleton, Texture? page)
    {
        if (atlas == null || skeleton == null || page == null) return null;
        SkeletonData data;
        // Only malformed content is turned into null. Other exceptions go on to the caller.
        try
        {
            data = new SkeletonReader(SkeletonAtlas.Parse(atlas.Text, [page]), Scale).Read(name, skeleton.Bytes);
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            Debug.LogError(error.Message);
            return null;
        }
        var made = new SceneObject("Skeleton", parent);
        // The skeleton has to be in place before the effect is added above it, since the effect's
        // OnCreate looks below itself for a SkeletonAnimation.
        new SceneObject(name, made).Add<SkeletonAnimation>().Data = data;
        var effect = made.Add<BattleSpineEffect>();
        effect.effectName = name;
        return effect;
    }
}
