using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One card of the player's hand: lit when it can be played, else dark and with the reason on it.</summary>
public sealed partial class BattleSkillCard : Component, IUiComponent, IDisposable
{
    static readonly Color gray = new(0.5f, 0.5f, 0.5f);

    [Layout] HalvoSkillCardBase cardTemplate = null!;
    [Layout] SceneObject cardRoot = null!;
    [Layout] SceneObject frontCardRoot = null!;
    [Layout] SceneObject behindCardRoot = null!;
    [Layout] BattleSkillCardShineMask shineMask = null!;
    [Layout] BattleSkillCardTriggerAura skillTriggerAura = null!;
    [Layout] RaycastTarget2D raycaster = null!;
    [Layout] Animator animator = null!;

    /// <summary>Around a card that can be played.</summary>
    [Layout] Image readyEdge = null!;
    [Layout] BattleActionStateEffect standbyTemplate = null!;
    [Layout] BattleActionCancelEffect cancelTemplate = null!;

    [Layout] Image reasonImage = null!;
    [Layout] Sprite shortageApSprite = null!;
    [Layout] Sprite outOfRangeSprite = null!;
    [Layout] Sprite triggerMovedSprite = null!;
    [Layout] Sprite unusableSprite = null!;
    [Layout] BattleSkillSealAnimation sealTemplate = null!;

    HalvoSkillCardBase _card = null!;
    BattleSkillCardContainer? _container;
    bool _selectable;
    bool _isHightedForTutorial = true;

    public enum State { None = 0, Idle = 1, Selected = 2, SlidedOut = 3, Invoked = 4 }

    public enum SelectType { Invoke = 0, Preview = 1, Cancel = 2 }

    public SkillData? skill { get; private set; }

    public int skillId => skill?.id ?? BattleUtil.UnsetCell;

    public int skillLevel { get; private set; }

    public Skill.ValueType skillValueType { get; private set; }

    public int? skillValue { get; private set; }

    public State state { get; private set; }

    public bool IsDisposed => _container == null;

    /// <summary>The rules allow it; whether it is the player's time is another question.</summary>
    public bool IsPotentiallyInvokable { get; private set; }

    public bool IsGray => _standbyPriority == null && !(IsPotentiallyInvokable && _selectable && _isHightedForTutorial);

    public bool IsInvokable => _standbyPriority == null && !IsGray && state == State.Idle;

    public void Setup(BattleSkillCardContainer container, SkillCardRenderTextureItemNew.Runner runner, int index)
    {
        _container = container;
        Object.Name = $"Card{index}";
        _card = SceneObject.Instantiate(cardTemplate, cardRoot);
        _card.Object.Active = true;
        _card.color = gray;
        (_card.renderTextureItem as SkillCardRenderTextureItemNew)?.SetRunner(runner);
        reasonImage.Object.Active = false;
        Rect.AnchoredPosition = outside;
        SetupEffects();
    }

    public void SetSkill(BattleCharacterSkillData record, bool shoudPlaySe)
    {
        if (skillId != record.skillId) Forget();
        (skill, skillLevel, skillValueType, skillValue) = (record.skill, record.skillLevel, record.skillValueType, record.skillValue);
        _card.Object.Active = true;
        raycaster.Enabled = _isHightedForTutorial;
        _card.UpdateLayout(record);
        shineMask.Setup(record);
        _shouldPlayAddedSe = shoudPlaySe;
    }

    /// <summary>The hand has fewer cards than places.</summary>
    public void SetEmpty()
    {
        Forget();
        IsPotentiallyInvokable = false;
        // Puts out the former card's lights, while it is still known.
        UpdateGray();
        skill = null;
        _card.Object.Active = raycaster.Enabled = reasonImage.Object.Active = false;
    }

    public void UpdateSkillValue(BattleCharacterSkillData record)
    {
        (skillValueType, skillValue) = (record.skillValueType, record.skillValue);
        _card.UpdateSkillValue(record, withAnimation: false);
    }

    public bool IsShowSkillValue() => _card.renderTextureItem?.IsShowSkillValue() == true;

    public void SetSelectable(bool selectable)
    {
        _selectable = selectable;
        UpdateGray();
    }

    public void UpdateGray()
    {
        var isLit = skill != null && !IsGray;
        var colour = isLit ? Color.White : gray;
        if (_card.color != colour) _card.color = colour;
        readyEdge.Enabled = isLit;
        _card.SetApBaseEffectEnabled(isLit);
        SetSkillTriggerAnimationIfInvoked(isLit);
    }

    public void Dispose()
    {
        _container = null;
        skill = null;
        _sealAnimation = null;
    }

    /// <summary>Whatever the former card was doing is over.</summary>
    void Forget()
    {
        StopSealedAnimation();
        if (_standbyPriority != null) HideStandbyEffect();
        if (state == State.Invoked) SlideIn(useAnimated: true, forcePlaySe: false);
    }

    void SetSkillTriggerAnimationIfInvoked(bool enable)
    {
        if (skill == null) return;
        var isAura = skill.triggerCardEffectType switch
        {
            Skill.TriggerCardEffectType.None => false,
            Skill.TriggerCardEffectType.Aura => enable,
            _ => throw new ArgumentOutOfRangeException(nameof(skill.triggerCardEffectType)),
        };
        if (isAura && !skillTriggerAura.isSetup) skillTriggerAura.Setup(frontCardRoot, behindCardRoot);
        if (!skillTriggerAura.isSetup) return;
        if (isAura) skillTriggerAura.PlayAnimation();
        else skillTriggerAura.StopAnimation();
        shineMask.SetBlink(isAura);
    }
}
