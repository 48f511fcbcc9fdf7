/*
 * One entry of the asset bundle list, with its file name built on demand.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class AssetbundleData
{
    public List<string> assetNames { get; set; }
    public string name { get; set; }
    public int version { get; set; }
    public int size { get; set; }

    private string? _nameWithSuffix;

    /// <summary>
    /// Built once and kept, so name must be final before the first read: "ui" gives "ui.ab".
    /// </summary>
    public string nameWithSuffix => _nameWithSuffix ??= name + AssetBundleSuffix.Value;
}
