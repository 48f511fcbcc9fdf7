using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>How the strip follows the finger.</summary>
public sealed partial class MypageEventBannerController : IBeginDrag, IDrag, IEndDrag
{
    /// <summary>How much of the next banner must have come in, and of the present one gone, for the strip to move on.</summary>
    const float NextShare = 0.25f;
    const float PreviousShare = 0.25f / 3;

    Vector2? pressPosition;
    float movingOrigin;
    bool isDragging;

    public void OnBeginDrag(Pointer pointer)
    {
        scrollTweening?.Kill();
        // What ends a drag is no tap.
        buttonManager.Suspend();
        isDragging = true;
        if (banners.Count < 2) return;
        pressPosition = pointer.PressPosition;
        if (moving == Moving.None) SetPosition();
        else
        {
            movingOrigin = (moving == Moving.Next ? next : current).Rect.X;
            SetData();
        }
    }

    public void OnDrag(Pointer pointer)
    {
        if (banners.Count < 2) return;
        pressPosition ??= pointer.Position;
        var way = ToLocal(pointer.Position) - ToLocal(pressPosition.Value);
        if (moving == Moving.None && way != 0) (moving, movingOrigin) = way > 0 ? (Moving.Next, -BannerWidth) : (Moving.Current, 0);
        switch (moving)
        {
            case Moving.Next:
                current.Rect.X = 0;
                next.Rect.X = Math.Min(0, movingOrigin + way);
                break;
            case Moving.Current:
                next.Rect.X = -BannerWidth;
                current.Rect.X = Math.Clamp(movingOrigin + way, -BannerWidth, 0);
                break;
        }
    }

    public void OnEndDrag(Pointer pointer)
    {
        EndDragging();
        if (banners.Count < 2) return;
        if (moving == Moving.Next)
        {
            if (next.Rect.X <= (NextShare - 1) * BannerWidth) Slide(Moving.Next, next, -BannerWidth);
            else
            {
                Slide(Moving.Next, next, 0);
                index++;
            }
        }
        else if (moving == Moving.Current)
        {
            if (current.Rect.X >= -PreviousShare * BannerWidth) Slide(Moving.Current, current, 0);
            else
            {
                Slide(Moving.Current, current, -BannerWidth);
                index--;
            }
        }
    }

    void EndDragging()
    {
        if (isDragging) buttonManager.Resume();
        isDragging = false;
    }

    float ToLocal(Vector2 pixel) => Rect.ScreenToLocal(pixel, Camera.Main, out var local) ? local.X : 0;
}
