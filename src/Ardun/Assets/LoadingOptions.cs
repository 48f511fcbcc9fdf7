using System.Collections.Generic;
using Ardun.Collections;

namespace Ardun.Assets;

/// <summary>Travels with one load.</summary>
sealed class LoadingOptions : IReusable
{
    static LoadingOptions() => ObjectPool<LoadingOptions>.Initialize(() => new LoadingOptions(), 128);

    public bool AsyncLoading { get; set; }

    public bool CacheAssetBundle { get; set; }

    public bool LoadMultiple { get; set; }

    public bool IsFolder { get; set; }

    public List<AssetName> TargetAssets { get; } = [];

    public static LoadingOptions Obtain() => ObjectPool<LoadingOptions>.Obtain();

    public void Return() => ObjectPool<LoadingOptions>.Return(this);

    public void Cleanup() => TargetAssets.Clear();

    public void Reset() => AsyncLoading = CacheAssetBundle = LoadMultiple = IsFolder = false;
}
