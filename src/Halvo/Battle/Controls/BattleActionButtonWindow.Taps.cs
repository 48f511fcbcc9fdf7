using Halvo.Models.Data;

namespace Halvo;

/// <summary>Taps on the board and on cards, and where they lead.</summary>
public sealed partial class BattleActionButtonWindow
{
    /// <summary>A tap on the board that nobody made use of.</summary>
    public void OnClickNoWhere()
    {
        if (IsDisposed || BattleTutorialManager.IsClickButtonLocked) return;
        if (IsReadyToMove)
        {
            if (_rangeViewController.mode != BattleRangeViewController.Mode.Move)
            {
                _rangeViewController.RememberTargets();
                ShowMoveRange(moveCamera: false);
                _rangeViewController.NoteLosses(BattleRangeViewController.HasteSeconds);
            }
            if (_legacyMoveInput) moveButton.GoToCancel();
            return;
        }
        ResetSkillUi();
        LeaveCancel();
        naviManager.Unselect();
        naviManager.EnableTapOnStage();
        if (Logic.isInitialPositionSettingTime && _rangeViewController.mode != BattleRangeViewController.Mode.Move) UpdateSelectionRangeView();
    }

    public void OnBackKeyClick()
    {
        if (IsDisposed || BattleTutorialManager.IsBackKeyLocked) return;
        LeaveCancel();
        naviManager.Unselect();
        ResetSkillUi();
    }

    public void OnSuspend() => naviManager.Unselect();

    /// <summary>A card was chosen, is looked at while a finger rests on it, or has been put back.</summary>
    public void OnSkillCardSelect(BattleSkillCard card, BattleSkillCard.SelectType selectType)
    {
        LeaveCancel();
        naviManager.Unselect();
        switch (selectType)
        {
            case BattleSkillCard.SelectType.Invoke:
                BattleTutorialManager.DidSelectCard(card.skillId);
                if (card.skill!.ContainsEffect(Skill.EffectType.Move))
                    _rangeViewController.ShowMoveBySkill(_myCharacterView.position, card.skill, Logic, BattleRangeView.ShowType.FadeIn, Eye);
                else _rangeViewController.ShowSkillAction(_myCharacterView, null, card.skill, Logic, Eye);
                break;
            case BattleSkillCard.SelectType.Preview:
                if (MyPlayer is { isKnockOutFixed: false } player) _rangeViewController.ShowSkillPreview(_myCharacterView.position, player.character.orderSequence, card.skill, Logic);
                break;
            default:
                if (!_legacyMoveInput && moveButton.IsGo()) ShowMoveRange(moveCamera: false);
                else ResetSkillUi();
                break;
        }
    }

    /// <summary>The chosen card can no longer be used.</summary>
    public void OnCancelSkillSelection()
    {
        _gameMaster.playerController.HideInvokeButtons();
        _rangeViewController.HideSkill(restoreCamera: false);
        naviManager.EnableTapOnStage();
        ShowMoveRangeAgain();
    }

    /// <summary>Time stands still while the player reads.</summary>
    public void OnSkillDetailShown(bool isShown)
    {
        if (isShown) HomeDraggingNavi();
        _gameMaster.SetPause(BattleGameMaster.PauseSlot.UserPause, isShown);
    }

    public bool IsMoveRangeShown() => _rangeViewController.mode == BattleRangeViewController.Mode.Move;

    /// <summary>The finger has left the card.</summary>
    public void RestoreMoveRange()
    {
        if (_placement == null)
        {
            if (!moveButton.IsGo()) return;
            if (_legacyMoveInput) moveButton.GoToCancel();
        }
        ShowMoveRange(_legacyMoveInput);
    }

    public void OnMoveButtonCancelClick()
    {
        HideMoveRange(restoreCamera: true);
        naviManager.EnableTapOnStage();
    }

    public void OnBurstButtonClick(bool alreadyRequested)
    {
        if (alreadyRequested)
        {
            _gameMaster.SendEmoticon("Burst");
            BaseScene.PlaySe("se_battle_cb");
        }
        else Logic.RequestBurst();
        BattleTutorialManager.DidClickButton(BattleTutorialTaskClickButton.ButtonType.Brust);
    }

    public void ResetSkillUi()
    {
        if (BattleTutorialManager.IsCancelSelectCardLocked) return;
        _gameMaster.playerController.HideAdditionalAttackDisplay();
        _rangeViewController.HideSkill(restoreCamera: false);
        cardContainer.CancelSelect();
        naviManager.EnableTapOnStage();
    }

    /// <summary>With a selected pin, a tap on the board puts it down. While the player aims, the cell under a target is as good as his button.</summary>
    void OnTileClick(BattleStageCollider.EventProcessedFlag flag, int x, int y)
    {
        if (IsDisposed) return;
        if (naviManager.OnTileClick(x, y)) flag.Set();
        else if (!flag.IsSet() && _gameMaster.stageScene.collider.tappedAt is { } place && FindTarget(new IntVector2(x, y)) is { } target)
        {
            flag.Set();
            OnInvokeButtonClick(target.character, place);
        }
    }

    BattleGamePlayer? FindTarget(IntVector2 cell)
    {
        if (_rangeViewController.mode != BattleRangeViewController.Mode.SkillAction) return null;
        BattleGamePlayer? shown = null;
        foreach (var player in _gameMaster.playerController.players)
        {
            if (!player.IsInvokeButtonClickable()) continue;
            // Whom a friend has just pushed is still seen on his old cell, while the new one is lit.
            if (player.character.position == cell) return player;
            if (player.viewPosition == cell) shown = player;
        }
        return shown;
    }

    void LeaveCancel()
    {
        if (_legacyMoveInput) moveButton.CancelToGo();
    }
}
