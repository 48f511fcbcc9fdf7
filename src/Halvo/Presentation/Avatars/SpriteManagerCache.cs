using System;
using System.Collections.Generic;
using Ardun.Rendering;

namespace Halvo;

/// <summary>Keeps the looks that were used last, also when nobody wears them any more.</summary>
public sealed class SpriteManagerCache(int maxCount) : IDisposable
{
    LinkedList<SpriteManager>? sets = [];

    public bool IsDisposed() => sets == null;

    /// <summary>Whoever takes it counts its own use.</summary>
    public SpriteManager? Find(DynamicSpriteBatchOptions options, AvatarLook look)
    {
        for (var node = sets?.First; node != null; node = node.Next)
        {
            if (!node.Value.Contains(options, look)) continue;
            sets!.Remove(node);
            sets.AddFirst(node);
            return node.Value;
        }
        return null;
    }

    public void Add(SpriteManager set)
    {
        ObjectDisposedException.ThrowIf(sets == null, this);
        if (sets.Count >= maxCount)
        {
            var last = sets.Last!.Value;
            sets.RemoveLast();
            last.Dispose();
        }
        set.Refer();
        sets.AddFirst(set);
    }

    /// <summary>Forgets a look that could not be loaded, so that the next figure tries again.</summary>
    public void Remove(SpriteManager set)
    {
        if (sets?.Remove(set) == true) set.Dispose();
    }

    /// <summary>Lets go of the looks that nobody has worn since the last call.</summary>
    public void GiveUpForgotten()
    {
        for (var node = sets?.Last; node != null;)
        {
            var (set, before) = (node.Value, node.Previous);
            if (set.IsForgotten())
            {
                sets!.Remove(node);
                set.Dispose();
            }
            node = before;
        }
    }

    public void Dispose()
    {
        if (sets == null) return;
        foreach (var set in sets) set.Dispose();
        sets = null;
    }
}
