using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Ardun.Assets;

public partial class AssetManager
{
    /// <summary>Opens a bundle, one routine at a time for each, and pins it for whoever asked.</summary>
    IEnumerator LoadAssetBundle(string name, Uri assetUri, bool useCache, string? outerLock, bool loadDependencies, CancellationToken token)
    {
        var lockName = GetAssetBundleLockName(name);
        if (lockName == outerLock) throw new ArgumentException("Deadlock when loading assetbundle: " + name);
        CoroutineLock held;
        while (!CoroutineLock.TryObtain(lockName, out held)) yield return null;
        var dependencies = new List<(string Name, Operation<Bundle> Opening)>();
        Operation<Bundle>? opening = null;
        try
        {
            if (!GlobalAssetTable.TryGetAssetBundle(name, out var bundle))
            {
                var provider = GetService<IAssetBundleProvider>()!;
                var key = useCache ? GetCacheKey(name) : default;
                while (key.IsValid && provider.Cache is { IsCacheReady: false }) yield return null;

                foreach (var dependency in loadDependencies ? GetAssetBundleDependencies(name) : [])
                {
                    var uri = GetDependencyUri(dependency, assetUri);
                    var fileName = Helpers.GetAssetBundleNameFromUri(uri);
                    dependencies.Add((fileName, ScriptRunner.Run<Bundle>(LoadAssetBundle(fileName, uri, useCache, lockName, loadDependencies: false, token), token)));
                }
                if (dependencies.Count > 0) yield return Operation.WaitAll(dependencies.Select(dependency => dependency.Opening)).Await();

                var address = Helpers.TrimFragment(assetUri);
                opening = key.IsValid ? provider.LoadAssetBundleAsync(address, GetChecksum(name), key, token) : provider.LoadAssetBundleAsync(address, GetChecksum(name), token);
                while (!opening.IsCompleted) yield return Operation.ReportProgress(opening.Progress);
                if (!opening.Success) throw new AggregateException(opening.Exception!);
                bundle = opening.Result ?? throw new InvalidOperationException("Load AssetBundle failed. " + assetUri);
                opening = null;
                GlobalAssetTable.AddAssetBundle(name, bundle, dependencies.Select(dependency => dependency.Name));
            }
            GlobalAssetTable.PinAssetBundle(name);
            yield return bundle;
        }
        finally
        {
            held.Release();
            // A bundle that comes when nobody waits any more is closed again.
            opening?.OnCompleted((Operation<Bundle> late) =>
            {
                if (late.Success) late.Result?.Unload(destroyAssets: true);
            });
            // From here on the bundle itself needs them, or nobody does.
            foreach (var (dependency, load) in dependencies)
            {
                load.OnCompleted((Operation<Bundle> opened) =>
                {
                    if (opened.Success) GlobalAssetTable.UnpinAssetBundle(dependency, opened.Result);
                });
            }
        }
    }

    static string GetAssetBundleLockName(string name) => name + ".ablck";

    /// <summary>The manifest that knows this bundle and offers this.</summary>
    IAssetBundleManifest? ManifestOf(string name, AssetBundleManifestCapabilities capability) =>
        GetService<IAssetBundleManifest>() is { } manifest && Helpers.HasCapabilities(manifest, capability) && manifest.Contains(name) ? manifest : null;

    /// <summary>Under which version the bundle is kept; invalid if it has none.</summary>
    Hash128 GetCacheKey(string name)
    {
        if (GetService<IAssetBundleProvider>() is not { } provider) return default;
        if (Helpers.HasCapabilities(provider, AssetBundleProviderCapabilities.HashComparison) && ManifestOf(name, AssetBundleManifestCapabilities.Hash) is { } hashes)
            return hashes.GetAssetBundleHash(name);
        return Helpers.HasCapabilities(provider, AssetBundleProviderCapabilities.VersionNumberComparison) && ManifestOf(name, AssetBundleManifestCapabilities.VersionNumber) is { } versions
            ? Hash128.Parse(versions.GetAssetBundleVersion(name))
            : default;
    }

    uint GetChecksum(string name) => ManifestOf(name, AssetBundleManifestCapabilities.Checksum)?.GetAssetBundleChecksum(name) ?? 0;

    /// <summary>All that the bundle builds on, directly or not, each once.</summary>
    List<string> GetAssetBundleDependencies(string name)
    {
        var found = new List<string>();
        Collect(name);
        return found;

        void Collect(string current)
        {
            foreach (var dependency in ManifestOf(current, AssetBundleManifestCapabilities.Dependencies)?.GetAssetBundleDependencies(current) ?? [])
            {
                if (found.Contains(dependency)) continue;
                found.Add(dependency);
                Collect(dependency);
            }
        }
    }

    /// <summary>Beside the bundle that needs it, unless a resolver knows better.</summary>
    Uri GetDependencyUri(string name, Uri assetUri)
    {
        if (!Uri.TryCreate(name, UriKind.RelativeOrAbsolute, out var uri)) throw new ArgumentException("Invalid assetbundle dependency name: " + name);
        if (uri.IsAbsoluteUri) return uri;
        return GetService<IAssetBundleUriResolver>() is { } resolver ? Resolve(name, resolver) : new Uri(Helpers.TrimFragment(assetUri), uri);
    }
}
