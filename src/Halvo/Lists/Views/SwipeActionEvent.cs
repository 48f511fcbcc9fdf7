/*
 * Notes time and place when a drag begins and, at its end, raises one of two hooks if it was quick
 * and long enough.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Turns a quick drag into an event. Each is named after the side from which the next page comes.</summary>
public sealed class SwipeActionEvent : Component, IUiComponent, IBeginDrag, IDrag, IEndDrag
{
    [Layout] public EventHook swipeRightEvent { get; private set; } = new();

    [Layout] public EventHook swipeLeftEvent { get; private set; } = new();

    [Layout] float swipeTimeThresholdMin = 0;
    [Layout] float swipeTimeThresholdMax = 0.5f;
    [Layout] float minDistance = 50;

    DateTime tapStartTime;
    Vector2 tapStartPosition;

    public void OnBeginDrag(Pointer pointer) => (tapStartTime, tapStartPosition) = (DateTime.UtcNow, pointer.Position);

    public void OnDrag(Pointer pointer) { }

    public void OnEndDrag(Pointer pointer)
    {
        var seconds = (DateTime.UtcNow - tapStartTime).TotalSeconds;
        // The limits themselves do not count: by default 0.3 s over 80 passes, 0.5 s does not.
        if (seconds <= swipeTimeThresholdMin || seconds >= swipeTimeThresholdMax || Vector2.Distance(tapStartPosition, pointer.Position) <= minDistance) return;
        // Length is measured over both axes, the side by X alone; an equal X raises
        // swipeRightEvent.
        if (pointer.Position.X > tapStartPosition.X) swipeLeftEvent.Raise();
        else swipeRightEvent.Raise();
    }
}
