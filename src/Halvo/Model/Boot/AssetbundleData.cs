/*
 * Describes one asset bundle by name, version and size, with the asset names it lists.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class AssetbundleData
{
    public List<string> assetNames { get; set; }
    public string name { get; set; }
    public int version { get; set; }
    public int size { get; set; }
}
