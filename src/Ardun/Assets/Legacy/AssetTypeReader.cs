using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;

namespace Ardun.Assets.Legacy;

/// <summary>Loads assets of a type that the engine does not know. Announced with <see cref="ExportAssetTypeReaderAttribute"/>.</summary>
public abstract class AssetTypeReader
{
    static readonly Dictionary<Type, AssetTypeReader> Readers = [];

    /// <summary>The highest priority wins.</summary>
    static AssetTypeReader()
    {
        var exports = AppDomain.CurrentDomain.GetAssemblies().SelectMany(assembly => assembly.GetCustomAttributes<ExportAssetTypeReaderAttribute>());
        foreach (var export in exports.OrderByDescending(export => export.Priority))
        {
            if (!Readers.ContainsKey(export.AssetType)) Readers.Add(export.AssetType, (AssetTypeReader)Activator.CreateInstance(export.ReaderType)!);
        }
    }

    public static AssetTypeReader? GetForAssetType(Type assetType) => Readers.GetValueOrDefault(assetType);

    public virtual AssetCategory GetAssetCategory(Type assetType) => AssetCategory.Native;

    public abstract AssetLoadingResult? LoadAsset(AssetUri uri, Type assetType, object? parameter, AssetManager assetManager);

    public abstract Operation<AssetLoadingResult> LoadAssetAsync(AssetUri uri, Type assetType, object? parameter, AssetManager assetManager, CancellationToken? cancellationToken);

    public abstract void UnloadAsset(object asset);
}
