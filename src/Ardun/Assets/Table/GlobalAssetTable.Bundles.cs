using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Ardun.Assets;

public static partial class GlobalAssetTable
{
    static readonly Dictionary<string, AssetBundleInfo> AssetBundles = [];

    public static int GetAssetBundlesCount() => AssetBundles.Count;

    public static bool TryGetAssetBundle(string name, [NotNullWhen(true)] out Bundle? bundle) => (bundle = AssetBundles.GetValueOrDefault(name)?.AssetBundle) != null;

    /// <summary>Records an open bundle, which thereby needs the bundles that it builds on. They must be there already.</summary>
    public static void AddAssetBundle(string name, Bundle bundle, IEnumerable<string>? dependencies)
    {
        var info = new AssetBundleInfo(name, bundle);
        AssetBundles.Add(name, info);
        foreach (var dependency in dependencies ?? [])
        {
            AssetBundles[dependency].ReferenceCount++;
            info.Dependencies.Add(AssetBundles[dependency]);
        }
    }

    public static void PinAssetBundle(string name) => AssetBundles[name].ReferenceCount++;

    /// <summary>Closes the bundle if nobody else needs it.</summary>
    public static void UnpinAssetBundle(string name) => GiveBack(AssetBundles[name]);

    /// <summary>Closes every bundle but keeps what was loaded from them.</summary>
    public static void UnloadAssetBundles()
    {
        foreach (var info in AssetBundles.Values) info.AssetBundle.Unload(destroyAssets: false);
        AssetBundles.Clear();
    }

    /// <summary>As the other one, but does nothing if this bundle has been closed since.</summary>
    internal static void UnpinAssetBundle(string name, Bundle bundle)
    {
        if (AssetBundles.GetValueOrDefault(name) is { } info && info.AssetBundle == bundle) GiveBack(info);
    }

    static AssetBundleInfo? CountOn(AssetName name)
    {
        if (AssetBundles.TryGetValue(name.AssetBundleName!, out var bundle))
        {
            bundle.ReferenceCount++;
            return bundle;
        }
        Debug.LogWarning($"AssetBundle link missing, may cause object duplication.\r\nAsset:{name.fullName} AssetBundle:{name.AssetBundleName}");
        return null;
    }

    /// <summary>An entry that has left the table in the meantime is nobody's any more: a bundle opened since under its name must not suffer.</summary>
    static void GiveBack(AssetBundleInfo info)
    {
        if (AssetBundles.GetValueOrDefault(info.Name) != info || --info.ReferenceCount > 0) return;
        AssetBundles.Remove(info.Name);
        info.AssetBundle.Unload(destroyAssets: true);
        foreach (var dependency in info.Dependencies) GiveBack(dependency);
    }
}
