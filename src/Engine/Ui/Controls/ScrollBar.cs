using System;
using System.Numerics;

namespace Engine;

/// <summary>Shows and sets the place of a scroll view: 1 = top or right. Its handle is as long as the visible part.</summary>
public class ScrollBar : Component, IUiComponent, IPointerDown, IDrag
{
    ScrollView? view;
    float value = 1;
    float size = 1;
    float grip;

    [Layout] public UiRect? Handle { get; set; }

    [Layout] public bool Vertical { get; set; } = true;

    /// <summary>Setting it scrolls.</summary>
    public float Value
    {
        get => view.OrNull() is { } shown ? Math.Clamp(Vertical ? shown.VerticalPosition : shown.HorizontalPosition, 0, 1) : value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            if (view.OrNull() is { } moved)
            {
                if (Vertical) moved.VerticalPosition = this.value;
                else moved.HorizontalPosition = this.value;
            }
            Show();
        }
    }

    /// <summary>The visible part of the content, 0 to 1.</summary>
    public float Size
    {
        get => size;
        set
        {
            size = Math.Clamp(value, 0.05f, 1);
            Show();
        }
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (!Find(pointer, out var place)) return;
        var start = Value * (1 - size);
        grip = place >= start && place <= start + size ? place - start : size / 2;
        Pull(place);
    }

    public void OnDrag(Pointer pointer)
    {
        if (Find(pointer, out var place)) Pull(place);
    }

    internal void Follow(ScrollView owner, bool vertical, float part)
    {
        (view, Vertical) = (owner, vertical);
        Size = part;
    }

    void Pull(float place)
    {
        view.OrNull()?.StopMovement();
        if (size < 1) Value = (place - grip) / (1 - size);
    }

    bool Find(Pointer pointer, out float place)
    {
        place = 0;
        if (!CanvasGroup.AllowsInteraction(Object) || !Rect.ScreenToLocal(pointer.Position, pointer.PressCamera, out var local)) return false;
        var part = (local - Rect.Area.Min) / Vector2.Max(Rect.Size, Vector2.One);
        place = Vertical ? part.Y : part.X;
        return true;
    }

    void Show()
    {
        if (Handle.IsGone()) return;
        var start = Value * (1 - size);
        Handle.AnchorMin = Vertical ? new Vector2(0, start) : new Vector2(start, 0);
        Handle.AnchorMax = Vertical ? new Vector2(1, start + size) : new Vector2(start + size, 1);
    }
}
