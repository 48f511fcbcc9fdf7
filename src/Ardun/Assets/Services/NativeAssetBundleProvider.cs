namespace Ardun.Assets;

/// <summary>What an asset manager uses that was not given a provider.</summary>
public sealed class NativeAssetBundleProvider : AssetBundleProvider
{
    protected override string FailureText(string address, string reason) => $"Error when downloading assetbundle: '{address}'\r\nReason: {reason}";
}
