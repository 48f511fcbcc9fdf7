/*
 * Changes one axis of a rectangle's size or position and writes the other back as it was: a
 * SizeDelta of (100, 40) becomes (250, 40) after SetSizeDeltaX(250).
 */
using System.Numerics;
using Engine;

namespace Halvo;

public static class RectTransformExtension
{
    public static void SetSizeDeltaX(this UiRect rect, float x) => rect.SizeDelta = new Vector2(x, rect.SizeDelta.Y);

    public static void SetSizeDeltaY(this UiRect rect, float y) => rect.SizeDelta = new Vector2(rect.SizeDelta.X, y);

    public static void SetAnchoredPositionX(this UiRect rect, float x) => rect.AnchoredPosition = new Vector2(x, rect.AnchoredPosition.Y);

    public static void SetAnchoredPositionY(this UiRect rect, float y) => rect.AnchoredPosition = new Vector2(rect.AnchoredPosition.X, y);
}
