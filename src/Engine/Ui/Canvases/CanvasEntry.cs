using System.Numerics;

namespace Engine;

/// <summary>A graphic with the nearest canvas, the group that fades it and the mask that cuts it off.</summary>
readonly record struct CanvasEntry(Graphic Graphic, Canvas Canvas, CanvasGroup? Group, DrawMask? Mask)
{
    /// <summary>Whether a touch at a screen pixel falls on the graphic.</summary>
    public bool IsHit(Vector2 point, Camera? camera) =>
        Canvas.Touchable && Graphic.Touchable && Group is not { TotalBlocksTouches: false }
        && Graphic.Rect.ScreenToLocal(point, camera, out var local) && Graphic.Rect.Area.Contains(local)
        && (Mask == null || Mask.Shows(Graphic.Rect.ToWorld(new Vector3(local, 0))))
        && Graphic.Accepts(point, camera);
}
