using System;
using System.Collections.Generic;

namespace Ardun.Assets;

/// <summary>Holds a further use of everything that its manager loads while it is open: a screen's pictures stay until the screen closes.</summary>
public sealed class AssetLoadingSession
{
    readonly AssetManager manager;
    readonly List<Asset.Handle> handles = [];
    bool closed;

    internal AssetLoadingSession(AssetManager manager) => this.manager = manager;

    public void AddAsset(Asset asset)
    {
        ObjectDisposedException.ThrowIf(closed, this);
        handles.Add(asset.DuplicateHandle());
    }

    /// <summary>Gives everything back; the session stays open.</summary>
    public void ReleaseLoadedAssets()
    {
        ObjectDisposedException.ThrowIf(closed, this);
        foreach (var handle in handles) handle.Close();
        handles.Clear();
    }

    public void Close()
    {
        if (closed) return;
        ReleaseLoadedAssets();
        manager.Remove(this);
        closed = true;
    }
}
