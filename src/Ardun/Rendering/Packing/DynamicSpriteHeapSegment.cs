using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Rendering;

/// <summary>One texture of an atlas: who has a place in it, and how often it is used. Places are found in the other half of the class.</summary>
public sealed partial class DynamicSpriteHeapSegment : IReceiveContentChanged<BlitPipeline>, IDisposable
{
    readonly BlitPipeline pipeline;
    readonly List<HeapLine> lines;
    readonly Dictionary<string, AllocationInfo> allocations = [];
    readonly object syncRoot = new();
    readonly List<string> pendingContentChanges = [];
    bool pendingExpanded;

    public DynamicSpriteHeapSegment(string name, DynamicSpriteBatchOptions options)
    {
        Options = options;
        (Width, Height) = (options.InitialTextureWidth, options.InitialTextureHeight);
        pipeline = BlitPipeline.CreatePipeline(name, Width, Height, options.TextureFormat);
        pipeline.TargetContentChanged.AddListener(this);
        lines = new List<HeapLine>(options.MaxTextureSize / options.PackingSize) { new(this, 0, Height, Width) };
    }

    public DynamicSpriteBatchOptions Options { get; }

    /// <summary>The present texture; another one after the atlas has grown.</summary>
    public Texture? ContentTexture => pipeline.Target;

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Tells which sprites have changed, with <see cref="HeapContentChangedEventArgs"/>.</summary>
    public ContentChangedNotification<DynamicSpriteHeapSegment> AllocationChanged { get; } = new();

    public bool IsAllocated(string name)
    {
        lock (syncRoot) return allocations.ContainsKey(name);
    }

    /// <summary>One more use. A sprite that was released comes back with its pixels.</summary>
    public void AddRef(string name)
    {
        lock (syncRoot)
        {
            if (++allocations[name].ReferenceCount == 1) allocations[name].Block.IsUnused = false;
        }
    }

    /// <summary>May be called from any thread. The pixels stay until their place is needed.</summary>
    public void Release(string name)
    {
        lock (syncRoot)
        {
            if (--allocations[name].ReferenceCount == 0) allocations[name].Block.IsUnused = true;
        }
    }

    /// <summary>The place in the texture, 0 to 1.</summary>
    public Area GetLocation(string name)
    {
        lock (syncRoot) return Share(PixelsOf(allocations[name]));
    }

    public void Dispose() => pipeline.Dispose();

    void IReceiveContentChanged<BlitPipeline>.OnContentChanged(BlitPipeline content, object? parameter)
    {
        HashSet<string> changed = pendingExpanded || parameter is true ? [.. allocations.Keys] : [.. pendingContentChanges];
        pendingExpanded = false;
        pendingContentChanges.Clear();
        AllocationChanged.Notify(this, new HeapContentChangedEventArgs(HeapContentChangedAction.Updated, changed));
    }

    internal void RemoveFromIndex(AllocationInfo allocation)
    {
        var material = Options.ReplaceMaterialCopy;
        if (Options.ShowDebugGuidelines) pipeline.PushDrawInstruction(TextureHelper.Transparent, Whole, CellOf(allocation.Block), material);
        else if (Options.ClearUnusedContent) pipeline.PushDrawInstruction(TextureHelper.Transparent, Whole, PixelsOf(allocation), material);
        allocations.Remove(allocation.Name);
        pendingContentChanges.Remove(allocation.Name);
        Guard.Run(() => AllocationChanged.Notify(this, new HeapContentChangedEventArgs(HeapContentChangedAction.Removed, new HashSet<string> { allocation.Name })));
    }

    static Area Whole => new(0, 0, 1, 1);

    static Area PixelsOf(AllocationInfo allocation) =>
        new(allocation.Block.OffsetX + allocation.Left, allocation.Block.Line.OffsetY + allocation.Bottom, allocation.Width, allocation.Height);

    static Area CellOf(HeapBlock block) => new(block.OffsetX, block.Line.OffsetY, block.Width, block.Line.Height);

    Area Share(Area pixels) => new(pixels.X / Width, pixels.Y / Height, pixels.Width / Width, pixels.Height / Height);
}
