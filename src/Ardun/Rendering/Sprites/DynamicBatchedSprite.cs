using System;
using System.Numerics;
using Engine;

namespace Ardun.Rendering;

/// <summary>
/// One counted use of a sprite in an atlas. Its pixels come with the next frame; whenever they or their place have changed,
/// <see cref="SpriteChanged"/> says so, and texture and coordinates have to be asked for again.
/// </summary>
public sealed class DynamicBatchedSprite : IReceiveContentChanged<DynamicBatchedSpriteInternal>, IDisposable
{
    readonly DynamicBatchedSpriteInternal sprite;
    TypedEventHandler<DynamicBatchedSprite>? spriteChanged;
    bool disposed;

    internal DynamicBatchedSprite(DynamicBatchedSpriteInternal sprite)
    {
        this.sprite = sprite;
        sprite.AddListener(this);
    }

    ~DynamicBatchedSprite() => Dispose(false);

    public event TypedEventHandler<DynamicBatchedSprite>? SpriteChanged
    {
        add
        {
            _ = Living;
            spriteChanged += value;
        }
        remove => spriteChanged -= value;
    }

    /// <summary>The pixels are there.</summary>
    public bool IsCreated => !disposed && sprite.IsCreated;

    public string Name => Living.Name;

    public Texture? Texture => Living.Segment?.ContentTexture;

    /// <summary>0 to 1 from the lower left corner of the texture.</summary>
    public Area UVRect => Living.UVRect;

    public Vector2 Pivot => Living.Pivot;

    public Border Border => Living.Border;

    public float PixelsPerUnit => Living.PixelsPerUnit;

    public int Width => Living.Width;

    public int Height => Living.Height;

    DynamicBatchedSpriteInternal Living => disposed ? throw new ObjectDisposedException("DynamicBatchedSprite+" + sprite.Name) : sprite;

    public DynamicBatchedSprite Duplicate() => Living.CreateExternalSprite();

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    void IReceiveContentChanged<DynamicBatchedSpriteInternal>.OnContentChanged(DynamicBatchedSpriteInternal content, object? parameter)
    {
        if (disposed || parameter is not HeapContentChangedEventArgs { Action: HeapContentChangedAction.Updated } change || !change.AllocationNames.Contains(content.Name)) return;
        try
        {
            spriteChanged?.Invoke(this);
        }
        catch (Exception error)
        {
            Debug.LogException(error);
        }
    }

    void Dispose(bool disposing)
    {
        if (disposed) return;
        disposed = true;
        if (disposing)
        {
            spriteChanged = null;
            sprite.RemoveListener(this);
        }
        sprite.ReleaseReference();
    }
}
