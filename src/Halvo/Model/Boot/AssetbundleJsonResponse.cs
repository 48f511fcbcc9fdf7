/*
 * Wraps the asset bundle list under one version number of its own.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class AssetbundleJsonResponse
{
    public int version { get; set; }
    public List<AssetbundleData> assetbundles { get; set; }
}
