/*
 * Keeps a pool of stamps for each concrete class among the asset's templates, the text stamp
 * included. The constructor fills the table once, and Get then only looks up.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

public sealed class EmoticonInstancePool : IDisposable
{
    readonly Dictionary<Type, OverAvatarUiPool<EmoticonAnimation>> pools = [];

    public EmoticonInstancePool(EmoticonAnimationAsset asset)
    {
        foreach (var template in asset.animations) Add(template);
        Add(asset.text);
    }

    /// <summary>Null for a kind that nobody has drawn.</summary>
    public EmoticonAnimation? Get(Type type, SceneObject parent, object owner) => pools.TryGetValue(type, out var pool) ? pool.Get(parent, owner) : null;

    public void Dispose()
    {
        foreach (var pool in pools.Values) pool.Dispose();
        pools.Clear();
    }

    /// <summary>
    /// The key is the runtime class, so a template of EmoticonAnimationNice is found under that
    /// type and not under EmoticonAnimation. A second template of the same class throws here.
    /// </summary>
    void Add(EmoticonAnimation template) => pools.Add(template.GetType(), new OverAvatarUiPool<EmoticonAnimation>(template, autoRelease: true));
}
