using Ardun.Assets;

namespace Halvo;

/// <summary>Downloads the game's bundles and counts what arrives.</summary>
public sealed class HalvoAssetBundleProvider : AssetBundleProvider
{
    /// <summary>Bytes of all requests since the last reset, those of abandoned ones included.</summary>
    public long totalDownloadedBytes { get; private set; }

    public void ResetTotalDownloadedBytes() => totalDownloadedBytes = 0;

    protected override IAssetBundleCacheController MakeCache() => new CacheController();

    protected override void OnReceived(long bytes) => totalDownloadedBytes += bytes;

    protected override string FailureText(string address, string reason) => $"HalvoAssetBundleProvider Download Failed. {address} reason:{reason}";

    sealed class CacheController : AssetBundleCacheController
    {
        /// <summary>Also closes all bundles: what was loaded from them stays.</summary>
        public override void DeleteAll()
        {
            CheckReady();
            AssetManager.UnloadAssetBundles();
            Engine.Bundle.UnloadAll(destroyAssets: true);
            if (!Engine.BundleCache.Clear()) DebugUtil.ReportBug("HalvoAssetBundleProvider.DeleteAll: clearing the engine cache failed.");
        }
    }
}
