/*
 * Moves the pin or flag between hidden, its slot and a cell. Put, Home and Hide change the state
 * and set _time; UpdatePut and UpdateHome advance _time and derive place, scale, tilt and flash
 * from it. _x and _y hold the cell, and _target the character it sticks to, if any. A controllable
 * icon also passes its goal to its owner and the manager, through Navigate.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>On a cell, in its slot, and the way there.</summary>
public sealed partial class BattleNaviIcon
{
    const float FrameRate = 30;
    /// <summary>
    /// Curves are keyed in frames, these times are in seconds: frame 10, where it touches the
    /// ground, is a third of a second.
    /// </summary>
    const float PutAnimationEnd = 20 / FrameRate, PutAnimationStickTime = 10 / FrameRate, PutAnimationStartExceptAfterHide = 8 / FrameRate;
    const float StackOffsetY = 0.35f, StackOffsetX = 0.2f, ViaHeight = 1.2f;
    const float HomeSelectLoopBegin = 8, HomeSelectLoopDuration = 20;

    static readonly AfterEffectsCurveFloat _putScaleCurve = new([0, 1, 4, 8, 10, 12, 14], [120, 180, 120, 120, 80, 120, 100], isPercent: true);
    static readonly AfterEffectsCurveFloat _putRotationCurve = new([0, 8, 10, 12, 14, 17, 20], [0, 0, -10, 9.5f, -2, 3, 0]);
    static readonly AfterEffectsCurveFloat _putFlashCurve = new([0, 4], [100, 0], isPercent: true);
    static readonly AfterEffectsCurveFloat _putPositionInterpCurve = new([0, 8, 10], [0, 0, 1]);
    static readonly AfterEffectsCurveFloat _homeSelectScaleCurve = new([0, 1, 3], [100, 90, 130], isPercent: true);
    static readonly AfterEffectsCurveFloat _homeSelectFlashCurve = new([0, 2, 3, 8, 18, 28], [0, 0, 100, 0, 50, 0], isPercent: true);

    /// <summary>Slots beside each other may be smaller than others.</summary>
    Vector3 HomeScale => _uiRectTransform == null ? Vector3.One : new Vector3(new Vector2(_uiRectTransform.WorldScale.X / _homeRect.WorldScale.X), 1);

    /// <summary>Drops onto a cell. A pin on somebody sticks to him, a flag always means the cell.</summary>
    public void Put(int x, int y)
    {
        if (_owner == null) return;
        (_x, _y, _endTime) = (x, y, PutAnimationEnd);
        // Out of hiding it appears above the cell and plays the whole drop. From anywhere else it
        // starts at frame 8, where the position curve begins to leave 0, and flies from where it
        // is.
        if (_state == State.Hide) Placement.LocalPosition = CalcPutViaPoint(x, y);
        _time = _state == State.Hide ? 0 : PutAnimationStartExceptAfterHide;
        SetVisible(true);
        (touchArea.Size, touchArea.Center) = (_originalColliderSize, _originalColliderCenter);
        // Others only show the icon and give no orders.
        if (_controllable) Navigate(x, y);
        SetState(State.Stage);
    }

    public void Home(bool immediately)
    {
        // A controllable pin needs an active owner, a flag does not; an icon that cannot be
        // controlled goes home only in the tutorial.
        var isAllowed = _controllable ? _isFlag || _owner?.IsActive() == true : _forTutorial;
        if (_owner == null || !isAllowed || _uiRectTransform == null) return;
        if (dragging) _manager.HideMoveTargetSelecting();
        SetVisible(true);
        SetOrder(BattleStage.SortingOrder.UnderUi);
        _manager.HideMoveTarget(themeColor);
        _target = null;
        _owner.ResetNavigation();
        _time = 0;
        // Wherever it was on its way, it rests upright.
        (Placement.LocalAngles, Placement.LocalScale) = (new Vector3(_cameraEulerAngleX, 0, 0), HomeScale);
        // A step of one second covers 1 - e^-4, about 98 percent of the way, in one go.
        if (immediately) UpdateHome(1);
        (touchArea.Size, touchArea.Center) = (_originalColliderSize + new Vector3(0, 0.2f, 0), _originalColliderCenter - new Vector3(0, 0.1f, 0));
        SetState(State.Home);
    }

    public void Hide()
    {
        if (dragging) _manager.HideMoveTargetSelecting();
        SetVisible(false);
        _manager.HideMoveTarget(themeColor);
        _target = null;
        SetState(State.Hide);
    }

    /// <summary>Follows whom it sticks to.</summary>
    public void TrackTarget()
    {
        // Compared with the cell last shown, so nothing is moved or marked anew while he stands
        // still.
        if (_owner?.IsActive() != true || _target == null || _target.position == new IntVector2(_x, _y)) return;
        (_x, _y) = (_target.position.x, _target.position.y);
        SetPosition(_x, _y);
    }

    /// <summary>
    /// Without its owner the pin has no use and vanishes; without its target it returns to the slot
    /// for another choice.
    /// </summary>
    public void OnKnockOut(BattleCoreCharacter knockedOut)
    {
        if (_isFlag) return;
        if (_owner?.id == knockedOut.id) Hide();
        else if (_target?.id == knockedOut.id) Home(immediately: false);
    }

    /// <summary>Its owner has put it elsewhere.</summary>
    public void OnReceive(BattleCoreCharacter sender, int? x, int? y)
    {
        // Hidden first, so that Put plays the full drop. If either coordinate is missing it stays
        // hidden.
        if (_owner?.id != sender.id) return;
        Hide();
        if (x is { } column && y is { } row) Put(column, row);
    }

    public void SetPosition(int x, int y)
    {
        MoveTo(CalcPutGoal(x, y));
        _manager.HideMoveTargetSelecting();
        _manager.ShowMoveTarget(themeColor, x, y);
    }

    /// <summary>
    /// With somebody on the cell the owner follows him wherever he goes; an empty cell, or a flag,
    /// gives a fixed goal.
    /// </summary>
    void Navigate(int x, int y)
    {
        _target = _isFlag ? null : _manager.FindCharacterByPosition(x, y);
        if (_target != null)
        {
            _owner!.SetNavigation(_target);
            _manager.OnPut(_owner, _target);
        }
        else
        {
            _owner!.SetNavigation(x, y);
            _manager.OnPut(_owner, x, y);
        }
    }

    /// <summary>Pins of several colours stand side by side.</summary>
    Vector3 CalcPutGoal(int x, int y)
    {
        // Columns 0, 1 and 2 are 0.2 apart, times scaleX: other colours at 0, AllyBlue at 0.2,
        // SelfYellow at 0.4.
        var place = themeColor switch { BattleCoreCharacter.ThemeColor.AllyBlue => 1, BattleCoreCharacter.ThemeColor.SelfYellow => 2, _ => 0 };
        return BattleUtil.ToWorldPosition(x, y + StackOffsetY) + new Vector3(place * StackOffsetX * BattleUtil.scaleX, 0, 0);
    }

    Vector3 CalcPutViaPoint(int x, int y) =>
        MathUtil.GetWorldPositionOnBillboard(_camera3d, BattleUtil.ToWorldPosition(x, y + StackOffsetY), ViaHeight) + new Vector3(0.5f * BattleUtil.scaleX, 0, 0);

    void UpdatePut(float deltaTime)
    {
        var before = _time;
        _time += deltaTime;
        var frame = _time * FrameRate;
        var scale = _putScaleCurve.Get(frame);
        Placement.LocalScale = new Vector3(scale, scale, 1);
        Placement.LocalAngles = new Vector3(_cameraEulerAngleX, 0, _putRotationCurve.Get(frame));
        flash.Color = Color.White with { A = _putFlashCurve.Get(frame) };
        if (_time <= PutAnimationStickTime)
        {
            // Worked out anew in each frame, because the point above the cell depends on the
            // camera. The position curve is 0 up to frame 8 and 1 from frame 10, so it first nears
            // that point and then drops to the goal.
            var way = Vector3.Lerp(Placement.LocalPosition, CalcPutViaPoint(_x, _y), 1 - MathF.Exp(-8 * _time));
            MoveTo(Vector3.Lerp(way, CalcPutGoal(_x, _y), _putPositionInterpCurve.Get(frame)));
        }
        // True only in the frame that crosses the moment of touching, so sound and report come
        // once per drop: a step from 0.32 to 0.35 passes, the next one does not.
        if (before > PutAnimationStickTime || _time <= PutAnimationStickTime) return;
        BaseScene.PlaySe("se_put_pin");
        if (_target != null) _manager.OnIconStickOnGround(_target, _forTutorial);
        // A long frame may jump over the last part of the drop; this sets it exactly on its goal.
        SetPosition(_x, _y);
    }

    /// <summary>Over its slot, wherever the camera of the board goes.</summary>
    void UpdateHome(float deltaTime)
    {
        if (_uiRectTransform == null) return;
        _time += deltaTime;
        // The slot lies in the camera of the interface, so its place on the board changes whenever
        // the board's camera moves.
        var home = MathUtil.GetUiWorldPosition(_camera2d, _camera3d, _uiRectTransform.Position, _uiPlaneDistance);
        Placement.LocalPosition = Vector3.Lerp(Placement.LocalPosition, home, 1 - MathF.Exp(-4 * _time));
        if (!selected) return;
        var frame = _time * FrameRate;
        // After the opening, frames 8 to 28 repeat: frame 33 becomes 8 + 25 % 20 = 13. The flash
        // is 0 at both ends, so the seam does not show.
        if (frame >= HomeSelectLoopBegin) frame = HomeSelectLoopBegin + (frame - HomeSelectLoopBegin) % HomeSelectLoopDuration;
        var scale = _homeSelectScaleCurve.Get(frame);
        Placement.LocalScale = HomeScale * new Vector3(scale, scale, 1);
        flash.Color = Color.White with { A = _homeSelectFlashCurve.Get(frame) };
    }

    void MoveTo(Vector3 position)
    {
        Placement.LocalPosition = position;
        // The order depends on depth, so it has to follow each move.
        SetOrder(BattleStage.CalcBillboardSortingOrder(position.Z));
    }
}
