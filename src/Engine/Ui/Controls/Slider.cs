using System;

namespace Engine;

/// <summary>A value that is set by pulling a handle. The event comes only with a new value.</summary>
public class Slider : Component, IUiComponent, IPointerDown, IDrag
{
    float min;
    float max = 1;
    float value;
    bool whole;

    [Layout]
    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
        }
    }

    [Layout]
    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    /// <summary>Whole numbers only.</summary>
    [Layout]
    public bool Whole
    {
        get => whole;
        set
        {
            whole = value;
            Value = this.value;
        }
    }

    [Layout]
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(whole ? MathF.Round(value) : value, MathF.Min(min, max), MathF.Max(min, max));
            var changed = value != this.value;
            this.value = value;
            Show();
            if (changed && Created) OnChange.Raise(value);
        }
    }

    /// <summary>Moves from one side of its parent to the other.</summary>
    [Layout] public UiRect? Handle { get; set; }

    /// <summary>Reaches from the left side of its parent to the handle.</summary>
    [Layout] public UiRect? Fill { get; set; }

    [Layout] public bool Interactable { get; set; } = true;

    [Layout] public EventHook<float> OnChange { get; set; } = new();

    /// <summary>Where the value lies between the ends, 0 to 1.</summary>
    public float Part => max == min ? 0 : (value - min) / (max - min);

    public void OnPointerDown(Pointer pointer) => Pull(pointer);

    public void OnDrag(Pointer pointer) => Pull(pointer);

    protected override void OnCreate() => Show();

    void Pull(Pointer pointer)
    {
        var way = Handle.OrNull()?.Object.Parent?.Rect ?? Rect;
        if (!Interactable || !CanvasGroup.AllowsInteraction(Object) || way.Width <= 0) return;
        if (way.ScreenToLocal(pointer.Position, pointer.PressCamera, out var place))
            Value = min + (max - min) * Math.Clamp((place.X - way.Area.X) / way.Width, 0, 1);
    }

    void Show()
    {
        if (!Handle.IsGone()) (Handle.AnchorMin, Handle.AnchorMax) = (Handle.AnchorMin with { X = Part }, Handle.AnchorMax with { X = Part });
        if (!Fill.IsGone()) Fill.AnchorMax = Fill.AnchorMax with { X = Part };
    }
}
