using Ardun.Collections;
using Engine;

namespace Ardun.Assets;

/// <summary>What the table knows of one loaded asset.</summary>
sealed class AssetInfo : IReusable
{
    public int ReferenceCount { get; set; }

    public AssetName? Name { get; set; }

    public EngineObject? Asset { get; set; }

    /// <summary>The open bundle that this record counts on; none if it was made without one.</summary>
    public AssetBundleInfo? Bundle { get; set; }

    public void Cleanup() => (Asset, Bundle) = (null, null);

    public void Reset() => (ReferenceCount, Name) = (0, null);
}
