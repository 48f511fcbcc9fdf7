using System;
using System.Numerics;

namespace Engine;

public partial class ScrollView
{
    /// <summary>Where the content is: 0 left or bottom, 1 right or top, beyond these while it is pulled. Setting it moves the content.</summary>
    public Vector2 Normalized
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    /// <summary>0 if the content is not wider than the window.</summary>
    public float HorizontalPosition
    {
        get => Part(0, 0);
        set => MoveTo(0, value);
    }

    /// <summary>1 if the content is not higher than the window.</summary>
    public float VerticalPosition
    {
        get => Part(1, 1);
        set => MoveTo(1, value);
    }

    float Part(int axis, float whole)
    {
        if (Content.IsGone()) return whole;
        Measure(out var min, out var max);
        var area = Viewport!.Area;
        var room = max[axis] - min[axis] - area.Size[axis];
        return room <= 0.01f ? whole : (area.Min[axis] - min[axis]) / room;
    }

    void MoveTo(int axis, float part)
    {
        if (Content.IsGone()) return;
        Measure(out var min, out var max);
        var area = Viewport!.Area;
        var room = MathF.Max(0, max[axis] - min[axis] - area.Size[axis]);
        var way = area.Min[axis] - part * room - min[axis];
        if (room == 0 || MathF.Abs(way) < 0.001f) return;
        var position = Content.AnchoredPosition;
        position[axis] += way;
        Content.AnchoredPosition = position;
        velocity[axis] = 0;
    }

    /// <summary>The content's edges in the coordinates of the window, scale included.</summary>
    void Measure(out Vector2 min, out Vector2 max)
    {
        var toWindow = Content!.MatrixTo(Viewport!);
        var area = Content.Area;
        var (a, b) = (Vector2.Transform(area.Min, toWindow), Vector2.Transform(area.Max, toWindow));
        (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
    }

    /// <summary>What brings the content back between its limits after a movement. A short content rests where its pivot says.</summary>
    Vector2 Overhang(Vector2 way)
    {
        Measure(out var min, out var max);
        var area = Viewport!.Area;
        var spare = Vector2.Max(area.Size - (max - min), Vector2.Zero);
        min += way - spare * Content!.Pivot;
        max += way + spare * (Vector2.One - Content.Pivot);
        return new Vector2(
            Horizontal ? Back(min.X, max.X, area.X, area.Right) : 0,
            Vertical ? Back(min.Y, max.Y, area.Y, area.Top) : 0);
    }

    static float Back(float min, float max, float low, float high)
    {
        var way = min > low ? low - min : max < high ? high - max : 0;
        return MathF.Abs(way) < 0.01f ? 0 : way;
    }

    void ShowBars()
    {
        if (HorizontalBar.IsGone() && VerticalBar.IsGone()) return;
        Measure(out var min, out var max);
        var size = max - min;
        var view = Viewport!.Size;
        HorizontalBar.OrNull()?.Follow(this, false, size.X <= 0 ? 1 : view.X / size.X);
        VerticalBar.OrNull()?.Follow(this, true, size.Y <= 0 ? 1 : view.Y / size.Y);
    }
}
