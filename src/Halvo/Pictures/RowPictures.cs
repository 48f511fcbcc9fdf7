using System;
using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

/// <summary>How rows load their pictures. A picture is released with the object that shows it.</summary>
internal static class RowPictures
{
    /// <summary>A named picture of one bundle. It fails while nobody knows where bundles are.</summary>
    internal static Operation<Asset<Sprite>> Load(string bundle, string name, SceneObject? owner, CancellationToken? token = null) => Config.GetAssetBundleUri() == null
        ? Operation<Asset<Sprite>>.Faulted
        : Load(HalvoAssetBundleManifest.Instance.GenerateAssetBundleUri(bundle, name), owner, token);

    internal static Operation<Asset<Sprite>> LoadFace(string bundle, string name, SceneObject? owner) => Load(bundle, name, owner).OnCompleted(load =>
    {
        if (!load.Success && Config.GetAssetBundleUri() != null) Debug.LogWarning($"LoadFaceAsync() failed. uri:{HalvoAssetBundleManifest.Instance.GenerateAssetBundleUri(bundle, name)}");
    });

    /// <summary>A picture of the bundles that answer together; null when none of them has it.</summary>
    internal static Operation<Asset<Sprite>>? Find(string group, string name, SceneObject? owner, CancellationToken? token = null)
    {
        if (HalvoAssetBundleManifest.Instance.GetUriByKey(group, name, out var uri)) return Load(uri!, owner, token);
        Log.Miss($"{group} {name}");
        return null;
    }

    /// <summary>As <see cref="Find"/>, but a missing picture is an error of the call.</summary>
    internal static Operation<Asset<Sprite>> Require(string group, string name, SceneObject? owner, CancellationToken? token = null) =>
        Find(group, name, owner, token) ?? throw new FileNotFoundException("AssetBundle is not Found. abName:" + name);

    private static Operation<Asset<Sprite>> Load(Uri uri, SceneObject? owner, CancellationToken? token) =>
        AssetManager.Default.LoadAssetAsync<Sprite>(uri, token ?? CancellationToken.None).ContinueWith(load =>
            HalvoAssetManager.instance.LoadedAsset(owner, load.Result));
}
