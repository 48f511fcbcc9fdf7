using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// What the two banner strips of the gacha share: the content stands one banner to the left of its start, follows the finger as far as
/// the neighbours, and moves on to one of them. Behind the last banner comes the first.
/// </summary>
public abstract class GachaBannerStrip : BaseScript, IUiComponent, IBeginDrag, IDrag, IEndDrag
{
    [Layout] protected UiRect content = null!;
    [Layout] PageIndicator indicator = null!;

    Vector2? pressPosition;
    Tween? scrollTweening;
    int shownIndex;

    [Inject] public ButtonManager buttonManager { get; private set; } = null!;

    public int index
    {
        get => shownIndex;
        set
        {
            shownIndex = GetRoundIndex(value);
            indicator.Show(shownIndex);
        }
    }

    public bool isDragging { get; private set; }

    protected abstract int Count { get; }

    /// <summary>From one banner to the next.</summary>
    protected abstract float Step { get; }

    /// <summary>The part of a step that has to be pulled for the strip to move on.</summary>
    protected abstract float Pull { get; }

    public int GetRoundIndex(int index) => Count == 0 ? index : (index % Count + Count) % Count;

    public virtual void OnBeginDrag(Pointer pointer)
    {
        // What ends a drag is no tap.
        buttonManager.Suspend();
        isDragging = true;
        scrollTweening?.Kill();
        if (Count < 2) return;
        SetPosition();
        pressPosition = pointer.PressPosition;
    }

    public void OnDrag(Pointer pointer)
    {
        if (Count < 2) return;
        if (pressPosition is { } before) content.AnchoredPosition = new Vector2(Math.Clamp(content.X + ToLocal(pointer.Position) - ToLocal(before), -2 * Step, 0), 0);
        pressPosition = pointer.Position;
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        EndDragging();
        if (Count < 2) return;
        var way = content.X < -(1 + Pull) * Step ? 1 : content.X > (Pull - 1) * Step ? -1 : 0;
        Scroll(way);
    }

    /// <summary>The views around the present banner, with the content at rest.</summary>
    protected abstract void SetPosition();

    protected abstract double Seconds(float way);

    protected void CreateIndicator()
    {
        indicator.CreateIndicator(Count);
        index = 0;
    }

    protected virtual void Scroll(int way)
    {
        scrollTweening?.Kill();
        var end = -(1 + way) * Step;
        scrollTweening = content.MoveTo(end, 0, Seconds(Math.Abs(content.X - end))).Snap().OnComplete(SetPosition);
        index += way;
    }

    /// <summary>A strip that goes under the finger must not leave the game without taps.</summary>
    protected override void Format()
    {
        EndDragging();
        scrollTweening?.Kill();
        base.Format();
    }

    void EndDragging()
    {
        if (isDragging) buttonManager.Resume();
        (isDragging, pressPosition) = (false, null);
    }

    float ToLocal(Vector2 pixel) => Rect.ScreenToLocal(pixel, Camera.Main, out var local) ? local.X : 0;
}
