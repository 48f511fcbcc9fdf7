using System;
using System.Collections;
using System.IO;
using System.Linq;
using Engine;

namespace Ardun.Assets;

/// <summary>Loads from the bundles that are open already.</summary>
public class AssetManager
{
    public static AssetManager Default { get; } = new Halvo.HalvoAssetManager();

    public AssetLoadingSession StartLoadingSession() => new();

    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(Uri assetUri, CancellationToken? token = null) where TAsset : EngineObject
    {
        if (token is { IsCancellationRequested: true })
            return Operation<Asset<TAsset>>.Canceled;
        if (assetUri.Scheme == "resources")
            return ScriptRunner.Run<Asset<TAsset>>(LoadBuiltIn<TAsset>(assetUri.AbsolutePath));
        string bundle = Path.GetFileNameWithoutExtension(assetUri.AbsolutePath), name = Uri.UnescapeDataString(assetUri.Fragment["#asset=".Length..]);
        return Bundle.All.FirstOrDefault(open => open.Name == bundle)?.Load<TAsset>(name) is { } asset
            ? Operation<Asset<TAsset>>.Complete(new Asset<TAsset>(asset))
            : Operation<Asset<TAsset>>.Fault(new FileNotFoundException($"There is no asset {assetUri}."));
    }

    static IEnumerator LoadBuiltIn<TAsset>(string path) where TAsset : EngineObject
    {
        var request = Engine.Assets.LoadAsync<TAsset>(path);
        if (!request.Done) yield return request;
        if (request.Result is { } asset) yield return new Asset<TAsset>(asset);
    }
}
