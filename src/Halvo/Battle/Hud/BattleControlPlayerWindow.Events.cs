/*
 * Takes the events of a running battle and passes each to the display it concerns. The guards are
 * IsDisposed, for what both kinds of battle share, and IsGvg or IsPve, for what belongs to one
 * kind. Those two read which top info is active, a choice made once in
 * SetupAfterBattleGameMasterInitialized. The game master is null before that setup and again after
 * Dispose, so handlers that read it check a guard first.
 */
using System;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What happens in the battle. Whatever still arrives after the end is dropped.</summary>
public sealed partial class BattleControlPlayerWindow
{
    /// <summary>
    /// False before the field is filled, after disposal and while the object is inactive; a true
    /// result therefore allows the use of topInfoGvg and, after setup, of gameMaster.
    /// </summary>
    bool IsGvg => !IsDisposed && topInfoGvg is { Object.Active: true };

    bool IsPve => !IsDisposed && topInfoPve is { Object.Active: true };

    /// <summary>
    /// Only the state changes here. UpdateUpperUi does the moving in later frames and starts from
    /// the present position, so a call in the middle of hiding turns the block round without a
    /// jump.
    /// </summary>
    public void ShowUpperUi() => upperUiState = UpperUiState.Showing;

    public void HideUpperUi() => upperUiState = UpperUiState.Hiding;

    /// <summary>Another picture follows at once.</summary>
    public void HideUpperUiImmediately()
    {
        (upperUiState, upperUiNormalizedTime) = (UpperUiState.Hided, 0);
        // Without this the block would stay in sight until the next UpdatePerFrame. The guard is
        // needed because Dispose sets upperUiRoot to null.
        if (!IsDisposed) PlaceUpperUi();
    }

    /// <summary>
    /// Dispose calls this as well, so it may run twice for one battle. The indicator is set to null
    /// after its disposal, and the second run passes over it.
    /// </summary>
    public void OnDidBattleEnd()
    {
        // The block slides out only as long as UpdatePerFrame goes on being called after the end.
        upperUiState = UpperUiState.Hiding;
        if (topInfoPve is { IsDisposed: false }) topInfoPve.OnOrderEnd();
        banners?.DisposeTimer();
        offscreenPlayerIndicator?.Dispose();
        offscreenPlayerIndicator = null;
    }

    public void SetChallengeInfo(ChallengeInfoResponse challengeInfo) => topInfoPve?.SetChallengeInfo(challengeInfo);

    /// <summary>Behind the wipe: when it opens, the bars say the same as the message. The order itself begins when everybody stands.</summary>
    public void OnProceedWaveAndHideScreen()
    {
        if (IsDisposed) return;
        topInfoPve!.ShowOrder(IsMyOrder, gameMaster!.logic.currentWaveNumber);
        orderIndicator!.ChangeOrder(IsMyOrder);
    }

    public void OnWillOrderStart()
    {
        if (IsDisposed) return;
        var logic = gameMaster!.logic;
        // A quest is told the wave; a Gvg battle is told the turn and the place of the order
        // within it. Setup activates just one of the two top infos.
        if (IsPve) topInfoPve!.OnWillOrderStart(IsMyOrder, logic.currentWaveNumber);
        if (IsGvg) topInfoGvg!.OnWillOrderStart(IsMyOrder, logic.currentTurnNumber, logic.currentOrderSequence);
        orderIndicator!.ChangeOrder(IsMyOrder);
    }

    public void OnOrderTimeEnd()
    {
        if (IsPve) topInfoPve!.OnOrderEnd();
        if (IsGvg) topInfoGvg!.OnOrderEnd();
    }

    public void OnOrderActionEnd()
    {
        // The end of the action closes a combo even if its time is not up; Stop itself ignores a
        // combo that is already closed.
        if (!IsDisposed) comboDisplay!.Stop();
    }

    public void OnEndOrderRequest(bool isMyCharacter)
    {
        if (IsGvg) topInfoGvg!.OnOrderEndRequest(isMyCharacter);
    }

    public void OnRequestProceedOrderFailed()
    {
        if (IsGvg) topInfoGvg!.OnRequestProceedOrderFailed();
    }

    public void PlayInterTurnEffect(BattleLogic logic, bool newWave)
    {
        if (!IsDisposed) topInfoLine!.Play(logic.IsMyOrder());
    }

