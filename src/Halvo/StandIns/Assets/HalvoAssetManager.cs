using System;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

public sealed class HalvoAssetManager : AssetManager
{
    public static HalvoAssetManager instance => (HalvoAssetManager)Default;

    /// <summary>Releases the asset with the object that shows it.</summary>
    public void LoadedAsset(SceneObject? owner, IDisposable? asset)
    {
        if (owner is not null && !owner.IsGone())
            asset?.Bind(owner);
    }
}
