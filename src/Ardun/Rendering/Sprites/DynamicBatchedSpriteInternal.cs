/*
 * Connects one sprite's place in a segment with the handles given out for it. AssignLocation must
 * run before CreateExternalSprite or ReleaseReference, which need Segment. From then on the
 * segment's changes arrive in OnContentChanged, which refreshes the state here and passes them on
 * to the handles and the heap.
 */
using System;
using Engine;

namespace Ardun.Rendering;

/// <summary>One sprite in an atlas, whoever uses it. Follows its place.</summary>
sealed class DynamicBatchedSpriteInternal(string name, Sprite sprite) : IReceiveContentChanged<DynamicSpriteHeapSegment>, INotifyContentChanged<DynamicBatchedSpriteInternal>
{
    readonly ContentChangedNotification<DynamicBatchedSpriteInternal> changeNotification = new();
    readonly float sourcePixelsPerUnit = sprite.PixelsPerUnit;
    bool isContentCopied;

    public string Name { get; } = name;

    public DynamicSpriteHeapSegment? Segment { get; private set; }

    public Area UVRect { get; private set; }

    public System.Numerics.Vector2 Pivot { get; } = sprite.Pivot;

    public Border Border { get; } = sprite.Border;

    /// <summary>
    /// Shrinks with the pixels so that the size in units holds: 64 pixels at 100 per unit and 32
    /// pixels at 50 are both 0.64 units.
    /// </summary>
    public float PixelsPerUnit => (float)(sourcePixelsPerUnit * (Segment?.Options.RenderScale ?? 1));

    public int Width => (int)MathF.Round(UVRect.Width * (Segment?.Width ?? 0));

    public int Height => (int)MathF.Round(UVRect.Height * (Segment?.Height ?? 0));

    public bool IsAllocated => Segment?.IsAllocated(Name) == true;

    public bool IsCreated => IsAllocated && isContentCopied;

    public void AssignLocation(DynamicSpriteHeapSegment segment, Area uvRect)
    {
        (Segment, UVRect) = (segment, uvRect);
        segment.AllocationChanged.AddListener(this);
    }

    public DynamicBatchedSprite CreateExternalSprite()
    {
        // Counted before the handle exists; the handle's disposal or finalizer gives back this one
        // use.
        Segment!.AddRef(Name);
        return new DynamicBatchedSprite(this);
    }

    public void ReleaseReference() => Segment!.Release(Name);

    public void AddListener(IReceiveContentChanged<DynamicBatchedSpriteInternal> listener) => changeNotification.AddListener(listener);

    public void RemoveListener(IReceiveContentChanged<DynamicBatchedSpriteInternal> listener) => changeNotification.RemoveListener(listener);

    public void OnContentChanged(DynamicSpriteHeapSegment content, object? parameter)
    {
        if (parameter is not HeapContentChangedEventArgs change) return;
        if (change.AllocationNames.Contains(Name))
        {
            isContentCopied = change.Action == HeapContentChangedAction.Updated;
            // A removed sprite is no longer in the segment's index, where GetLocation would throw,
            // so its place becomes empty.
            UVRect = isContentCopied ? content.GetLocation(Name) : default;
            if (!isContentCopied) content.AllocationChanged.RemoveListener(this);
        }
        // Comes last because listeners read IsCreated and UVRect. Changes of other sprites are
        // passed on too, so DynamicBatchedSprite checks the names itself.
        changeNotification.Notify(this, change);
    }
}
