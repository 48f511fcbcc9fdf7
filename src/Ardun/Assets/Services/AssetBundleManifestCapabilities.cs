/*
 * Separate bits that are combined with OR, so Hash with Dependencies gives 10.
 */
using System;

namespace Ardun.Assets;

[Flags]
public enum AssetBundleManifestCapabilities : uint
{
    None = 0,
    VersionNumber = 1,
    Hash = 2,
    Checksum = 4,
    Dependencies = 8,
}
