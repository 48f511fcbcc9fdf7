using System;
using Engine;

namespace Ardun.Assets;

/// <summary>One counted use of a loaded asset.</summary>
public class Asset<T>(T assetObject) : IDisposable where T : EngineObject
{
    public T AssetObject { get; } = assetObject;

    public void Dispose()
    {
    }
}
