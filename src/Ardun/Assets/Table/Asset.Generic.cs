using Engine;

namespace Ardun.Assets;

/// <summary>One counted use of a loaded asset of a known type.</summary>
public sealed class Asset<T>(AssetName name, bool autoRelease) : Asset(name, autoRelease) where T : EngineObject
{
    public new T AssetObject => (T)base.AssetObject!;

    public new Asset<T> Duplicate() => (Asset<T>)base.Duplicate();

    public new Asset<T> Duplicate(bool autoRelease) => (Asset<T>)base.Duplicate(autoRelease);

    protected override Asset OnDuplicate(AssetName name, bool autoRelease) => new Asset<T>(name, autoRelease);
}
