/*
 * Follows the fingers on a scroll view by pointer id and switches between scrolling and pinching.
 * A second finger makes InitializePinchStatus free the movement, turn inertia off and fix a
 * PinchPose. From then on the drag methods just note places, and OnLateUpdate turns the change of
 * finger distance into a scale. EndPinch restores the movement but leaves _pinchReverberation set
 * until the next OnLateUpdate, so that the other finger's events before it neither scroll nor tap.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A scroll view whose content two fingers scale. A short touch is a tap.</summary>
public class PinchScaleScrollRect : ScrollView, IPointerDown, IPointerUp, IPinchable
{
    const float TapDistance = 20;

    [Layout] float _maxScale = 1.5f;
    [Layout] float _minScale = 0.33f;

    /// <summary>The part of the fingers' way that counts.</summary>
    [Layout] float _scaleSensitivity = 0.5f;

    readonly SortedList<int, Vector2> _screenHandlers = [];
    PinchPose _pose;
    float _pinchDistance;
    bool _pinchReverberation;
    ScrollMovement _originalMovementType;

    public delegate void OnPointerClickDelegade(Pointer pointer);

    public delegate void OnScaleUpdateDelegade(float scale);

    public delegate void OnScrollDelegate();

    public event OnPointerClickDelegade? onPointerClick;

    public event OnScaleUpdateDelegade? onScaleUpdate;

    /// <summary>A drag with one finger has begun.</summary>
    public event OnScrollDelegate? onScroll;

    public enum Mode
    {
        None = 0,
        Pinch = 1,
    }

    public Mode mode { get; private set; }

    bool IsPinching => mode == Mode.Pinch || _pinchReverberation;

    /// <summary>
    /// The list sorts by id, so these are the two highest ids, not the latest touches. Fewer than
    /// two entries would throw.
    /// </summary>
    float Distance => Vector2.Distance(_screenHandlers.Values[^1], _screenHandlers.Values[^2]);

    public void OnPointerDown(Pointer pointer)
    {
        _screenHandlers[pointer.Id] = pointer.Position;
        if (_screenHandlers.Count > 1) InitializePinchStatus();
    }

    public void OnPointerUp(Pointer pointer)
    {
        _screenHandlers.Remove(pointer.Id);
        if (IsPinching) EndPinch();
        else if (Vector2.Distance(pointer.PressPosition, pointer.Position) < TapDistance) onPointerClick?.Invoke(pointer);
    }

    public override void OnBeginDrag(Pointer pointer)
    {
        if (Hold(pointer)) return;
        base.OnBeginDrag(pointer);
        onScroll?.Invoke();
    }

    public override void OnDrag(Pointer pointer)
    {
        if (!Hold(pointer)) base.OnDrag(pointer);
    }

    public override void OnEndDrag(Pointer pointer)
    {
        if (!IsPinching) base.OnEndDrag(pointer);
    }

    /// <summary>
    /// Does not clamp; OnLateUpdate does that before calling. Until the first pinch _pose is
    /// default, which puts the content at place 0.
    /// </summary>
    public void UpdateScale(float scale)
    {
        _pose.Place(Content!, scale, _minScale, _maxScale);
        onScaleUpdate?.Invoke(scale);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The movement type that EndPinch restores; one set later from elsewhere is lost with the
        // next pinch.
        _originalMovementType = Movement;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (_pinchReverberation) StopMovement();
        _pinchReverberation = false;
        if (mode == Mode.None) return;
        if (_screenHandlers.Count < 2)
        {
            EndPinch();
            return;
        }
        StopMovement();
        var distance = Distance;
        // With sensitivity 0.5, fingers going from 100 to 120 apart give the factor 1.1, so scale
        // 1 becomes 1.1.
        UpdateScale(Math.Clamp(Content!.LocalScale.X * PinchPose.Factor(distance, _pinchDistance, _scaleSensitivity), _minScale, _maxScale));
        // Steps are measured from frame to frame, so at a limit a move back scales at once, with
        // no overshoot to undo first.
        _pinchDistance = distance;
    }

    protected override void OnDisable()
    {
        // Held fingers are forgotten, or a later single touch would count as the second one.
        _screenHandlers.Clear();
        if (mode == Mode.Pinch) EndPinch();
        base.OnDisable();
    }

    void InitializePinchStatus()
    {
        StopMovement();
        (Movement, Inertia, mode) = (ScrollMovement.Unrestricted, false, Mode.Pinch);
        _pinchDistance = Distance;
        var (content, scale) = (Content!, Content!.LocalScale.X);
        content.ScreenToLocal(_screenHandlers.Values[^1], Camera.Main, out var first);
        content.ScreenToLocal(_screenHandlers.Values[^2], Camera.Main, out var second);
        // The place is divided by the scale because PinchPose.Place multiplies by it again: -300
        // at scale 1.5 is kept as -200.
        _pose = new PinchPose(scale, new Vector2(content.LocalPosition.X, content.LocalPosition.Y) / scale, -(first + second) / 2);
    }

    void EndPinch()
    {
        _pinchDistance = 0;
        // The second finger may lift in the same frame, when mode is already None; |= keeps the
        // flag set then.
        _pinchReverberation |= mode == Mode.Pinch;
        mode = Mode.None;
        StopMovement();
        (Movement, Inertia) = (_originalMovementType, true);
    }

    /// <summary>While two fingers are down their places are noted and nothing scrolls.</summary>
    bool Hold(Pointer pointer)
    {
        if (IsPinching && _screenHandlers.ContainsKey(pointer.Id)) _screenHandlers[pointer.Id] = pointer.Position;
        return IsPinching;
    }
}
