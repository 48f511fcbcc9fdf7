using System;
using System.Numerics;

namespace Engine;

/// <summary>A rectangle placed by anchors in its parent's rectangle. Stored values stay as they are when others are set.</summary>
public sealed partial class UiRect : Placement
{
    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 anchored;
    Vector2 sizeDelta = new(100);
    float z;

    /// <summary>Set while this is a row of a long masked list.</summary>
    internal CanvasBlock? Block { get; set; }

    /// <summary>Waits to be laid out.</summary>
    internal bool LayoutMarked { get; set; }

    [Layout]
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    [Layout]
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    [Layout]
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Where the pivot point lies, seen from its place between the anchors.</summary>
    [Layout]
    public Vector2 AnchoredPosition
    {
        get => anchored;
        set => Set(ref anchored, value);
    }

    /// <summary>The size beyond what the anchors span.</summary>
    [Layout]
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    [Layout]
    public float Z
    {
        get => z;
        set
        {
            if (z == value) return;
            z = value;
            MarkChanged();
        }
    }

    public float X
    {
        get => anchored.X;
        set => AnchoredPosition = anchored with { X = value };
    }

    public float Y
    {
        get => anchored.Y;
        set => AnchoredPosition = anchored with { Y = value };
    }

    /// <summary>The real size. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : (anchorMax - anchorMin) * ParentSize + sizeDelta;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>The rectangle in its own coordinates: the pivot is the origin.</summary>
    public Area Area
    {
        get
        {
            var size = Size;
            return new Area(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchored - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta = sizeDelta - change;
            AnchoredPosition = anchored + change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchored + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta = sizeDelta + change;
            AnchoredPosition = anchored + change * pivot;
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchored, z);
        set
        {
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
            Z = value.Z;
        }
    }

    Vector2 ParentSize => Above is UiRect above ? above.Size : Vector2.Zero;

    /// <summary>The pivot's place between the anchors, in the parent's coordinates.</summary>
    Vector2 AnchorPoint => Above is UiRect above
        ? above.Size * (anchorMin + (anchorMax - anchorMin) * pivot - above.pivot)
        : Vector2.Zero;

    /// <summary>Fills the parent, with margins left, top, right and bottom.</summary>
    public void Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = new Vector3(area.X, area.Y, 0);
        corners[1] = new Vector3(area.X, area.Top, 0);
        corners[2] = new Vector3(area.Right, area.Top, 0);
        corners[3] = new Vector3(area.Right, area.Y, 0);
    }

    public void GetWorldCorners(Span<Vector3> corners)
    {
        GetLocalCorners(corners);
        var matrix = ToWorldMatrix;
        for (var i = 0; i < 4; i++) corners[i] = Vector3.Transform(corners[i], matrix);
    }

    internal override void Take(Placement other)
    {
        base.Take(other);
        // A new rectangle lies in the middle of its parent, wherever that one has its pivot.
        AnchoredPosition = new Vector2(other.LocalPosition.X, other.LocalPosition.Y);
        Z = other.LocalPosition.Z;
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkChanged();
    }
}
