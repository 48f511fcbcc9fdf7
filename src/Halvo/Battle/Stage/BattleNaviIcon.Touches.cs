/*
 * Turns pointer events into selecting, dragging and putting. A tap is a press and release with
 * neither a drag nor leaving in between, which _pressed keeps track of. A drag runs from
 * OnBeginDrag through ProcessDrag, which moves the pin under the finger, marks the cell and
 * scrolls, to OnEndDrag, which hands over to Put or Home.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Taps and drags. A drag may also begin on the slot while the pin lies on the board.</summary>
public sealed partial class BattleNaviIcon : IPointerDown, IPointerUp, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Part of the screen's width at which the board scrolls along.</summary>
    const float DragScrollThreshold = 0.05f;
    const float DragScrollStrength = 2;
    const float DragScale = 1.3f;

    /// <summary>
    /// No pointer seen yet. A drag that ends like this goes home.
    /// </summary>
    static readonly Vector2 nowhere = new(float.MinValue);

    Vector2 _dragPointerPosition;
    int _dragProcessedFrameIndex;
    bool _pressed, _tapOnStageEnabled;

    public void Unselect()
    {
        if (!selected) return;
        Placement.LocalScale = _state == State.Home ? HomeScale : Vector3.One;
        flash.Color = Color.White with { A = 0 };
        selected = false;
    }

    /// <summary>Taps on that cell are meant for the board now.</summary>
    public void DisableTapOnStage(int x, int y)
    {
        if (x == _x && y == _y) _tapOnStageEnabled = false;
    }

    public void EnableTapOnStage() => _tapOnStageEnabled = true;

    public void OnPointerDown(Pointer pointer) => _pressed = true;

    public void OnPointerExit(Pointer pointer) => _pressed = false;

    public void OnPointerUp(Pointer pointer)
    {
        if (!_pressed) return;
        _pressed = false;
        // On the board a tap counts only while its cell is disabled, and is then passed on.
        if (_state == State.Stage && !_tapOnStageEnabled) _manager.OnDisabledClick(_x, _y);
        if (_state != State.Home) return;
        if (selected)
        {
            Unselect();
            return;
        }
        // Told before the flag is set, so an Unselect in response cannot undo this selection.
        _manager.OnSelect(themeColor);
        (selected, _time) = (true, 0);
    }

    /// <param name="pointer">Null for a drag that began on the slot.</param>
    public void OnBeginDrag(Pointer? pointer)
    {
        SetVisible(true);
        SetOrder(BattleStage.SortingOrder.UnderUi);
        // Otherwise TrackTarget could pull the pin back to him during the drag.
        _target = null;
        _manager.HideMoveTarget(themeColor);
        SetState(State.Drag);
        _dragPointerPosition = nowhere;
        Placement.LocalScale = new Vector3(DragScale, DragScale, 1);
    }

    public void OnDrag(Pointer pointer)
    {
        _pressed = false;
        if (!dragging) return;
        _dragPointerPosition = pointer.Position;
        ProcessDrag();
    }

    public void OnEndDrag(Pointer? pointer)
    {
        if (!dragging) return;
        if (pointer != null) _dragPointerPosition = pointer.Position;
        Placement.LocalScale = Vector3.One;
        GetPointingCell(out var x, out var y);
        if (_dragPointerPosition != nowhere && !IsOverHome() && _manager.IsInStage(x, y)) Put(x, y);
        else Home(immediately: false);
    }

    /// <summary>Also while the finger rests: the board may scroll below it.</summary>
    void ProcessDrag()
    {
        // Several drag events may come in one frame; only the first is processed, or scrolling
        // would add up.
        if (_dragPointerPosition == nowhere || _dragProcessedFrameIndex == Time.Frame) return;
        _dragProcessedFrameIndex = Time.Frame;
        if (!_forTutorial)
        {
            var (x, y) = (BattleUtil.UnsetCell, BattleUtil.UnsetCell);
            if (MathUtil.GetIntersectionToGround(_camera3d.ScreenToRay(_dragPointerPosition), out var ground))
            {
                Placement.LocalPosition = ground;
                if (!IsOverHome()) GetPointingCell(out x, out y);
            }
            _manager.ShowMoveTargetSelecting(x, y);
        }
        var place = Math.Clamp(_dragPointerPosition.X / Screen.Width, 0, 1);
        // Distance into the edge zone, negative on the left: on a screen 1000 wide, 20 gives -0.03
        // and 980 gives 0.03, which scroll by -0.06 and 0.06.
        var beyond = place < DragScrollThreshold ? place - DragScrollThreshold : MathF.Max(0, place - (1 - DragScrollThreshold));
        if (beyond != 0) _manager.RequestScrollX(beyond * DragScrollStrength);
    }

    /// <summary>Just beside the board counts as its edge.</summary>
    void GetPointingCell(out int x, out int y)
    {
        // Reads the place of the pin, not the pointer, so it relies on ProcessDrag having moved
        // it.
        var (column, row, last) = (BattleUtil.ToStageXFloat(Placement.LocalPosition.X), BattleUtil.ToStageYFloat(Placement.LocalPosition.Z), _manager.stageSizeX - 1);
        // Column -0.7 becomes 0, while -1.2 rounds to -1 and is off the board. Rows forgive more
        // in front, up to 1.5, and nothing is pulled in at the far side.
        if (column is > -1 and < 0) column = 0;
        if (column > last && column < last + 1) column = last;
        if (row is > -1.5f and < 0) row = 0;
        (x, y) = ((int)MathF.Round(column), (int)MathF.Round(row));
    }

    bool IsOverHome() => _homeRect.ScreenToLocal(_dragPointerPosition, _camera2d, out var local) && _homeRect.Area.Contains(local);
}
