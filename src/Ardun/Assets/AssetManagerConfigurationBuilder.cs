using System.Collections.Generic;

namespace Ardun.Assets;

/// <summary>What an asset manager is made of. Filled once, at its first use.</summary>
public sealed class AssetManagerConfigurationBuilder
{
    public bool DisableAssetBundleCache { get; set; }

    public bool DisableAutomaticMemoryManagement { get; set; }

    public bool ForceSynchronousLoading { get; set; }

    public IAssetBundleProvider? AssetBundleProvider { get; private set; }

    public IAssetBundleManifest? AssetBundleManifest { get; private set; }

    public IAssetBundleUriResolver? AssetBundleUriResolver { get; private set; }

    public List<object> Services { get; } = [];

    public void ConfigureAssetBundleProvider(IAssetBundleProvider provider) => AssetBundleProvider = provider;

    public void ConfigureAssetBundleManifest(IAssetBundleManifest manifest) => AssetBundleManifest = manifest;

    public void ConfigureAssetBundleUriResolver(IAssetBundleUriResolver resolver) => AssetBundleUriResolver = resolver;

    public void ConfigureCustomService(object service) => Services.Add(service);
}
