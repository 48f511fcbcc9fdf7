/*
 * Scales the content of _scrollRect while two fingers are down on its own object. OnPointerDown
 * collects the pointers; the second one creates a PinchEventData, stops the scroll view on both
 * axes and rules out clicks. OnDrag refreshes the pointers in that data, and OnUpdate turns their
 * distance into a scale. When the last finger is up, or the component is disabled, Reset drops the
 * pinch and allows scrolling and clicks again.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>On the object that is touched: two fingers scale the content of a scroll view, and all buttons are quiet during a drag.</summary>
public sealed class ScrollRectPinchScaleEventTrigger : Component, IUiComponent, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag, IPinchable
{
    const float TapDistance = 20;

    [Layout] ScrollView _scrollRect = null!;
    [Layout] float _maxScale = 1.5f;
    [Layout] float _minScale = 0.33f;
    [Layout] float _scaleSensitivity = 0.5f;

    readonly List<Pointer> _pointerEvents = [];
    ButtonManager? _buttonManager;
    PinchEventData? _pinchEventData;
    float _previousDistance;
    bool _clickInvokable = true;

    public delegate void OnPointerClickDelegate(Pointer pointer);

    public delegate void OnDragBeginDelegate(Pointer pointer);

    public delegate void OnDragDelegate(Pointer pointer);

    public delegate void OnDragEndDelegate(Pointer pointer);

    public delegate void OnScaleUpdateDelegade(float scale);

    public event OnPointerClickDelegate? onPointerClick;

    public event OnDragBeginDelegate? onBeginDrag;

    public event OnDragDelegate? onDrag;

    public event OnDragEndDelegate? onEndDrag;

    /// <summary>Silent at the limits.</summary>
    public event OnScaleUpdateDelegade? onScaleUpdate;

    ButtonManager Buttons => _buttonManager ??= Managers.Get<ButtonManager>();

    public void OnPointerDown(Pointer pointer)
    {
        // An id that is still held must not count as two fingers.
        Forget(pointer);
        _pointerEvents.Add(pointer);
        // A third finger changes nothing here: the pinch stays with the pair it began with.
        if (_pointerEvents.Count != 2) return;
        _pinchEventData = new PinchEventData(_pointerEvents[0], _pointerEvents[1], _scrollRect.Content!);
        _scrollRect.Vertical = _scrollRect.Horizontal = _clickInvokable = false;
        _scrollRect.StopMovement();
    }

    public void OnPointerUp(Pointer pointer)
    {
        // Comes before Reset, which allows clicks again; otherwise the last finger of a pinch
        // could click.
        if (_clickInvokable && Vector2.Distance(pointer.PressPosition, pointer.Position) < TapDistance) onPointerClick?.Invoke(pointer);
        Forget(pointer);
        if (_pointerEvents.Count == 0) Reset();
    }

    public void OnBeginDrag(Pointer pointer)
    {
        Buttons.Suspend();
        onBeginDrag?.Invoke(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        // Does nothing for a finger outside the pair, but onDrag is raised for it as well.
        _pinchEventData?.TryUpdateEventData(pointer);
        onDrag?.Invoke(pointer);
    }

    public void OnEndDrag(Pointer pointer)
    {
        Buttons.Resume();
        onEndDrag?.Invoke(pointer);
    }

    protected override void OnUpdate()
    {
        // The pinch data outlives the first lifted finger until Reset, so the count is what stops
        // the scaling.
        if (_pointerEvents.Count < 2 || _pinchEventData is not { } pinch) return;
        var content = _scrollRect.Content!;
        var (distance, before) = (pinch.Distance, content.LocalScale.X);
        // After Reset _previousDistance is 0, for which Factor returns 1, so the first frame does
        // not jump. Later, with sensitivity 0.5, going from 100 to 90 apart gives 0.95: scale 1.2
        // becomes 1.14.
        var scale = Math.Clamp(before * PinchPose.Factor(distance, _previousDistance, _scaleSensitivity), _minScale, _maxScale);
        _previousDistance = distance;
        pinch.Pose.Place(content, scale, _minScale, _maxScale);
        // At a limit Clamp returns the scale the content already has, and an unchanged distance
        // gives the factor 1; neither raises the event.
        if (scale != before) onScaleUpdate?.Invoke(scale);
    }

    protected override void OnDisable()
    {
        // Fingers held now are dropped, so that they do not count towards the next pinch.
        _pointerEvents.Clear();
        Reset();
    }

    void Forget(Pointer pointer) => _pointerEvents.RemoveAll(held => held.Id == pointer.Id);

    void Reset()
    {
        (_pinchEventData, _previousDistance, _clickInvokable) = (null, 0, true);
        // The scroll view may already be destroyed when this runs from OnDisable.
        if (!_scrollRect.IsGone()) _scrollRect.Vertical = _scrollRect.Horizontal = true;
    }

    /// <summary>The two fingers of a pinch, and how the content lay when the second one came.</summary>
    public sealed class PinchEventData
    {
        readonly Pointer[] currentEventData;

        public PinchEventData(Pointer first, Pointer second, UiRect content)
        {
            currentEventData = [first, second];
            var scale = content.LocalScale.X;
            content.ScreenToLocal(first.Position, first.PressCamera, out var a);
            content.ScreenToLocal(second.Position, second.PressCamera, out var b);
            // PinchPose.Place multiplies by the current scale, so the place is stored for scale 1:
            // 120 at scale 0.5 is kept as 240.
            Pose = new PinchPose(scale, new Vector2(content.LocalPosition.X, content.LocalPosition.Y) / scale, -(a + b) / 2 / scale);
        }

        public float Distance => Vector2.Distance(currentEventData[0].Position, currentEventData[1].Position);

        internal PinchPose Pose { get; }

        /// <summary>
        /// False means that the finger is not one of the two, and nothing was replaced.
        /// </summary>
        public bool TryUpdateEventData(Pointer pointer)
        {
            var index = Array.FindIndex(currentEventData, held => held.Id == pointer.Id);
            if (index >= 0) currentEventData[index] = pointer;
            return index >= 0;
        }
    }
}
