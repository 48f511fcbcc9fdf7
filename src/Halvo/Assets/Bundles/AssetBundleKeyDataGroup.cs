/*
 * Collects the picture paths of each garment folder; Add appends to a folder's entry, whichever
 * row its files come from, and GetData and Contains look it up by the lowered name.
 */
using System.Collections.Generic;
using System.Text.RegularExpressions;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pictures of garments by the garment's folder.</summary>
public sealed partial class AssetBundleKeyDataGroup
{
    readonly Dictionary<string, Data> childPathes = [];

    public sealed class Data
    {
        public string assetBundleName { get; internal set; } = "";

        public List<string> fullPathes { get; } = [];
    }

    public bool Contains(string partsName) => GetData(partsName) != null;

    public Data? GetData(string partsName) => childPathes.GetValueOrDefault(partsName.ToLowerInvariant());

    public void Add(ManifestData row)
    {
        foreach (var path in row.assetNames)
        {
            // The match is greedy, so the group runs to the last slash: "x.ab/hat_1/a.png" gives
            // "hat_1", and "x.ab/hat_1/sub/a.png" gives "hat_1/sub".
            var match = GroupName().Match(path);
            if (!match.Success)
            {
                Debug.Assert(false, "【AssetBundleDatabase】AssetPathが正規表現にマッチしませんでした AssetPath: " + path);
                continue;
            }
            var name = match.Groups["group_name"].Value;
            if (!childPathes.TryGetValue(name, out var data)) childPathes[name] = data = new Data();
            data.fullPathes.Add(path);
            // One name is kept per folder, that of the row added last.
            data.assetBundleName = row.name;
        }
    }

    [GeneratedRegex(@"^.+\.ab/(?<group_name>.+)/.+$")]
    private static partial Regex GroupName();
}