    public void PlayBurst(IEnumerable<BattleCoreCharacter> characters, bool isAlly, Action? onActuallyStart, Action? onEnd)
    {
        if (!IsDisposed) banners!.PlayBurst(characters, isAlly, onActuallyStart, onEnd);
    }

    public void OnComboSkillReceive(float endTime, long actionNumber, int count, int bonusPercent, bool isNewCombo)
    {
        if (!IsDisposed) comboDisplay!.OnComboSkillReceive(endTime, actionNumber, count, bonusPercent, isNewCombo);
    }

    public void OnComboSkillPlay(long actionNumber)
    {
        if (!IsDisposed) comboDisplay!.OnComboSkillPlay(actionNumber);
    }

    /// <summary>Quests show those of the player's side only.</summary>
    public void OnAdditionalAttackBegin(BattleCoreCharacter performer, BattleCoreCharacter? supporter0, BattleCoreCharacter? supporter1, bool isAlly)
    {
        if (IsGvg || IsPve && isAlly) additionalAttackBalloon!.Begin(performer, supporter0, supporter1, isAlly);
    }

    /// <summary>
    /// Begin is filtered by battle and side, this is not. An attack that was never shown can
    /// therefore still reach the balloon here, and the same holds for OnImpact.
    /// </summary>
    public void OnAdditionalAttackEnd() => additionalAttackBalloon?.End();

    public void OnAdditionalAttackImpact(BattleCoreCharacter character) => additionalAttackBalloon?.OnImpact(character);

    /// <summary>Where a soul flies to somebody learns of it: the lamp of the side that scored, or the face of the one who fell.</summary>
    public void OnWillKnockOut(BattleCoreCharacter knockedOut)
    {
        if (IsGvg)
        {
            topInfoGvg!.OnWillKnockOut(knockedOut, gameMaster!.logic.GetMyOrderSequence(), out var counterItem, out var isFriendsPoint);
            // The callback holds on to the counterItem found above, so the item that is told of
            // the arrival is the same one the particle was aimed at.
            knockOutDisplayManager!.PlayAndEmitParticle(knockedOut, isFriendsPoint, counterItem.rectTransform, () => topInfoGvg?.OnParticleArrived(counterItem));
        }
        else if (IsPve)
        {
            var logic = gameMaster!.logic;
            // Enemies and the player himself get no icon, and neither does an ally for whom
            // GetFaceIcon returns null. They all take the plain display below; only another ally
            // with a face icon receives a particle.
            var icon = !logic.IsAlly(knockedOut) || logic.IsSelf(knockedOut) ? null : gameMaster.actionButtonWindow.GetFaceIcon(knockedOut);
            if (icon == null) knockOutDisplayManager!.Play(knockedOut);
            else knockOutDisplayManager!.PlayAndEmitParticle(knockedOut, isFriendsPoint: true, icon.Rect, () => icon.OnSelfKnockOut(knockedOut));
        }
    }

    public void OnDidKnockOut(BattleGamePlayer killed)
    {
        var character = killed.character;
        // Allies and characters owned by the user end here; only fallen enemies of a quest go on
        // to the top info.
        if (!IsPve || gameMaster!.logic.IsAlly(character) || character.IsOwnedByUser()) return;
        // The sorting order is worked out from the row in which the character fell, so that the
        // effect is layered like a billboard standing there.
        topInfoPve!.OnDidKnockOut(character, BattleStage.CalcBillboardSortingOrder(BattleUtil.ToWorldZ(character.position.y), 0));
    }

    /// <summary>
    /// Disposal counts as completed; a caller that waits for this would otherwise wait for displays
    /// that are no longer updated.
    /// </summary>
    public bool IsKnockOutAllProcessCompleted() => IsDisposed || knockOutDisplayManager!.IsAllCompleted();

    public void AddScore(BattleScoreTotal.ScoreType scoreType, int score)
    {
        if (IsGvg) topInfoGvg!.AddScore(scoreType, score);
    }

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType emoticonType)
    {
        if (!IsDisposed) speakManager!.OnEvent(type, performer, target, skill, emoticonType);
    }

    public void OnBackKeyClick()
    {
        if (IsPve) topInfoPve!.OnBackKeyClick();
    }

    /// <summary>After a battle the fighters stand on the result's board.</summary>
    public void SetOverAvatarUiModeToTwoD(int sortingOrder) => overAvatars?.SetParameters(sortingOrder, banners!.safeAreaCanvasScale * 115);
}
