using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Comes to rest only on whole columns.</summary>
public class HorizontalFixedScrollRect : ScrollView
{
    const double SnapSeconds = 0.2;

    /// <summary>Below this speed a released content snaps.</summary>
    [Layout] float _forceFixVelocity = 8;

    [Layout] protected float _itemWidth = 100;

    Tween? _scrollTweener;

    /// <summary>False from the end of a drag until the content snaps.</summary>
    public bool isFixed { get; private set; } = true;

    /// <summary>The first column that is seen.</summary>
    protected int Column => -(int)MathF.Round(Content!.X / _itemWidth);

    public override void StopMovement()
    {
        base.StopMovement();
        _scrollTweener?.Kill();
        _scrollTweener = null;
    }

    public override void OnBeginDrag(Pointer pointer)
    {
        // Rests before it is gripped, so that the finger does not make it jump.
        StopMovement();
        FixContentPosition(true);
        base.OnBeginDrag(pointer);
    }

    public override void OnEndDrag(Pointer pointer)
    {
        isFixed = false;
        base.OnEndDrag(pointer);
    }

    public void SelectIndex(int index, float duration)
    {
        StopMovement();
        if (Horizontal) _scrollTweener = Content!.MoveXTo(Within(-Math.Max(index, 0) * _itemWidth), duration);
    }

    public virtual void FixContentPosition(bool isForce)
    {
        if (!Horizontal) return;
        StopMovement();
        var x = Within(-Column * _itemWidth);
        if (isForce)
        {
            Content!.X = x;
            RaiseValueChanged(Vector2.Zero);
        }
        else _scrollTweener = Content!.MoveXTo(x, SnapSeconds).OnComplete(OnFixed);
    }

    protected virtual void UpdatePerFrame()
    {
        if (isFixed || MathF.Abs(Velocity.X) > _forceFixVelocity) return;
        FixContentPosition(false);
        isFixed = true;
    }

    /// <summary>The content has glided onto its column.</summary>
    protected virtual void OnFixed() => RaiseValueChanged(Vector2.Zero);

    /// <summary>A place of the content that shows no empty space; a content narrower than the view lies at its right.</summary>
    protected float Within(float x)
    {
        var least = Rect.Width - Content!.Width;
        return x < least ? least : x > 0 ? 0 : x;
    }

    protected override void OnUpdate() => UpdatePerFrame();
}
