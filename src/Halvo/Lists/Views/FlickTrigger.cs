using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Tells when a drag ends with a jerk to one side. Meanwhile no button reacts.</summary>
public sealed class FlickTrigger : Component, IUiComponent, IBeginDrag, IDrag, IEndDrag
{
    [Layout] float thresholdDelta = 12;

    /// <summary>How level it must be; 1 is exactly sideways.</summary>
    [Layout] float thresholdNormalizedDelta = 0.85f;

    bool isDragging;

    /// <summary>What lies at the left comes in.</summary>
    [Layout] public EventHook onLeftFlick { get; private set; } = new();

    [Layout] public EventHook onRightFlick { get; private set; } = new();

    static ButtonManager Buttons => Managers.Get<ButtonManager>();

    public void OnBeginDrag(Pointer pointer)
    {
        isDragging = true;
        Buttons.Suspend();
    }

    public void OnDrag(Pointer pointer) { }

    public void OnEndDrag(Pointer pointer)
    {
        EndDrag();
        var way = pointer.Movement;
        if (MathF.Abs(way.X) <= thresholdDelta || MathF.Abs(way.X) <= thresholdNormalizedDelta * way.Length()) return;
        if (way.X > 0) onLeftFlick.Raise();
        else onRightFlick.Raise();
    }

    protected override void OnDisable() => EndDrag();

    void EndDrag()
    {
        if (!isDragging) return;
        isDragging = false;
        Buttons.Resume();
    }
}
