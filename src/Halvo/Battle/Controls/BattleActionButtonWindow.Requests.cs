using System.Collections.Generic;
using System.Numerics;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's wishes. What comes of them is shown before the server has answered.</summary>
public sealed partial class BattleActionButtonWindow
{
    /// <summary>Asked for, and not shown by the server yet.</summary>
    readonly HashSet<SkillData> _skillRequests = [];

    /// <summary>Of the card that is chosen.</summary>
    public SkillData? SelectedSkill => cardContainer.FindSelectedSkill();

    public void RequestSkill(SkillData skill, int x, int y)
    {
        BattleTutorialManager.DidRequestInvokeSkill();
        BaseScene.PlaySe("se_battle_skill_exec");
        naviManager.EnableTapOnStage();
        cardContainer.OnStartWaitingResponse();
        _rangeViewController.Hide(restoreCamera: false);
        Logic.RequestSkill(skill, x, y);
        _skillRequests.Add(skill);
        var (from, to) = (_myCharacterView.position, new IntVector2(x, y));
        var destination = skill.EstimatePerformerDestination(from.x, from.y, x, y);
        if (destination != from) MoveTo(destination);
        ModifyAp(Logic.myCharacter!, -skill.consumeAp, captured: false, isRevengeBonus: false);
        if (MyPlayer is { } player)
        {
            if (to.x != player.character.position.x) player.avatarController.LookAt(BattleUtil.ToWorldPosition(to.x, to.y));
            player.BeginSkillStateEffect();
            player.BeginChargeAuraEffect();
        }
        ShowMoveRangeAgain();
    }

    public void RequestMove(int x, int y)
    {
        moveButton.SetWaitingResponse(true);
        Logic.RequestMove(x, y);
        // With a skill on its way the figure waits for the server: it may act from where it stands.
        if (_skillRequests.Count == 0)
        {
            _gameMaster.PreMove(x, y, isCancelling: false);
            _myCharacterView.OnPreMove();
        }
        MoveTo(new IntVector2(x, y));
        MyPlayer?.BeginMoveStateEffect();
        naviManager.EnableTapOnStage();
    }

    public void OnMoveTileClick(int x, int y, bool bySkill)
    {
        // The mirror may have changed since the last frame.
        moveButton.UpdateState(Logic);
        if (bySkill)
        {
            if (cardContainer.FindSelectedSkill() is { } skill) RequestSkill(skill, x, y);
        }
        else if (_legacyMoveInput ? moveButton.IsCancel() : moveButton.IsGo()) RequestMove(x, y);
        else if (Logic.isInitialPositionSettingTime) RequestInitialPosition(x, y);
        else _gameMaster.OnReserveTileClick(x, y);
    }

    /// <summary>The first tap aims at somebody, the next one uses the skill on him.</summary>
    public void OnInvokeButtonClick(BattleCoreCharacter target, Vector2 tappedScreenPosition)
    {
        if (cardContainer.FindSelectedSkill() is not { } skill) return;
        var cell = target.position;
        if (target.id != _rangeViewController.currentTarget?.id)
        {
            if (skill is not { isSelfTargeting: true, hasEffectArea: true })
            {
                _rangeViewController.ShowSkillEffect(_myCharacterView, target, null, Logic);
                BaseScene.PlaySe("se_battle_skill_select");
                return;
            }
            cell = _myCharacterView.position;
        }
        RequestSkill(skill, cell.x, cell.y);
        // The same tap must not also count for the cell under the button.
        _gameMaster.stageScene.collider.GetPointingPosition(out var x, out var y, tappedScreenPosition);
        _rangeViewController.EnableTapGuard(x, y);
        _rangeViewController.NoteFigures();
    }

    /// <summary>Before the first order everybody walks about freely; the last wish counts.</summary>
    void RequestInitialPosition(int x, int y)
    {
        if (MyPlayer is { } player && !player.IsMoving())
            player.Move(x, y, BattleGamePlayer.DefaultMoveDuration, keepDirection: true, () =>
            {
                if (IsDisposed) return;
                _rangeViewController.HideClickedMoveTile();
                UpdateSelectionRangeView();
            });
        _myCharacterView.SetPosition(x, y);
        Logic.RequestInitialPositionChange(x, y);
    }

    void MoveTo(IntVector2 cell)
    {
        _myCharacterView.SetPosition(cell);
        UpdateSkillState();
    }
}
