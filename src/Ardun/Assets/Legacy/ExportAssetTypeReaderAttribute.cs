using System;

namespace Ardun.Assets.Legacy;

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class ExportAssetTypeReaderAttribute : Attribute
{
    public ExportAssetTypeReaderAttribute(Type readerType, Type assetType)
    {
        ArgumentNullException.ThrowIfNull(readerType);
        ArgumentNullException.ThrowIfNull(assetType);
        Check(readerType.IsSubclassOf(typeof(AssetTypeReader)), "Reader type must be subclass of AssetTypeReader class.");
        Check(!readerType.IsAbstract, "Reader type must not be abstract.");
        Check(!readerType.ContainsGenericParameters, "Cannot export reader of open generic type.");
        Check(!assetType.IsValueType, "Asset type must be reference type.");
        Check(!AssetManager.IsEnginePrimitive(assetType), $"Reader for type '{assetType}' is not supported.");
        Check(!assetType.ContainsGenericParameters, "Cannot export reader for asset of open generic type.");
        (ReaderType, AssetType) = (readerType, assetType);
    }

    public Type ReaderType { get; }

    public Type AssetType { get; }

    public int Priority { get; set; }

    static void Check(bool condition, string message)
    {
        if (!condition) throw new ArgumentException(message);
    }
}
