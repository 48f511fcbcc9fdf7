using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Knows the bundles that are open already.</summary>
public sealed class HalvoAssetBundleManifest
{
    public static HalvoAssetBundleManifest Instance { get; } = new();

    public void SetAssetBundleVersion(int version) => Config.SetAssetBundleVersion(version);

    public void SetAssetbundles(IReadOnlyList<Models.Data.ManifestData> manifests) { }

    public void RegisterAssetBundleDatabase(IReadOnlyList<Models.Data.ManifestData> manifests) { }

    public Uri GenerateAssetBundleUri(string assetBundleName, string assetName) =>
        new($"bundle:///{assetBundleName}{Models.Data.AssetBundleSuffix.Value}#asset={Uri.EscapeDataString(assetName)}");

    /// <summary>Whether there are pictures of a gear for avatars.</summary>
    public bool ContainsAvatarItem(string partName) => Bundle.All.Any(bundle => bundle.Name.StartsWith("avatar_item_", StringComparison.Ordinal)
        && bundle.AssetNames.Any(path => path.StartsWith(partName + "/", StringComparison.Ordinal)));

    /// <summary>The bundles of a group begin with its key and two underscores.</summary>
    public bool GetUriByKey(string key, string assetName, out Uri? uri)
    {
        var prefix = key switch { "item_icon" => "icon_item__", "soul_icon" => "icon_soul__", "tip" => "tips__", "chara_growthtree_node" => "chara_growth_tree_node__", _ => key + "__" };
        var found = Bundle.All.FirstOrDefault(bundle => bundle.Name.StartsWith(prefix, StringComparison.Ordinal)
            && bundle.AssetNames.Any(path => Path.ChangeExtension(path, null) == assetName));
        uri = found is null ? null : GenerateAssetBundleUri(found.Name, assetName);
        return uri is not null;
    }
}
