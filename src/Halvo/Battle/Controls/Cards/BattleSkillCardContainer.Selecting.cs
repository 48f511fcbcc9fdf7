using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Choosing a card, and what becomes of the ones that have been asked for. Those wait in the hand, the newest lowest.</summary>
public sealed partial class BattleSkillCardContainer
{
    public SkillData? FindSelectedSkill() => FindSelected()?.skill;

    public void OnCardClick(BattleSkillCard card, BattleSkillCard.SelectType selectType)
    {
        if (selectType == BattleSkillCard.SelectType.Invoke) SelectCard(card);
        _actionButtonWindow.OnSkillCardSelect(card, selectType);
        if (selectType != BattleSkillCard.SelectType.Preview) return;
        _actionButtonWindow.rangeViewController.NoteFigures();
        _actionButtonWindow.OnClosedCardClick(card.skill!.name);
    }

    public void OnCancelButtonClick()
    {
        if (FindSelected() is { } card) _actionButtonWindow.OnSkillCardSelect(card, BattleSkillCard.SelectType.Cancel);
    }

    public void CancelSelect()
    {
        if (!_selected) return;
        selectedSkillIcon.Hide();
        EndSelection();
    }

    public void OnStartWaitingResponse()
    {
        var asked = FindSelected();
        foreach (var card in _cards)
            if (card == asked) card.Standby();
            else card.TryIncrementStandbyPriority();
        selectedSkillIcon.Hide();
        EndSelection();
    }

    public void OnInvokedStart(SkillData skill)
    {
        if (Find(skill.id) is not { } card) return;
        card.HideStandbyEffect();
        card.OnInvoke();
    }

    /// <summary>Whoever aims with another card meanwhile goes on aiming.</summary>
    public void OnFailInvoke(SkillData skill)
    {
        foreach (var card in _cards)
            if (card.skillId != skill.id) card.TryDecrementStandbyPriority();
            else
            {
                card.HideStandbyEffect();
                card.OnFailInvoke();
            }
        if (FindSelected() != null) return;
        selectedSkillIcon.Hide();
        EndSelection();
    }

    public void OnInvokedApply(IBattleBoard board, BattleMyCharacter myCharacter, SkillData skill)
    {
        UpdateSkillState(board, myCharacter);
        if (FindSelected() == null) SlideIn();
    }

    public IFocusable? GetFocusableCard(int skillId) =>
        FindFocusable(card => card.skillId == skillId, $"{skillId}カード存在しないので通常カード返している。");

    public IFocusable? GetFocusableCharacterCard() =>
        FindFocusable(static card => card.skill is { isCharacterSkill: true }, "キャラスキル存在しないので通常カード返している。");

    void SelectCard(BattleSkillCard selected)
    {
        (_selected, _selectable, _rangeViewWasMoveBeforePreview) = (true, false, false);
        UpdateSelectability();
        BaseScene.PlaySe("se_battle_skill_select");
        foreach (var card in _cards)
            if (card.skillId != selected.skillId) card.SlideOut();
        selectedSkillIcon.Show(selected.skill!);
    }

    void EndSelection()
    {
        (_selected, _selectable) = (false, true);
        UpdateSelectability();
        SlideIn();
    }

    void SlideIn()
    {
        foreach (var card in _cards)
            if (card.state != BattleSkillCard.State.Invoked) card.SlideIn(useAnimated: true, forcePlaySe: false);
    }

    void UpdateSelectability()
    {
        foreach (var card in _cards) card.SetSelectable(_selectable && _isMyActionTime);
    }

    BattleSkillCard? FindFocusable(System.Func<BattleSkillCard, bool> isWanted, string complaint)
    {
        var idle = _cards.Where(static card => card.state == BattleSkillCard.State.Idle).ToList();
        if (idle.Find(card => isWanted(card)) is { } found) return found;
        Debug.LogError(complaint);
        return idle.LastOrDefault();
    }
}
