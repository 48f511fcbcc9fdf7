/*
 * Bits that a provider combines with OR to tell what it can do; AssetBundleProvider reports 4 to
 * 64, together 124.
 */
using System;

namespace Ardun.Assets;

[Flags]
public enum AssetBundleProviderCapabilities
{
    None = 0,
    PerBundleDeletion = 1,
    PerBundleExpiration = 2,
    LzmaDecompression = 4,
    HashComparison = 8,
    VersionNumberComparison = 16,
    DownloadValidation = 32,
    DownloadProgress = 64,
}
