using System.Collections.Generic;
using Engine;

namespace Ardun.Assets;

/// <summary>What the table knows of one open bundle, and who needs it: records, dependents and running loads.</summary>
sealed class AssetBundleInfo(string name, Bundle bundle)
{
    public string Name { get; } = name;

    public Bundle AssetBundle { get; } = bundle;

    public int ReferenceCount { get; set; }

    public List<AssetBundleInfo> Dependencies { get; } = [];
}
