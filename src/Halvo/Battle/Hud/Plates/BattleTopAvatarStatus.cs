using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// What floats over a fighter: name, hit points, the icons of what works on him, and the numbers that fly up. A plate is used again for
/// others when its fighter leaves.
/// </summary>
public sealed partial class BattleTopAvatarStatus : Component, IUiComponent, IPerFrameUpdatableComponent, IFocusable, IOverAvatarUi
{
    /// <summary>Below a barrier's number the icons are smaller, or they would lie over his eyes.</summary>
    const float IconsY = -22, IconsYWithBarrier = -32, IconsScaleWithBarrier = 0.8f;
    const float AiLabelRoom = 25;
    const float MinFocusDiameter = 200;

    [Layout] BattlePlayerSkillEffectIconController skillEffectIconController = null!;
    [Layout] BattleFlyingObjectController flyingObjController = null!;
    [Layout] BattleRangeBlockBalloon rangeBlockBalloon = null!;
    [Layout] Graphic aiLabel = null!;
    [Layout] CanvasGroup overheadCanvasGroup = null!;
    [Layout] BattleTopAvatarHpGauge hpGaugeTemplate = null!;
    [Layout] BattleTopAvatarMyName myNameTemplate = null!;
    [Layout] BattleTopAvatarName nameTemplate = null!;
    [Layout] BattleTopAvatarBossMark bossMarkTemplate = null!;
    [Layout] BattleTopAvatarAdditionalAttackDisplay additionalAttackDisplayTemplate = null!;
    [Layout] SceneObject hpGaugeRoot = null!;
    [Layout] SceneObject myNameRoot = null!;
    [Layout] SceneObject nameRoot = null!;
    [Layout] SceneObject bossMarkRoot = null!;
    [Layout] SceneObject additionalAttackDisplayRoot = null!;

    /// <summary>Hit points, icons and the mark of a boss, which shrinks even more.</summary>
    [Layout] UiRect body = null!;

    [Layout] BattleActionStateEffect moveStateEffectTemplate = null!;
    [Layout] BattleActionStateEffect skillStateEffectTemplate = null!;
    [Layout] BattleActionStateEffect actionStateEffectTemplate = null!;
    [Layout] BattleActionCancelEffect actionCancelEffectTemplate = null!;
    [Layout] SceneObject actionStateEffectRoot = null!;

    IBattleGameMaster? gameMaster;
    BattleCoreCharacter? character;
    UiRect skillIconRoot = null!;
    bool isAlly;
    bool isSelf;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => gameMaster == null;

    public bool autoIndicatorForbidden { get; set; }

    public int gaugeHp => hpGauge.hpGoal;

    public int gaugeBarrier => hpGauge.barrierGoal;

    public bool gaugeIsDying => hpGauge.isDying;

    public bool leftAllowed => true;

    public bool rightAllowed => true;

    public bool xOffsetEnabled => false;

    public bool visible => Object.Active;

    public object? owner { get; set; }

    public bool isFocusable => true;

    public void Hide() => Object.Active = false;

    public void SetDirection(bool isLeft)
    {
    }

    public float GetFocusDiameter() => Math.Max(MinFocusDiameter, Rect.Width);

    public Vector3 GetFocusCenter() => Rect.Position + new Vector3(0, 0.4f, 0);

    public Vector2 GetScreenPoint()
    {
        var point = BaseScene.instance!.camera2d.WorldToScreen(MathUtil.GetWorldPositionInRect(Rect, 1, 0));
        return new Vector2(point.X, point.Y);
    }

    public void Setup(IBattleGameMaster gameMaster)
    {
        this.gameMaster = gameMaster;
        Object.MoveToBack();
        skillIconRoot = skillEffectIconController.Rect;
        hpGauge = SceneObject.Instantiate(hpGaugeTemplate, hpGaugeRoot);
        hpGauge.Setup();
        rangeBlockBalloon.Setup();
        additionalAttackDisplay = SceneObject.Instantiate(additionalAttackDisplayTemplate, additionalAttackDisplayRoot);
        additionalAttackDisplay.Setup();
        additionalAttackDisplay.Object.Active = false;
        aiLabel.Enabled = false;
    }

    /// <summary>Nothing of the one before stays on the plate.</summary>
    public void SetCharacter(BattleCoreCharacter character)
    {
        this.character = character;
        (isAlly, isSelf) = (gameMaster!.logic.IsAlly(character), gameMaster.logic.IsSelf(character));
        ShowOpaque();
        SetName();
        PrepareStateEffects();
        hpGauge.OnNewCharacterSet(character.maxHp, character.hp, character.barrier, isAlly, character.IsDying());
        var isBoss = character.IsBoss();
        if (isBoss && bossMark == null)
        {
            bossMark = SceneObject.Instantiate(bossMarkTemplate, bossMarkRoot);
            bossMark.Setup();
        }
        if (bossMark != null) bossMark.Object.Active = isBoss;
        ResetSize(isBoss);
        SetEnableAiLabel(character.isAi);
        FitName();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (IsDisposed || character == null) return;
        UpdateSize(deltaTime);
        PerFrameUpdatable.UpdatePerFrame(myName, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(hpGauge, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(bossMark, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(rangeBlockBalloon, deltaTime);
        if (additionalAttackDisplay is { Object.Active: true } arrows)
        {
            arrows.UpdatePerFrame(out var end, deltaTime);
            if (end) arrows.Object.Active = false;
        }
        SetEnableAiLabel(character.isAi);
        UpdateSkillIconPosition();
    }

    public void UpdateSkillEffectIcons() => skillEffectIconController.UpdateIcons(character!.skillEffects, isAlly);

    public void RemoveInvalidSkillIcons() => skillEffectIconController.RemoveInvalidIcons(character!.skillEffects);

    public void UpdateSkillIconPosition()
    {
        var (y, scale) = hpGauge.isBarrierDisplaying ? (IconsYWithBarrier, IconsScaleWithBarrier) : (IconsY, 1);
        (skillIconRoot.Y, skillIconRoot.LocalScale) = (y, new Vector3(scale, scale, 1));
    }

    public void Damage(int delta, bool isEndured) => hpGauge.Damage(delta, isEndured);

    public void Heal(int delta) => hpGauge.Heal(delta);

    public void GotBarrier(int delta) => hpGauge.GotBarrier(delta);

    public void SetRangeBlockBalloonEnabled(bool enabled)
    {
        if (enabled) rangeBlockBalloon.Show();
        else rangeBlockBalloon.Hide();
    }

    public void SetAdditionalAttackDisplay(bool toLeftActive, bool toRightActive)
    {
        if (additionalAttackDisplay == null) return;
        if (toLeftActive || toRightActive) additionalAttackDisplay.Object.Active = true;
        additionalAttackDisplay.SetActive(toLeftActive, toRightActive);
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        gameMaster = null;
        skillEffectIconController.Dispose();
        flyingObjController.Dispose();
        rangeBlockBalloon.Dispose();
        fadeOutSequence?.Kill();
        // All parts are children and go with the plate.
        hpGauge.Dispose();
        (character, additionalAttackDisplay, owner) = (null, null, null);
    }
}
