/*
 * Does the loading itself, as a coroutine that finds assets among the built-in ones or in a bundle
 * and turns them into handles. For a bundle, LoadAssetBundle opens it with its dependencies, Ask
 * requests the objects and Extract pairs them with names. FindBuiltIn does both for built-in
 * assets. CreateAsset then enters each pair in GlobalAssetTable before the bundle is unpinned, so
 * the order of these steps matters.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;

namespace Ardun.Assets;

public partial class AssetManager
{
    /// <summary>Yields a handle, or an array of them when several are asked for. Nothing found gives no handle or an empty array.</summary>
    IEnumerator LoadAssetAsyncInternal<TAsset>(Uri assetUri, LoadingOptions loading, CancellationToken token) where TAsset : EngineObject
    {
        // Each asset travels with the name it will be recorded under, which need not be the
        // asset's own name.
        var results = new List<(TAsset Asset, AssetName Name)>();
        var bundleName = "";
        Operation<Bundle>? opening = null;
        try
        {
            if (assetUri.Scheme == Resources)
            {
                // LoadMultiple is tested before TargetAssets[0] is read, because a request for
                // several may have an empty list. Only a single whole asset is read asynchronously
                // here; parts and folders are read at once even if AsyncLoading is set.
                if (loading is { AsyncLoading: true, LoadMultiple: false } && string.IsNullOrEmpty(loading.TargetAssets[0].SubAssetName))
                {
                    var request = Engine.Assets.LoadAsync<TAsset>(loading.TargetAssets[0].Name);
                    while (!request.Done) yield return Operation.ReportProgress(request.Progress);
                    if (request.Result != null) results.Add((request.Result, loading.TargetAssets[0]));
                }
                else
                {
                    results.AddRange(FindBuiltIn<TAsset>(Helpers.GetResourcesPathFromUri(assetUri), loading));
                }
            }
            else
            {
                bundleName = Helpers.GetAssetBundleNameFromUri(assetUri);
                // The bundle is opened as an operation of its own, so that the finally block can
                // still wait for it if this coroutine ends first.
                opening = ScriptRunner.Run<Bundle>(LoadAssetBundle(bundleName, assetUri, loading.CacheAssetBundle, null, loadDependencies: true, token), token);
                yield return opening;
                // The cause is wrapped, so whoever reads the error finds the real one as the inner
                // exception.
                if (!opening.Success) throw new AggregateException(opening.Exception!);
                IReadOnlyList<TAsset> found;
                do
                {
                    // Asked anew in each round, since one asset that is gone makes the whole list
                    // unusable.
                    var request = Ask<TAsset>(opening.Result, loading);
                    while (!request.Done) yield return Operation.ReportProgress(request.Progress);
                    found = request.Result ?? [];
                }
                // What was there already may have gone with its last user while the rest was being read.
                while (found.Any(static asset => asset.IsGone()));
                results.AddRange(Extract(found, loading, bundleName));
            }
            // ToArray is needed: CreateAsset has side effects, and a lazy sequence would record
            // the assets again each time it was read. It also puts the records in place before the
            // finally block gives up the pin.
            var handles = results.Select(result => CreateAsset(result.Asset, result.Name)).ToArray();
            // An array is yielded even when it is empty, while a single request without a find
            // yields nothing, which leaves the operation's result null.
            if (loading.LoadMultiple) yield return handles;
            else if (handles.Length > 0) yield return handles[0];
        }
        finally
        {
            // The bundle stays open as long as something recorded comes from it.
            opening?.OnCompleted((Operation<Bundle> opened) =>
            {
                // Reached through OnCompleted because the opening may still be running when this
                // coroutine is left. An opening that failed has no bundle to unpin.
                if (opened.Success) GlobalAssetTable.UnpinAssetBundle(bundleName, opened.Result);
            });
        }
    }

    /// <summary>
    /// Enters the asset in the table first and then makes the handle, the same order as in Load,
    /// where TryAddRef comes before the handle. Sessions that are open at this moment receive the
    /// same handle.
    /// </summary>
    Asset<TAsset> CreateAsset<TAsset>(TAsset asset, AssetName name) where TAsset : EngineObject
    {
        GlobalAssetTable.CreateRecord(name, asset);
        var handle = new Asset<TAsset>(name, HasOptions(Options.AutoMemoryManagement));
        foreach (var session in sessions) session.AddAsset(handle);
        return handle;
    }

    /// <summary>
    /// Returns pairs of asset and name. Single requests keep the requested name, and requests
    /// without targets get names made from what was found.
    /// </summary>
    static IEnumerable<(TAsset, AssetName)> FindBuiltIn<TAsset>(string path, LoadingOptions loading) where TAsset : EngineObject
    {
        var targets = loading.TargetAssets;
        if (!loading.LoadMultiple && string.IsNullOrEmpty(targets[0].SubAssetName)) return Engine.Assets.Load<TAsset>(path) is { } single ? [(single, targets[0])] : [];
        var all = Engine.Assets.LoadAll<TAsset>(path);
        // A part is found by reading all objects at the path and taking the first with the part's
        // name; no match gives an empty sequence.
        if (!loading.LoadMultiple) return all.Where(asset => asset.Name == targets[0].SubAssetName).Take(1).Select(asset => (asset, targets[0]));
        // Targets in a folder hold the full path, while a loaded object knows only its own name.
        // For "Room/picture" the key is therefore "picture". Outside a folder the part's name is
        // compared.
        if (targets.Count > 0) return Match(all, targets, target => loading.IsFolder ? Path.GetFileNameWithoutExtension(target.Name) : target.SubAssetName);
        // Without targets, IsFolder can only come from a path that ends in "/", so simple joining
        // works: "Room/" and "picture" give "Room/picture". Otherwise the objects are parts of the
        // one asset at the path.
        return all.Select(asset => (asset, loading.IsFolder ? new AssetName(path + asset.Name, null, null, typeof(TAsset)) : new AssetName(path, null, asset.Name, typeof(TAsset))));
    }

    /// <summary>What the bundle has to be asked for; done at once unless the load may take its time.</summary>
    static Request<IReadOnlyList<TAsset>> Ask<TAsset>(Bundle bundle, LoadingOptions loading) where TAsset : EngineObject
    {
        // A single request without an asset name also reads the whole bundle; Extract then picks
        // the first object that fits.
        var isWhole = loading.LoadMultiple || loading.TargetAssets[0].Name.Length == 0;
        var name = isWhole ? "" : loading.TargetAssets[0].Name;
        if (isWhole) return loading.AsyncLoading ? bundle.LoadAllAsync<TAsset>() : Request<IReadOnlyList<TAsset>>.Finished(bundle.LoadAll<TAsset>());
        if (!string.IsNullOrEmpty(loading.TargetAssets[0].SubAssetName))
            return loading.AsyncLoading ? bundle.LoadPartsAsync<TAsset>(name) : Request<IReadOnlyList<TAsset>>.Finished(bundle.LoadParts<TAsset>(name));
        if (!loading.AsyncLoading) return Request<IReadOnlyList<TAsset>>.Finished(bundle.Load<TAsset>(name) is { } found ? [found] : []);
        // Bridges a request for one object to one for a list, so that the caller handles every
        // case alike. An object becomes a list of one, and null becomes an empty list rather than
        // an error.
        var request = new Request<IReadOnlyList<TAsset>>();
        var single = bundle.LoadAsync<TAsset>(name);
        single.Completed += _ => request.Complete(single.Result is { } result ? [result] : []);
        return request;
    }

    static IEnumerable<(TAsset, AssetName)> Extract<TAsset>(IReadOnlyList<TAsset> objects, LoadingOptions loading, string bundleName) where TAsset : EngineObject
    {
        var targets = loading.TargetAssets;
        // The find carries the requested name instead of the object's own, because TryAddRef will
        // be asked for exactly that name the next time.
        if (!loading.LoadMultiple) return objects.Where(asset => string.IsNullOrEmpty(targets[0].SubAssetName) || asset.Name == targets[0].SubAssetName).Take(1).Select(asset => (asset, targets[0]));
        // With an empty target list everything in the bundle is taken, each object under its own
        // name.
        return targets.Count > 0 ? Match(objects, targets, target => target.Name) : objects.Select(asset => (asset, new AssetName(asset.Name, bundleName, null, typeof(TAsset))));
    }

    /// <summary>
    /// Goes through the objects, not the targets, so the result has the order of the objects.
    /// Objects a, b, c with targets c, a, x give a and c: b is dropped, and x is missing without an
    /// error. A target listed twice still gives an object once, because Find stops at the first.
    /// </summary>
    static IEnumerable<(TAsset, AssetName)> Match<TAsset>(IEnumerable<TAsset> objects, List<AssetName> targets, Func<AssetName, string?> key) where TAsset : EngineObject =>
        from asset in objects let target = targets.Find(target => key(target) == asset.Name) where target != null select (asset, target);
}
