using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// A row of a long masked list: what lies below one object, with the area that all of it covers. While the mask hides that
/// area and nothing inside changes, the graphics of the row cost nothing.
/// </summary>
sealed class CanvasBlock(UiRect root, DrawMask mask, int first, int end)
{
    /// <summary>Fewer siblings are not worth the effort.</summary>
    public const int LeastSiblings = 12;

    static int count;

    (Vector2 Size, Vector2 Pivot) measuredAt;
    Area area;
    bool isKnown;
    bool isHidden;

    public static bool AnyThere => count > 0;

    /// <summary>Entries of the canvas.</summary>
    public int First => first;

    public int End => end;

    public bool IsHidden => isHidden;

    public void Join()
    {
        root.Block = this;
        count++;
    }

    public void Leave()
    {
        if (root.Block == this) root.Block = null;
        count--;
    }

    public static void Reset() => count = 0;

    /// <summary>Something at or below this object has changed its shape or moved within its row.</summary>
    public static void Disturb(SceneObject? place)
    {
        if (!AnyThere) return;
        for (; place != null; place = place.Parent)
        {
            if (place.Placement is not UiRect { Block: { } block }) continue;
            block.isKnown = false;
            return;
        }
    }

    /// <summary>Whether all graphics can be passed over; those that were seen before give their memory back.</summary>
    public bool Hide(List<CanvasEntry> entries)
    {
        if (!isKnown || measuredAt != (root.Size, root.Pivot) || !mask.Hides(area, root.ToWorldMatrix)) return isHidden = false;
        if (isHidden) return true;
        for (var i = first; i < end; i++) entries[i].Graphic.Hide();
        return isHidden = true;
    }

    /// <summary>Finds the area after all graphics were brought up to date.</summary>
    public void Measure(List<CanvasEntry> entries)
    {
        if (isKnown && measuredAt == (root.Size, root.Pivot)) return;
        var toRoot = root.ToLocalMatrix;
        measuredAt = (root.Size, root.Pivot);
        isKnown = toRoot.M11 != 0 || toRoot.M12 != 0;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = first; i < end; i++)
        {
            var graphic = entries[i].Graphic;
            var (covered, matrix) = (graphic.MeshArea, graphic.Rect.ToWorldMatrix * toRoot);
            var middle = Vector3.Transform(new Vector3(covered.Center, 0), matrix);
            var reach = (Vector2.Abs(new Vector2(matrix.M11, matrix.M12)) * covered.Width + Vector2.Abs(new Vector2(matrix.M21, matrix.M22)) * covered.Height) / 2;
            min = Vector2.Min(min, new Vector2(middle.X, middle.Y) - reach);
            max = Vector2.Max(max, new Vector2(middle.X, middle.Y) + reach);
        }
        area = end > first ? Area.Between(min, max) : default;
    }
}
