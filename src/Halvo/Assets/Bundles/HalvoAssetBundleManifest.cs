using System;
using System.Collections.Generic;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The list of all downloadable bundles, and the only place where addresses of what lies in them are made. Filled while the game
/// starts; before that nothing is found.
/// </summary>
public sealed class HalvoAssetBundleManifest : IAssetBundleManifest, IAssetBundleUriResolver
{
    const string AssetPrefix = "#asset=";

    readonly AssetBundleDatabase database = new();
    readonly Dictionary<string, ManifestData> rows = [];

    static HalvoAssetBundleManifest() => EngineHost.Reset += () =>
    {
        Instance.rows.Clear();
        Instance.database.Reset();
    };

    public static HalvoAssetBundleManifest Instance { get; } = new();

    /// <summary>By file name, in the order of the list.</summary>
    public IReadOnlyDictionary<string, ManifestData> assetbundles => rows;

    public bool isReady => database.isReady;

    /// <summary>A bundle's version is the hash of its file.</summary>
    public AssetBundleManifestCapabilities Capabilities => AssetBundleManifestCapabilities.VersionNumber;

    public void SetAssetBundleVersion(int version) => Config.SetAssetBundleVersion(version);

    /// <summary>Of several rows with one name the first counts.</summary>
    public void SetAssetbundles(IEnumerable<ManifestData> assetbundles)
    {
        rows.Clear();
        foreach (var row in assetbundles) rows.TryAdd(row.nameWithSuffix, row);
    }

    public void ResetAssetBundleDatabase() => database.Reset();

    public void RegisterAssetBundleDatabase(IEnumerable<ManifestData> assetbundles)
    {
        database.Reset();
        database.Register(assetbundles);
    }

    public bool Contains(string assetBundleName) => rows.ContainsKey(assetBundleName);

    public string GetAssetBundleVersion(string assetBundleName) => rows.GetValueOrDefault(assetBundleName)?.version ?? "";

    public Hash128 GetAssetBundleHash(string assetBundleName) => throw new NotImplementedException();

    public uint GetAssetBundleChecksum(string assetBundleName) => throw new NotImplementedException();

    public IReadOnlyList<string> GetAssetBundleDependencies(string assetBundleName) => throw new NotImplementedException();

    public Uri GetAssetBundleUri(string assetBundleName) => new(Config.GetAssetBundleUri()!, assetBundleName);

    public Uri GenerateAssetBundleUri(string assetBundleName, string assetName) => GetAssetBundleUri(assetBundleName + AssetBundleSuffix.Value + AssetPrefix + assetName);

    public Uri GetUriByFullPath(string assetBundleName, string fullPath) => GenerateAssetBundleUri(assetBundleName, fullPath);

    /// <param name="key">One of the keys of <see cref="AssetBundleDatabase"/>.</param>
    /// <param name="assetName">Folder and name without extension: "npc_3_talk/base".</param>
    public bool GetUriByKey(string key, string assetName, out Uri? uri)
    {
        uri = GetAssetBundleName(key, assetName, out var bundle, out var path) ? GetUriByFullPath(bundle!, path!) : null;
        return uri != null;
    }

    public bool GetAssetBundleName(string key, string assetName, out string? assetBundleName, out string? fullPath) =>
        Ready.Get(key, assetName, out assetBundleName, out fullPath);

    public bool Contains(string key, string assetName) => Ready.Get(key, assetName, out _, out _);

    public AssetBundleKeyDataForSkillEffect.Data? GetDataForSkillEffect(string effectName) => Ready.abKeyDataForSkillEffect?.GetData(effectName);

    public bool ContainsSkillEffect(string effectName) => Ready.abKeyDataForSkillEffect?.Contains(effectName) == true;

    /// <summary>The pictures of one garment.</summary>
    public AssetBundleKeyDataGroup.Data? GetDataGroup(string partsName) => Ready.abKeyDataForAvatarItem?.GetData(partsName);

    public bool ContainsAvatarItem(string partsName) => Ready.abKeyDataForAvatarItem?.Contains(partsName) == true;

    AssetBundleDatabase Ready
    {
        get
        {
            Debug.Assert(isReady, "ABの準備ができてない。マスタが必要。");
            return database;
        }
    }
}
