using System;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

/// <summary>Loads with the game's own list of bundles.</summary>
public sealed class HalvoAssetManager : AssetManager
{
    static HalvoAssetManager? first;

    static HalvoAssetManager() => EngineHost.Reset += () => first = null;

    /// <summary>The first default manager that was asked for, also when there is a newer one.</summary>
    public static HalvoAssetManager instance => first ??= (HalvoAssetManager)Default;

    public HalvoAssetBundleProvider? provider { get; private set; }

    /// <summary>Gives the asset back when the object that shows it goes.</summary>
    public void LoadedAsset(SceneObject? owner, IDisposable? asset)
    {
        if (!owner.IsGone()) asset?.Bind(owner);
    }

    protected override void OnConfiguring(AssetManagerConfigurationBuilder builder)
    {
        builder.ConfigureAssetBundleProvider(provider = new HalvoAssetBundleProvider());
        builder.ConfigureAssetBundleManifest(HalvoAssetBundleManifest.Instance);
        builder.ConfigureAssetBundleUriResolver(HalvoAssetBundleManifest.Instance);
    }
}
