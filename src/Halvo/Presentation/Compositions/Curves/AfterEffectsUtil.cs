using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Speaks the units in which compositions are written: pixels from the upper left corner with y downwards, percent,
/// clockwise degrees, frame numbers.
/// </summary>
public static partial class AfterEffectsUtil
{
    public const int Infinity = int.MaxValue;

    /// <summary>Index of the last key not later than a time, or -1.</summary>
    public static int FindLargestLessEqual(ReadOnlySpan<short> times, float search)
    {
        if (search < times[0]) return -1;
        var low = 0;
        var high = times.Length;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (search < times[middle]) high = middle;
            else low = middle;
        }
        return low;
    }

    /// <summary>Index of the first key not earlier than a time, or -1.</summary>
    public static int FindSmallestGreaterEqual(ReadOnlySpan<short> times, float search)
    {
        if (search > times[^1]) return -1;
        var low = -1;
        var high = times.Length - 1;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (search <= times[middle]) high = middle;
            else low = middle;
        }
        return high;
    }

    /// <summary>Places a layer as a first frame shows it.</summary>
    public static void Set(UiRect? rect, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation)
    {
        if (rect.IsGone()) return;
        rect!.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
        var size = rect.SizeDelta;
        rect.Pivot = new Vector2(size.X == 0 ? 0.5f : anchorX / size.X, size.Y == 0 ? 0.5f : 1 - anchorY / size.Y);
        rect.AnchoredPosition = new Vector2(positionX, -positionY);
        Place(rect, scaleX, scaleY, rotation);
    }

    public static void Set(Graphic? graphic, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation, float opacity)
    {
        if (graphic.IsGone()) return;
        graphic!.Color = graphic.Color with { A = opacity * 0.01f };
        Set(graphic.Rect, anchorX, anchorY, positionX, positionY, scaleX, scaleY, rotation);
    }

    /// <summary>The opacity multiplies what the group has already.</summary>
    public static void Set(CanvasGroup? group, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation, float opacity)
    {
        if (group.IsGone()) return;
        group!.Alpha *= opacity * 0.01f;
        Set(group.Rect, anchorX, anchorY, positionX, positionY, scaleX, scaleY, rotation);
    }

    /// <summary>A sprite sits inside an object of its own that carries the movement.</summary>
    public static void Set(SpriteRenderer? renderer, float z, Vector2 parentSpritePivot, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation, float opacity)
    {
        if (renderer.IsGone() || renderer!.Sprite is not { } sprite) return;
        var unit = sprite.PixelsPerUnit;
        var own = renderer.Placement;
        own.LocalPosition = new Vector3((sprite.Pivot.X - anchorX) / unit, (anchorY - sprite.Pivot.Y) / unit, z);
        own.LocalScale = Vector3.One;
        own.LocalRotation = Quaternion.Identity;
        renderer.Color = renderer.Color with { A = opacity * 0.01f };
        if (renderer.Object.Parent?.Placement is not { } above) return;
        above.LocalPosition = new Vector3((positionX - parentSpritePivot.X) / unit, (parentSpritePivot.Y - positionY) / unit, 0);
        Place(above, scaleX, scaleY, rotation);
    }

    /// <summary>A turn about the view axis, clockwise.</summary>
    public static Quaternion Turn(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -degrees * MathF.PI / 180);

    static void Place(Placement place, float scaleX, float scaleY, float rotation)
    {
        place.LocalScale = new Vector3(scaleX * 0.01f, scaleY * 0.01f, 1);
        place.LocalRotation = Turn(rotation);
    }
}
