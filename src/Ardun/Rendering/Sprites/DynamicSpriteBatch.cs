using System;
using Engine;

namespace Ardun.Rendering;

/// <summary>An atlas that is filled while the game runs, so that many sprites can be drawn with one texture.</summary>
public sealed class DynamicSpriteBatch : IDisposable
{
    static int nextNumber = 1;

    readonly DynamicSpriteHeap heap;
    bool disposed;

    public DynamicSpriteBatch() : this("Sprite Batch " + nextNumber, DynamicSpriteBatchOptions.Default)
    {
    }

    public DynamicSpriteBatch(DynamicSpriteBatchOptions options) : this("Sprite Batch " + nextNumber, options)
    {
    }

    public DynamicSpriteBatch(string name) : this(name, DynamicSpriteBatchOptions.Default)
    {
    }

    public DynamicSpriteBatch(string name, DynamicSpriteBatchOptions options)
    {
        if (string.IsNullOrEmpty(name)) throw new ArgumentException("name cannot be empty.");
        ArgumentNullException.ThrowIfNull(options, "option");
        nextNumber++;
        heap = new DynamicSpriteHeap(name, options);
    }

    public string Name => heap.Name;

    public DynamicSpriteBatchOptions Options => heap.Options;

    /// <summary>Copies everything that waits into all atlases, now instead of in the next frame.</summary>
    public static void Sync() => BlitPipeline.EnsureContentsUpToDate();

    /// <summary>The sprite must stay loaded until its pixels have been copied.</summary>
    public DynamicBatchedSprite Batch(Sprite? sprite)
    {
        CheckDisposed();
        return heap.AllocSprite(sprite.OrNull() ?? throw new ArgumentNullException(nameof(sprite)));
    }

    /// <summary>Loads the sprite first. If there is none, the operation succeeds and its result is null.</summary>
    public Operation<DynamicBatchedSprite> BatchAsync(Uri spriteAssetUri, CancellationToken? cancellationToken = null)
    {
        CheckDisposed();
        ArgumentNullException.ThrowIfNull(spriteAssetUri);
        return heap.AllocSpriteAsync(spriteAssetUri, cancellationToken ?? CancellationToken.None);
    }

    public void Dispose()
    {
        if (disposed) return;
        disposed = true;
        heap.Dispose();
    }

    void CheckDisposed()
    {
        if (disposed) throw new ObjectDisposedException(Name);
    }
}
