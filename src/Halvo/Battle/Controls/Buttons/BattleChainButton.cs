using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// The chain of the own side: every skill feeds it, and once it is full all can strike together. It shows what the team has, as soon as
/// the light that brings it has arrived or an order has passed.
/// </summary>
public sealed partial class BattleChainButton : AfterEffectsStateMachine, IUiComponent, IPointerClick, IPerFrameUpdatableComponent, IFocusable
{
    const float EaseSpeed = 4;
    const double Frame = 1 / 30.0;

    [Layout] RaycastTarget2D? raycastTarget = null;
    [Layout] BattleChainFire fireTemplate = null!;
    [Layout] BattleBurstChargeEffect chargeEffect = null!;
    [Layout] BattleBurstChargeParticle[] particles = [];

    SceneObject _fireRoot = null!;
    BattleChainFire? _fire;
    BattleActionButtonWindow? _actionButtonWindow;
    BattleTeam _team = null!;
    int _goalValue;
    int _maxValue;
    float _currentValue;

    public SceneObject sceneObject => Object;

    public bool isBursting => currentName is "readyToBurst" or "burst";

    public void Setup(
        Image glow, SceneObject fireRoot, Camera camera2d, Camera camera3d, BattleTeam team, int maxValue, bool readyToBurst, bool inBurst,
        BattleActionButtonWindow actionButtonWindow)
    {
        (_fireRoot, _actionButtonWindow, _team, _maxValue) = (fireRoot, actionButtonWindow, team, maxValue);
        _currentValue = _goalValue = team.chainGauge;
        SetupLights(glow, camera2d, camera3d);
        Initialize();
        AddAutoTransition("lockToGo", "go");
        AddAutoTransition("goToReady", "ready");
        AddAutoTransition("readyToBurst", "burst");
        AddAutoTransition("burstToLock", "lock");
        MoveTo("lock");
        if (readyToBurst) OnReady();
        else if (inBurst) OnInvoke();
    }

    /// <summary>A light flies from the one who has acted. Only a chain that is not full takes more.</summary>
    public void Charge(BattleGamePlayer player, int delta)
    {
        if (currentName == "lock") Emit(player.worldPosition, delta);
    }

    /// <summary>The player wants the burst and waits for the others.</summary>
    public void OnReady()
    {
        PlayFire();
        MoveTo("goToReady");
    }

    public void OnInvoke()
    {
        if (IsDisposed) return;
        MoveTo("readyToBurst");
        PlayFire();
    }

    public void OnOrderStart() => OnOrderEnd();

    public void OnOrderEnd()
    {
        _goalValue = _team.chainGauge;
        StopBurst();
    }

    public void OnRequestFail()
    {
        _fire?.Stop();
        MoveTo("lock");
    }

    public void MoveTo(string name)
    {
        RequestMove(name, waitLoopOrEnd: false);
        if (raycastTarget != null) raycastTarget.Enabled = name is "go" or "lockToGo" or "goToReady" or "ready";
    }

    public void UpdatePerFrame(float deltaTime)
    {
        UpdateLights(deltaTime);
        if (currentName != "lock") _goalValue = _team.chainGauge;
        _currentValue = _goalValue < _maxValue ? MathUtil.InterpExp(_goalValue, _currentValue, deltaTime, EaseSpeed) : _goalValue;
        if (currentName == "lock") ShowGauge(_maxValue > 0 ? Math.Clamp(_currentValue / _maxValue, 0, 1) : 0);
        if (_fire is { Object.Active: true }) _fire.UpdatePerFrame(deltaTime);
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (IsDisposed || raycastTarget is not { Enabled: true } || BattleTutorialManager.IsClickButtonLocked) return;
        var alreadyRequested = currentName is "goToReady" or "ready";
        if (alreadyRequested) Bounce();
        else OnReady();
        _actionButtonWindow!.OnBurstButtonClick(alreadyRequested);
    }

    public override void Dispose()
    {
        (raycastTarget, _actionButtonWindow) = (null, null);
        DisposeLights();
        _fire?.Dispose();
        base.Dispose();
    }

    void ShowGauge(float ratio)
    {
        if (ratio < 1)
        {
            var part = 0.95f * ratio;
            currentAnimation!.SetNormalizedTime(part * (part + 1) / 2);
            return;
        }
        MoveTo("lockToGo");
        BaseScene.PlaySe("se_chain_gage_full");
        BattleTutorialManager.DidFillBurstGauge(ratio);
    }

    void StopBurst()
    {
        if (currentName != "burst") return;
        _fire?.Stop();
        MoveTo("burstToLock");
    }

    void PlayFire()
    {
        if (_fire == null)
        {
            _fire = SceneObject.Instantiate(fireTemplate, _fireRoot);
            _fire.Object.Active = true;
        }
        _fire.Play();
    }

    void Bounce()
    {
        Tweens.Finish(this);
        new Sequence().Append(ScaleTo(1.3f, Frame)).Append(ScaleTo(0.7f, 2 * Frame)).Append(ScaleTo(1.1f, 2 * Frame)).Append(ScaleTo(1, Frame)).Target(this);

        Tween ScaleTo(float scale, double seconds) => Rect.ScaleTo(new Vector3(scale, scale, 1), seconds);
    }
}
