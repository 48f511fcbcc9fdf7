using System;

namespace Ardun.Assets;

/// <summary>Identifies one loaded asset. Two names with the same <see cref="fullName"/> are the same asset.</summary>
public sealed class AssetName(string? name, string? assetBundleName, string? subAssetName, Type assetType)
{
    /// <summary>Name in the bundle, or the path of a built-in asset. Empty asks for the first one of the type.</summary>
    public string Name { get; } = name ?? "";

    /// <summary>The bundle's file name; null for what is built in.</summary>
    public string? AssetBundleName { get; } = assetBundleName;

    public string? SubAssetName { get; } = subAssetName;

    public Type AssetType { get; } = assetType;

    public string fullName { get; } = $"{assetType.Name}:{assetBundleName}/{name}/{subAssetName}";

    /// <summary>The run of the engine that the asset belongs to: what is collected later must not count in the next one.</summary>
    internal int Run { get; } = GlobalAssetTable.Run;

    public override string ToString() => fullName;
}
