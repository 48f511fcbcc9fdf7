using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's hand: his character's own card first, and three others.</summary>
public sealed partial class BattleSkillCardContainer : Component, IUiComponent, IHighlightable, IPerFrameUpdatableComponent
{
    const float ValueSeconds = 2;
    const float CalculationSeconds = 1;

    [Layout] BattleSkillCard? cardTemplate = null;
    [Layout] UiRect[] cardRoots = [];
    [Layout] BattleSelectedSkillIcon selectedSkillIcon = null!;
    [Layout] Canvas canvas = null!;
    [Layout] BattleSkillDetail detailTemplate = null!;
    [Layout] SceneObject skillDetailRoot = null!;

    /// <summary>Darkens all but the hand behind the page.</summary>
    [Layout] Image detailScreen = null!;

    BattleSkillCard[] _cards = [];
    BattleActionButtonWindow _actionButtonWindow = null!;

    /// <summary>Turns all cards at the same moment between their value and what has changed it.</summary>
    SkillCardRenderTextureItemNew.Runner _cardValueViewRunner = null!;

    bool _isMyActionTime;
    bool _selectable;
    bool _selected;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => cardTemplate == null;

    public void Setup(BattleActionButtonWindow actionButtonWindow, IBattleBoard board, BattleMyCharacter myCharacter)
    {
        (_actionButtonWindow, _cardValueViewRunner) = (actionButtonWindow, new SkillCardRenderTextureItemNew.Runner(ValueSeconds, CalculationSeconds));
        _cards = [.. cardRoots.Select(MakeCard)];
        OnCharacterChange(myCharacter);
        (_selectable, _selected) = (true, false);
        UpdateSelectability();
        detailScreen.Object.Active = false;
        SlideIn();
    }

    /// <summary>Nobody can hold more than three cards beside his own.</summary>
    public void OnCharacterChange(BattleMyCharacter myCharacter)
    {
        var hand = new BattleCharacterSkillData?[_cards.Length];
        var others = 0;
        foreach (var skill in myCharacter.skillsInHand)
        {
            var slot = skill.skill!.isCharacterSkill ? 0 : ++others;
            if (slot >= hand.Length) break;
            hand[slot] = skill;
        }
        for (var i = 0; i < hand.Length; i++)
            if (hand[i] is { } skill) _cards[i].SetSkill(skill, shoudPlaySe: false);
            else _cards[i].SetEmpty();
    }

    public void OnMyOrderTimeBegin(IBattleBoard board, BattleMyCharacter myCharacter) => SetActionTime(true, board, myCharacter);

    public void OnMyOrderTimeEnd(IBattleBoard board, BattleMyCharacter myCharacter)
    {
        CancelSelect();
        SetActionTime(false, board, myCharacter);
    }

    public void UpdateSkillState(IBattleBoard board, BattleMyCharacter myCharacter)
    {
        foreach (var skill in myCharacter.skillsInHand)
        {
            if (Find(skill.skillId) is not { } card) continue;
            card.UpdateSkillState(board, myCharacter, _isMyActionTime);
            card.UpdateSkillValue(skill);
        }
        if (FindSelected() is not { IsPotentiallyInvokable: false }) return;
        CancelSelect();
        _actionButtonWindow.OnCancelSkillSelection();
    }

    /// <summary>Cards that walk may come free at any moment.</summary>
    public void UpdatePerFrameSkillState(IBattleBoard board, BattleMyCharacter myCharacter)
    {
        foreach (var card in _cards)
            if (card.skill is { } skill && skill.IsSkillEffectWithExperation() && myCharacter.FindInHand(skill.id) != null) card.UpdateSkillState(board, myCharacter, _isMyActionTime);
    }

    /// <summary>Played cards have made place for others.</summary>
    public void UpdateHand(BattleMyCharacter myCharacter)
    {
        foreach (var card in _cards)
        {
            if (myCharacter.FindInHand(card.skillId) is { } held)
            {
                if (held.IsUsedCharacterSkill()) BringBack(card);
                continue;
            }
            if (myCharacter.skillsInHand.FirstOrDefault(skill => Find(skill.skillId) == null) is { } next)
            {
                card.SetSkill(next, shoudPlaySe: true);
                BringBack(card);
            }
            else card.SetEmpty();
        }
    }

    public void OnHighlight()
    {
        foreach (var card in _cards) card.OnHighlight();
    }

    public void OnUnhighlight()
    {
        foreach (var card in _cards) card.OnUnhighlight();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        _cardValueViewRunner.UpdatePerFrame(deltaTime);
        UpdateTouch(deltaTime);
    }

    public void Dispose()
    {
        foreach (var card in _cards) card.Dispose();
        _skillDetail?.Dispose();
        _cardValueViewRunner?.Dispose();
        selectedSkillIcon.Dispose();
        (cardTemplate, _cards) = (null, []);
    }

    protected override void OnCreate()
    {
        selectedSkillIcon.Setup(this);
        selectedSkillIcon.Hide();
    }

    BattleSkillCard MakeCard(UiRect root, int index)
    {
        var card = SceneObject.Instantiate(cardTemplate!, root.Object);
        card.Object.Active = true;
        card.Setup(this, _cardValueViewRunner, index);
        return card;
    }

    void SetActionTime(bool isMyActionTime, IBattleBoard board, BattleMyCharacter myCharacter)
    {
        _isMyActionTime = isMyActionTime;
        UpdateSelectability();
        UpdateSkillState(board, myCharacter);
    }

    /// <summary>While somebody aims, the hand stays aside: the chosen skill lies in its place.</summary>
    void BringBack(BattleSkillCard card)
    {
        card.SlideIn(useAnimated: true, forcePlaySe: false);
        if (!_selected) return;
        card.SlideOut();
        Tweens.Finish(card.Rect);
    }

    BattleSkillCard? Find(int skillId)
    {
        foreach (var card in _cards)
            if (card.skillId == skillId) return card;
        return null;
    }

    BattleSkillCard? FindSelected()
    {
        foreach (var card in _cards)
            if (card.state == BattleSkillCard.State.Selected) return card;
        return null;
    }
}
