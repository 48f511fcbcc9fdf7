/*
 * Gives out counted handles to sprites, keeping one place per name across a growing list of
 * segments. AllocSprite names a sprite by its instance, AllocSpriteAsync by its address; both end
 * in AllocSpriteImpl, which reuses a known sprite or has Place find room. The heap listens to the
 * sprites it makes: once the pixels are copied it disposes the loaded source, and once the place
 * is lost it forgets the sprite.
 */
using System;
using System.Collections.Generic;
using Ardun.Assets;
using Engine;

namespace Ardun.Rendering;

/// <summary>The textures of one atlas with the sprites in them.</summary>
sealed class DynamicSpriteHeap : IReceiveContentChanged<DynamicBatchedSpriteInternal>, IDisposable
{
    readonly List<DynamicSpriteHeapSegment> segments = [];

    /// <summary>Sources that must stay loaded until their pixels have been copied.</summary>
    readonly Dictionary<string, Asset> renderingAssets = [];
    /// <summary>
    /// Sprites without any use left stay here while their pixels do, so that asking again revives
    /// them without a new copy.
    /// </summary>
    readonly Dictionary<string, DynamicBatchedSpriteInternal> sprites = [];
    int recentUsedSeg;
    bool disposed;

    public DynamicSpriteHeap(string name, DynamicSpriteBatchOptions options)
    {
        options.ValidateAndMarkAsReadOnly();
        (Name, Options) = (name, options);
    }

    public string Name { get; }

    public DynamicSpriteBatchOptions Options { get; }

    public DynamicBatchedSprite AllocSprite(Sprite sprite) => AllocSpriteImpl("Inst_<Sprite>+" + sprite.InstanceId, sprite);

    public Operation<DynamicBatchedSprite> AllocSpriteAsync(Uri uri, CancellationToken token)
    {
        if (token.IsCancellationRequested) return Operation<DynamicBatchedSprite>.Canceled;
        var name = uri.OriginalString;
        if (sprites.TryGetValue(name, out var known)) return Operation<DynamicBatchedSprite>.Complete(known.CreateExternalSprite());
        // Several loads of one address may be under way together, as the name is only registered
        // in Take.
        return Options.AssetManager.LoadAssetAsync<Sprite>(uri, token).Select(load => Take(name, load.Result));
    }

    public void Dispose()
    {
        disposed = true;
        // Segments go before the sources that their waiting copies read from, and the options last
        // because their materials serve the segments.
        foreach (var segment in segments) segment.Dispose();
        foreach (var asset in renderingAssets.Values) asset.Dispose();
        renderingAssets.Clear();
        if (!Options.IsShared) Options.Dispose();
    }

    void IReceiveContentChanged<DynamicBatchedSpriteInternal>.OnContentChanged(DynamicBatchedSpriteInternal content, object? parameter)
    {
        // The source is needed only between placing and copying, so it goes when the pixels are
        // there or the place is lost.
        if ((content.IsCreated || !content.IsAllocated) && renderingAssets.Remove(content.Name, out var asset)) asset.Dispose();
        if (content.IsAllocated) return;
        content.RemoveListener(this);
        if (sprites.GetValueOrDefault(content.Name) == content) sprites.Remove(content.Name);
    }

    /// <summary>Null if there was no such sprite.</summary>
    DynamicBatchedSprite Take(string name, Asset<Sprite>? asset)
    {
        if (asset == null) return null!;
        try
        {
            // The heap may have been disposed while the load ran; the catch then gives the asset
            // back.
            ObjectDisposedException.ThrowIf(disposed, this);
            var handle = AllocSpriteImpl(name, asset.AssetObject);
            // The asset is kept only while its pixels wait to be copied. A second load of the same
            // name fails in TryAdd and is disposed at once.
            if (handle.IsCreated || !renderingAssets.TryAdd(name, asset)) asset.Dispose();
            return handle;
        }
        catch
        {
            asset.Dispose();
            throw;
        }
    }

    DynamicBatchedSprite AllocSpriteImpl(string name, Sprite sprite)
    {
        if (sprites.TryGetValue(name, out var known)) return known.CreateExternalSprite();
        // Tested before Place, which would otherwise add a segment for a sprite that cannot fit.
        // At a limit of 2048, a width of 3000 passes with a scale of 0.5 (1500) but not with 1.
        if (!CanRenderSize(sprite.Rect.Width) || !CanRenderSize(sprite.Rect.Height)) throw TooLarge();
        var made = new DynamicBatchedSpriteInternal(name, sprite);
        if (!Place(made, sprite)) throw TooLarge();
        made.AddListener(this);
        sprites.Add(name, made);
        return made.CreateExternalSprite();
    }

    bool Place(DynamicBatchedSpriteInternal made, Sprite sprite)
    {
        // Copied because the loop moves the field. With three segments and a start at 1, failures
        // in 1 and 2 move it to 2 and then 0; if 0 has room, the next search starts there.
        var first = recentUsedSeg;
        for (var i = 0; i < segments.Count; i++)
        {
            var index = (first + i) % segments.Count;
            // A segment refuses only after it has grown to its largest size, so a new one is the
            // last resort.
            if (TryPlace(segments[index])) return true;
            if (index == recentUsedSeg) recentUsedSeg = (recentUsedSeg + 1) % segments.Count;
        }
        var segment = new DynamicSpriteHeapSegment($"DSH<{Name}>+{segments.Count}", Options);
        recentUsedSeg = segments.Count;
        segments.Add(segment);
        return TryPlace(segment);

        bool TryPlace(DynamicSpriteHeapSegment candidate)
        {
            if (!candidate.TryAllocTexture(made.Name, sprite.Texture, sprite.Uv, out var uvRect)) return false;
            made.AssignLocation(candidate, uvRect);
            return true;
        }
    }

    bool CanRenderSize(float size) => Options.ApplyRenderScale(size) <= Options.MaxTextureSize;

    static ArgumentException TooLarge() => new("Sprite is too large to be batched.");
}
