/*
 * Indexes the asset paths of bundles by the part behind the ".ab/" folder, less its extension; Add
 * fills the index row by row and Get looks a name up with exact case.
 */
using System.Collections.Generic;
using System.IO;
using System.Text.RegularExpressions;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The assets of one family, by folder and name without extension.</summary>
public sealed partial class AssetBundleKeyData
{
    readonly Dictionary<string, Data> datas = [];

    public sealed record Data(string assetBundleName, string assetFullPath);

    public Data? Get(string shortPath) => datas.GetValueOrDefault(shortPath);

    public void Add(ManifestData row)
    {
        foreach (var path in row.assetNames)
        {
            var match = AssetPath().Match(path);
            if (!match.Success)
            {
                Debug.Assert(false, "【AssetBundleDatabase】AssetPathが正規表現にマッチしませんでした AssetPath: " + path);
                continue;
            }
            var inner = match.Groups["asset_path"].Value;
            // "a/npc__3.ab/npc_3_talk/base.png" is stored as "npc_3_talk/base"; a path without
            // extension is kept whole.
            var shortPath = inner[..^Path.GetExtension(inner).Length];
            // The first path with a short name wins, also when two differ only in extension.
            var isNew = datas.TryAdd(shortPath, new Data(row.name, path));
            Debug.Assert(isNew, "【AssetBundleDatabase】AssetNameがすでに登録済みです AssetName: " + shortPath);
        }
    }

    [GeneratedRegex(@"^.+\.ab/(?<asset_path>.+)$")]
    private static partial Regex AssetPath();
}
