/*
 * Gathers the files of each battle effect from several bundles into one Data, keyed by the folder
 * behind ".ab/". Add is called once per bundle and fills in only the fields which that bundle
 * knows, so a Data is complete only after both the skeleton's and the pictures' bundles have been
 * added. GetData and Contains look it up by name.
 */
using System;
using System.Collections.Generic;
using System.Text.RegularExpressions;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The files of battle effects by the effect's name. The skeleton and its pictures lie in different bundles.</summary>
public sealed partial class AssetBundleKeyDataForSkillEffect
{
    readonly Dictionary<string, Data> childPathes = [];

    public sealed class Data
    {
        public string? assetBundleNameForAtlas { get; internal set; }

        public string? assetBundleNameForBytes { get; internal set; }

        public string? fullPathForAtlasTxt { get; internal set; }

        public string? fullPathForBytes { get; internal set; }

        public List<string> fullPathesForAtlas { get; } = [];
    }

    public bool Contains(string effName) => GetData(effName) != null;

    /// <summary>
    /// Only the name asked for is lowered; Add stores folder names as they stand, so they must be
    /// lower case to be found.
    /// </summary>
    public Data? GetData(string effName) => childPathes.GetValueOrDefault(effName.ToLowerInvariant());

    public void Add(ManifestData row)
    {
        foreach (var path in row.assetNames)
        {
            var match = EffectName().Match(path);
            if (!match.Success)
            {
                Debug.Assert(false, "【AssetBundleDatabaseForSkillEffect】AssetPathが正規表現にマッチしませんでした AssetPath: " + path);
                continue;
            }
            var name = match.Groups["effect_name"].Value;
            if (!childPathes.TryGetValue(name, out var data)) childPathes[name] = data = new Data();
            // Tested first and anywhere in the path, so "ef_a.skel.bytes" and even "ef_a.skel.txt"
            // count as the skeleton.
            if (path.Contains(".skel", StringComparison.OrdinalIgnoreCase)) data.fullPathForBytes = path;
            else if (path.EndsWith(".txt", StringComparison.Ordinal)) data.fullPathForAtlasTxt = path;
            else if (path.EndsWith(".png", StringComparison.Ordinal)) data.fullPathesForAtlas.Add(path);
            else Debug.Assert(false, "【AssetBundleDatabase】スキルエフェクトABにゴミが入っている AssetPath: " + path);
            // Decided by the bundle's name, not by the file: "skill_effects_bytes__a" sets the
            // name for bytes.
            if (row.name.Contains("bytes")) data.assetBundleNameForBytes = row.name;
            else if (row.name.Contains("atlas")) data.assetBundleNameForAtlas = row.name;
        }
    }

    [GeneratedRegex(@"^.+\.ab/(?<effect_name>ef_.+)/.+$")]
    private static partial Regex EffectName();
}
