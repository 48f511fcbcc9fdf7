using System;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// Fills with colour until the legs can go again, and then opens the range by itself. With the older way of moving the player opens and
/// closes the range with it.
/// </summary>
public sealed partial class BattleMoveButton : AfterEffectsStateMachine, IUiComponent, IPointerClick, IFocusable
{
    [Layout] RaycastTarget2D? raycastTarget = null;
    [Layout] BattleSealCounter sealCounter = null!;

    BattleActionButtonWindow _actionButtonWindow = null!;
    GrayoutGroup _grayout = null!;
    State _state;
    bool _legacyMode;
    bool _inActionTime;
    bool _waitingResponse;

    public enum State { Lock = 0, Go = 1, Cancel = 2, StopMove = 3 }

    /// <summary>By the tutorial.</summary>
    public bool uiLocked { get; private set; }

    public void Setup(BattleActionButtonWindow actionButtonWindow, bool legacyMode)
    {
        (_actionButtonWindow, _legacyMode, _grayout) = (actionButtonWindow, legacyMode, new GrayoutGroup(Object));
        Initialize();
        AddAutoTransition("lockToGo", "go");
        AddAutoTransition("goToLock", "lock");
        AddAutoTransition("cancelToGo", "go");
        AddAutoTransition("goToCancel", "cancel");
        SetLock();
        sealCounter.Hide();
        UpdateColor();
    }

    public bool IsGo() => _state == State.Go;

    public bool IsCancel() => _state == State.Cancel;

    /// <summary>Somebody holds the legs fast.</summary>
    public bool isStopped => _state == State.StopMove;

    public bool IsGray() => !_inActionTime || uiLocked;

    public void UpdateState(BattleLogic logic)
    {
        var me = logic.myCharacter!;
        if (_state == State.StopMove)
        {
            var isSealed = logic.GetIsMoveSealing(me, out var seconds, out var turns);
            ShowRemaining(seconds, turns);
            if (isSealed) return;
        }
        // What was shown has ended by itself, as the sign of held legs does.
        if (currentAnimation == null && _state is (State.Lock or State.StopMove)) SetLock();
        if (!logic.IsInMyOrderTime())
        {
            if (_state != State.Lock || currentAnimation!.instance!.normalizedTime != 0) SetLock();
            return;
        }
        var ratio = me.GetMoveGaugeRatio(logic.secondsSinceOrderStart);
        // He has gone without being asked here: the wish was uttered before the player came back.
        if (ratio < 1 && _state is (State.Go or State.Cancel))
        {
            SetLock();
            _actionButtonWindow.HideMoveRange(restoreCamera: false);
        }
        if (_state is State.Lock or State.StopMove)
        {
            var shown = _waitingResponse ? 0 : Math.Clamp(ratio, 0, 1);
            shown *= shown;
            currentAnimation!.SetNormalizedTime(shown);
            if (shown >= 1 && !IsGray())
            {
                _state = State.Go;
                ratio = shown;
                Move("lockToGo");
                BaseScene.PlaySe("se_move_gage");
                if (!_legacyMode && _actionButtonWindow.SelectedSkill == null) _actionButtonWindow.ShowMoveRange(moveCamera: false);
            }
        }
        if (_state == State.Go) BattleTutorialManager.DidFillMoveGauge(ratio);
    }

    /// <summary>Looks whether somebody holds the legs fast.</summary>
    public void Seal(BattleLogic logic)
    {
        if (logic.GetIsMoveSealing(logic.myCharacter!, out var seconds, out var turns))
        {
            _state = State.StopMove;
            Move("stopMove");
            ShowRemaining(seconds, turns);
        }
        UpdateRaycast();
    }

    public void OnMyOrderTimeBegin()
    {
        _inActionTime = true;
        UpdateRaycast();
        UpdateColor();
    }

    public void OnMyOrderTimeEnd()
    {
        _inActionTime = false;
        if (_legacyMode) CancelToGo();
        if (_state != State.StopMove) SetLock();
        UpdateRaycast();
        UpdateColor();
    }

    /// <summary>A move is on its way: there is no second one until it has been answered.</summary>
    public void SetWaitingResponse(bool waiting)
    {
        _waitingResponse = waiting;
        if (waiting) SetLock();
        UpdateRaycast();
    }

    public void GoToCancel()
    {
        if (_state != State.Go) return;
        _state = State.Cancel;
        Move("goToCancel");
        BaseScene.PlaySe("se_move_button");
    }

    public void CancelToGo()
    {
        if (_state != State.Cancel) return;
        _state = State.Go;
        Move("cancelToGo");
        _actionButtonWindow.OnMoveButtonCancelClick();
    }

    public void SetUiLocked(bool locked)
    {
        uiLocked = locked;
        UpdateColor();
        UpdateRaycast();
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (raycastTarget is not { Enabled: true } || BattleTutorialManager.IsClickButtonLocked) return;
        if (_state == State.Cancel)
        {
            CancelToGo();
            BaseScene.PlaySe("se_move_button");
        }
        else if (_state == State.Go)
        {
            _actionButtonWindow.ShowMoveRange(moveCamera: true);
            GoToCancel();
        }
    }

    public override void Dispose()
    {
        raycastTarget = null;
        sealCounter.Dispose();
        base.Dispose();
    }

    void SetLock()
    {
        _state = State.Lock;
        Move("lock");
        currentAnimation!.SetNormalizedTime(0);
        sealCounter.Hide();
    }

    void Move(string next)
    {
        if (currentName != next) RequestMove(next, waitLoopOrEnd: false);
        UpdateRaycast();
    }

    void ShowRemaining(float seconds, int turns)
    {
        if (turns >= 1) sealCounter.SetRemainTurn(turns);
        else if (seconds > 0) sealCounter.SetLeftSeconds(seconds);
        else
        {
            sealCounter.Hide();
            return;
        }
        sealCounter.Show();
    }

    void UpdateRaycast()
    {
        var takesTaps = _legacyMode && !_waitingResponse && _state is State.Go or State.Cancel && _inActionTime && !uiLocked;
        if (raycastTarget != null && raycastTarget.Enabled != takesTaps) raycastTarget.Enabled = takesTaps;
    }

    void UpdateColor() => _grayout.Set(IsGray());
}
