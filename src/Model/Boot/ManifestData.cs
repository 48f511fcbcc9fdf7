/*
 * One manifest entry, with its file name built on demand.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ManifestData
{
    public string name { get; set; }
    public string version { get; set; }
    public int size { get; set; }
    public List<string> assetNames { get; set; }

    private string? _nameWithSuffix;

    /// <summary>
    /// Kept after the first read, so a later change of name has no effect: "ui" stays "ui.ab".
    /// </summary>
    public string nameWithSuffix => _nameWithSuffix ??= name + AssetBundleSuffix.Value;
}
