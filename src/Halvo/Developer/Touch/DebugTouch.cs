/*
 * Plays a pointer by keyboard. In each frame UpdatePerFrame moves the mark, looks for the object
 * under it, and then presses or releases according to the Return key. Press and Release send the
 * pointer events and share one pointer record with the pressed and the dragged object, while
 * _prevOn tells a new press from a held one. Nothing happens while the mark is disabled or after
 * Dispose.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// A finger for the keyboard: the arrow keys move a mark, Return presses what lies under it, as a touch would. With Shift held as well it
/// taps in every frame. It reaches through the developers' own windows.
/// </summary>
public sealed class DebugTouch : IPerFrameUpdatable
{
    /// <summary>
    /// Places are counted in screen heights on both axes. The velocity is what one update adds to
    /// the place; the acceleration is what one second of holding adds to the velocity.
    /// </summary>
    const float _maxVelocity = 1, _accel = 0.2f;

    readonly Pointer _pointerEventData = new() { Id = -2 };
    readonly List<PointerHit> _raycastResults = [];
    readonly DebugUiButton _pointerMark = new("x", 30, 30, false) { textColor = new Color32(136, 221, 255), clickable = false, enabled = false };
    DebugUiManager? _ui;
    float _x, _y, _velocityX, _velocityY;
    bool _prevOn;
    SceneObject? _hoverObject;

    public DebugTouch(DebugUiManager ui)
    {
        _ui = ui;
        ui.Add(_pointerMark, 0, 0);
    }

    public bool IsDisposed => _ui.IsGone();

    public bool IsEnabled() => _pointerMark.enabled;

    /// <summary>What is still pressed is let go.</summary>
    public void SetEnabled(bool enabled)
    {
        // UpdatePerFrame does nothing once the mark is disabled, so the release has to be sent
        // here. With null as target the pressed object gets Up but no Click.
        if (!enabled && _prevOn) Release(null);
        _pointerMark.enabled = enabled;
        if (enabled) _pointerMark.SetAsLastSibling();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (!IsEnabled() || _ui == null) return;
        Move(deltaTime);
        var target = FindTarget();
        var isOn = Keyboard.IsHeld(Key.Return);
        if (isOn) Press(target);
        // With Shift held, Release follows Press in the same frame and clears _prevOn, so the next
        // frame begins a new press: Down, Up and Click each time.
        if (!isOn || Keyboard.IsShiftHeld) Release(target);
    }

    public void Dispose()
    {
        if (_ui is { IsDisposed: false } ui) ui.Remove(_pointerMark);
        _ui = null;
    }

    void Move(float deltaTime)
    {
        _velocityX = Accelerate(_velocityX, Key.Left, Key.Right, deltaTime);
        _velocityY = Accelerate(_velocityY, Key.Up, Key.Down, deltaTime);
        var screen = _ui!.primitiveRenderer;
        // The height is the unit: with a reference screen of 1600 by 900, x runs from 0 to 1.78
        // and y from 0 to 1.
        var unit = screen.referenceScreenHeight;
        (_x, _y) = (Math.Clamp(_x + _velocityX, 0, screen.referenceScreenWidth / unit), Math.Clamp(_y + _velocityY, 0, 1));
        _pointerMark.SetLocalPosition(_x * unit - _pointerMark.width / 2, _y * unit - _pointerMark.height / 2);
        // The mark counts y from the top, the pointer from the bottom, hence 1 - _y. x too is
        // multiplied by the height, because it is counted in heights.
        _pointerEventData.Position = new Vector2(Screen.Height * _x, Screen.Height * (1 - _y));
    }

    /// <summary>Turning round begins with a stop.</summary>
    static float Accelerate(float velocity, Key back, Key forth, float deltaTime)
    {
        var way = Keyboard.IsHeld(forth) ? _accel : Keyboard.IsHeld(back) ? -_accel : 0;
        // Moving at 0.1 with the opposite key held gives a product below zero and so 0; the next
        // frame starts from rest in the new direction. Without a key the mark stops at once. If
        // both are held, forth wins.
        return way * velocity < 0 || way == 0 ? 0 : Math.Clamp(velocity + way * deltaTime, -_maxVelocity, _maxVelocity);
    }

    SceneObject? FindTarget()
    {
        Pointers.RaycastAll(_pointerEventData.Position, _raycastResults);
        foreach (var hit in _raycastResults)
        {
            // The mark itself and the debug windows would otherwise lie in the way. The first hit
            // with another name is taken, so the order of the results decides.
            if (hit.Object.Name is "HUDButton(Clone)" or nameof(DebugUiManager)) continue;
            _pointerEventData.Hits.Clear();
            _pointerEventData.Hits.Add(hit);
            return hit.Object;
        }
        return null;
    }

    void Press(SceneObject? target)
    {
        // The first frame of a press sends Down alone. Hovering and dragging are looked at from
        // the second frame on, measured against the object and the position remembered here.
        if (!_prevOn)
        {
            if (target != null)
            {
                _pointerEventData.PressPosition = _pointerEventData.Position;
                _pointerEventData.Pressed = target;
                Pointers.Deliver(target, PointerKind.Down, _pointerEventData);
            }
        }
        else
        {
            // A frame in which the target changes sends Exit and Enter but begins no drag. A drag
            // needs the same target as in the frame before and a position other than that of the
            // press.
            if (target != _hoverObject)
            {
                Tell(_hoverObject, PointerKind.Exit);
                Tell(target, PointerKind.Enter);
            }
            else if (target != null && !_pointerEventData.Dragging && _pointerEventData.Position != _pointerEventData.PressPosition)
            {
                Tell(target, PointerKind.BeginDrag);
                (_pointerEventData.Dragging, _pointerEventData.Dragged) = (true, target);
            }
            // Once begun, the drag stays with the object it began on, whatever lies under the mark
            // now.
            if (_pointerEventData.Dragging) Tell(_pointerEventData.Dragged, PointerKind.Drag);
        }
        (_hoverObject, _pointerMark.text, _prevOn) = (target, "O", true);
    }

    void Release(SceneObject? target)
    {
        // Up goes to the object that was pressed, Click only if the mark is still on it. Without a
        // press or a drag this merely resets the fields, as it does in each frame without Return.
        if (_pointerEventData.Pressed is { } pressed)
        {
            Tell(pressed, PointerKind.Up);
            if (target == pressed) Tell(target, PointerKind.Click);
            _pointerEventData.Pressed = null;
        }
        if (_pointerEventData.Dragging)
        {
            // The dragged object hears of the end first, then the one under the mark gets the
            // drop.
            Tell(_pointerEventData.Dragged, PointerKind.EndDrag);
            Tell(target, PointerKind.Drop);
            (_pointerEventData.Dragging, _pointerEventData.Dragged) = (false, null);
        }
        (_hoverObject, _pointerMark.text, _prevOn) = (null, "x", false);
    }

    void Tell(SceneObject? target, PointerKind kind)
    {
        // An object remembered from an earlier frame may have been destroyed since, and the target
        // may be null.
        if (!target.IsGone()) Pointers.Deliver(target, kind, _pointerEventData);
    }
}
