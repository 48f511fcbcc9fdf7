using System;
using Engine;

namespace Ardun.Assets;

/// <summary>One counted use of a loaded asset. Give it back with <see cref="Dispose"/>; a forgotten one gives itself back, unless told not to.</summary>
public class Asset : IDisposable
{
    readonly bool autoRelease;
    AssetName? name;

    public Asset(AssetName name, bool autoRelease)
    {
        (this.name, this.autoRelease) = (name, autoRelease);
        if (!autoRelease) GC.SuppressFinalize(this);
    }

    ~Asset()
    {
        if (name != null) GlobalAssetTable.Release(name);
    }

    public bool IsAlive => name != null && GlobalAssetTable.ContainsRecord(name);

    public EngineObject? AssetObject => GlobalAssetTable.GetAsset(Living);

    public Asset Duplicate() => Duplicate(autoRelease);

    /// <summary>A further use, given back by itself.</summary>
    public Asset Duplicate(bool autoRelease)
    {
        var living = Living;
        GlobalAssetTable.TryAddRef(living);
        return OnDuplicate(living, autoRelease);
    }

    /// <summary>A further use without an object of its own.</summary>
    public Handle DuplicateHandle()
    {
        var living = Living;
        GlobalAssetTable.TryAddRef(living);
        return new Handle(living);
    }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        if (IsAlive) GlobalAssetTable.Release(name!);
        name = null;
    }

    protected virtual Asset OnDuplicate(AssetName name, bool autoRelease) => new(name, autoRelease);

    AssetName Living => IsAlive ? name! : throw new ObjectDisposedException(GetType().Name);

    /// <summary>One counted use, for those who keep many.</summary>
    public readonly struct Handle(AssetName name)
    {
        public void Close() => GlobalAssetTable.Release(name);
    }
}
