using Halvo.BattleCore;

namespace Halvo;

/// <summary>What comes and goes with the orders of a battle.</summary>
public sealed partial class BattleActionButtonWindow
{
    public void ShowLeftUi() => leftHalf.Show();

    public void HideLeftUi() => leftHalf.Hide();

    public void ShowRightUi()
    {
        UpdateSkillState();
        rightHalf.Show();
    }

    public void HideRightUi() => rightHalf.Hide();

    public void UpdateUiPosition(float deltaTime, bool toFinalPosition)
    {
        var step = toFinalPosition ? float.MaxValue : deltaTime;
        leftHalf.UpdatePosition(step);
        rightHalf.UpdatePosition(step);
    }

    /// <summary>Leaves a note when something still stands over a result.</summary>
    public void CheckHided()
    {
        var (left, right) = (leftHalf.distanceToHidden, rightHalf.distanceToHidden);
        if (System.Math.Abs(left) > 1 || System.Math.Abs(right) > 1)
            DebugUtil.GetSB().AppendLine($"ActionButtonWindowがHideされてないよ!! isDisposed={IsDisposed} leftDy={left} rightDy={right} leftState={State(leftHalf)} rightState={State(rightHalf)}");

        static string State(BattleSlidingHalf half) => half.isShowing ? "Showing" : "Hiding";
    }

    public void OnDidOrderStart()
    {
        foreach (var enemy in Logic.enemyTeam!.GetActiveCharacters())
        {
            if (enemy.attackWarningSkill == null) continue;
            _rangeViewController.UpdateAttackWarning(enemy, Logic.IsMyOrder());
            if (!Logic.IsMyOrder()) _gameMaster.playerController.Find(enemy.id)?.BeginAttackWarningChargeAuraEffect();
        }
        _myCharacterView.ResetMoveFlags();
        _myCharacterView.ResetPosition();
        UpdateSkillState();
        UpdateMoveButtonState();
        EnableActionUi();
    }

    public void OnOrderTimeEnd()
    {
        var isWaitedFor = Logic.IsMyOrder() && !Logic.hasWished && !Logic.autoPlayEnabled && Logic.myCharacter is { isAi: false } me && me.IsActive();
        if (isWaitedFor) AddSkillMessage("時間切れ：なにもしないままターン終了");
        DisableActionUi();
    }

    public void OnOrderActionEnd()
    {
        chainButton.OnOrderEnd();
        friends.OnOrderActionEnd();
    }

    public void EnableActionUi()
    {
        chainButton.OnOrderStart();
        if (!Logic.IsInMyOrderTime() || Logic.autoPlayState != BattleLogic.AutoPlayState.Disabled || !Logic.myCharacter!.IsActive()) return;
        moveButton.OnMyOrderTimeBegin();
        cardContainer.OnMyOrderTimeBegin(Logic, _myCharacterView);
    }

    public void DisableActionUi()
    {
        if (Logic.IsMyOrder())
        {
            moveButton.OnMyOrderTimeEnd();
            cardContainer.OnMyOrderTimeEnd(Logic, _myCharacterView);
        }
        ResetSkillUi();
        _rangeViewController.Hide(restoreCamera: false);
    }

    public void NotifyAutoButtonClick(bool enabled)
    {
        Logic.SetAutoPlayEnabled(enabled);
        if (Logic.autoPlayEnabled) DisableActionUi();
        else EnableActionUi();
    }

    public void UpdateMoveButtonState()
    {
        moveButton.Seal(Logic);
        // Nobody shows where he could go while his legs are held fast.
        if (moveButton.isStopped && _placement == null && IsMoveRangeShown()) HideMoveRange(restoreCamera: false);
    }

    public void OnDidKnockOut(BattleCoreCharacter character)
    {
        if (Logic.IsSelf(character))
        {
            rightHalf.Hide();
            moveButton.OnMyOrderTimeEnd();
            // A finger may still lie on a card, and its page be open.
            cardContainer.OnMyOrderTimeEnd(Logic, _myCharacterView);
            cardContainer.OnEndTouch();
            _rangeViewController.Hide(restoreCamera: false);
        }
        naviManager.OnDidKnockOut(character);
    }

    public void OnDidBattleEnd()
    {
        leftHalf.Hide();
        rightHalf.Hide();
        _rangeViewController.Hide(restoreCamera: false);
    }

    public void OnNewWave()
    {
        naviManager.Reset();
        _myCharacterView.ResetPosition();
        OnCharacterStateChange();
    }

    public void OnBattleCharacterToActive(BattleCoreCharacter character, bool isLocatingShown)
    {
        if (isLocatingShown) UpdateSelectionRangeView();
        if (character.themeColor == Logic.myCharacter!.themeColor)
        {
            _myCharacterView.SetCharacter(Logic.myCharacter);
            cardContainer.OnCharacterChange(_myCharacterView);
        }
        naviManager.OnBattleCharacterToActive(character);
        OnCharacterStateChange();
    }

    public void OnNewPlayerReady(BattleGamePlayer player) => friends.OnNewPlayerReady(player);

    /// <summary>The mirror has changed: everything that depends on it is looked at again.</summary>
    public void OnCharacterStateChange()
    {
        if (Logic.isInitialPositionSettingTime)
        {
            UpdateSelectionMovingRange();
            return;
        }
        _rangeViewController.RememberTargets();
        cardContainer.UpdateHand(_myCharacterView);
        UpdateSkillState();
        var before = _rangeViewController.mode;
        _rangeViewController.Update(_myCharacterView, Logic, true, _myCharacterView.UpdateMovingRangeStatus(Logic), Logic.stageSizeX, Logic.stageSizeY);
        foreach (var enemy in Logic.enemyTeam!.GetActiveCharacters())
            if (enemy.attackWarningSkill is { } skill) _rangeViewController.ShowAttackWarning(enemy, skill, Logic.IsMyOrder());
        if (before == BattleRangeViewController.Mode.SkillAction && _rangeViewController.mode == BattleRangeViewController.Mode.SkillPreview)
        {
            cardContainer.CancelSelect();
            naviManager.EnableTapOnStage();
        }
        _rangeViewController.NoteLosses();
        naviManager.OnCharacterStateChange();
    }

    void UpdateSkillState() => cardContainer.UpdateSkillState(Logic, _myCharacterView);
}
