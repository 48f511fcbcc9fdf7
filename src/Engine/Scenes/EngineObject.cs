using System;
using System.Collections.Generic;
using System.Threading;

namespace Engine;

/// <summary>Everything the engine hands out and can take away again: objects, components, textures and other assets.</summary>
public abstract class EngineObject
{
    static int lastId;

    List<IDisposable>? owned;

    protected EngineObject()
    {
        MainThread.Require(GetType());
        InstanceId = Interlocked.Increment(ref lastId);
    }

    public virtual string Name { get; set; } = "";

    /// <summary>Unique in the process, never reused.</summary>
    public int InstanceId { get; }

    public HideFlags HideFlags { get; set; }

    internal bool Gone { get; private set; }

    /// <summary>Disposes the given thing when this object goes, or at once if it has gone already.</summary>
    public void OnGone(IDisposable thing)
    {
        if (Gone) thing.Dispose();
        else (owned ??= []).Add(thing);
    }

    /// <summary>Takes the object away for ever. Scene objects and components run their hooks first.</summary>
    public virtual void Destroy() => MarkGone();

    /// <summary>Frees what the object held outside managed memory. Runs once.</summary>
    protected virtual void Release()
    {
    }

    internal void MarkGone()
    {
        if (Gone) return;
        Gone = true;
        Guard.Run(Release);
        if (owned == null) return;
        var things = owned;
        owned = null;
        foreach (var thing in things) Guard.Run(thing.Dispose);
    }

    public override string ToString() => $"{Name} ({GetType().Name})";
}
