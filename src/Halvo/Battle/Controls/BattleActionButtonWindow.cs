using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All that the player can do in a battle: his cards, his points, moving, the chain, his friends and pins.</summary>
public sealed partial class BattleActionButtonWindow : SceneRoot, IPerFrameUpdatableComponent, IHighlightable
{
    [Layout] public SceneObject emoticonMenuRoot { get; private set; } = null!;

    public SceneObject sceneObject => Object;
    public bool IsDisposed { get; private set; }

    public void SetupAfterBattleGameMasterInitialized(BattleGameMaster gameMaster) { }
    public void UpdatePerFrame(float deltaTime) { }
    public void Dispose() => IsDisposed = true;

    public void ShowLeftUi() { }
    public void HideLeftUi() { }
    public void ShowRightUi() { }
    public void HideRightUi() { }
    public void UpdateUiPosition(float deltaTime, bool toFinalPosition) { }
    public void CheckHided() { }

    public void OnDidOrderStart() { }
    public void OnOrderTimeEnd() { }
    public void OnOrderActionEnd() { }
    public void EnableActionUi() { }
    public void DisableActionUi() { }
    public void NotifyAutoButtonClick(bool enabled) { }
    public void UpdateMoveButtonState() { }
    public void OnDidKnockOut(BattleCoreCharacter character) { }
    public void OnDidBattleEnd() { }
    public void OnNewWave() { }
    public void OnBattleCharacterToActive(BattleCoreCharacter character, bool isLocatingShown) { }
    public void OnNewPlayerReady(BattleGamePlayer player) { }
    public void OnCharacterStateChange() { }

    public void OnClickNoWhere() { }
    public void OnBackKeyClick() { }
    public void OnSuspend() { }
    public void OnMoveTileClick(int x, int y, bool bySkill) { }
    public void OnInvokeButtonClick(BattleCoreCharacter target, Vector2 tappedScreenPosition) { }
    public void ShowMoveRange(bool moveCamera) { }
    public void HideMoveRange(bool restoreCamera) { }
    public void ResetSkillUi() { }
    public void SetupSelectionMovingRange(IEnumerable<IntVector2> positions) { }
    public void UpdateSelectionMovingRange() { }
    public void UpdateSelectionRangeView() { }
    public void ClearSelectionMovingRange() { }

    public void RequestSkill(SkillData skill, int x, int y) { }
    public void RequestMove(int x, int y) { }
    public void OnSkillAccept(SkillData skill) { }
    public void OnSkillReject(SkillData skill, IntVector2 latestPosition) { }
    public void OnAfterSkillPositionMismatch(SkillData skill, IntVector2 latestPosition) { }
    public void OnMoveAccept() { }
    public void OnMoveReject(IntVector2 latestPosition) { }
    public void OnInitialPositionChange(BattleCoreCharacter character) { }
    public void OnInitialPositionChangeAccept() { }
    public void OnInitialPositionChangeReject() { }
    public void OnMySkillStart(SkillData skill) { }
    public void OnMySkillApply(SkillData skill) { }
    public void OnMyMoveApply() { }

    public void ModifyAp(BattleCoreCharacter character, int delta, bool captured, bool isRevengeBonus) { }
    public void SyncAp(BattleCoreCharacter character) { }
    public bool ValidateAp() => true;

    public void OnNaviReceive(BattleCoreCharacter sender, BattleCoreCharacter? target, int? x, int? y) { }
    public bool IsNaviSelecting() => false;
    public void ResetNavi() { }
    public void HomeDraggingNavi() { }

    public BattleFriendFaceIcon? GetFaceIcon(BattleCoreCharacter character) => null;
    public IOverAvatarUiLocator? GetOverAvatarUiLocator(BattleCoreCharacter character) => null;
    public void OnEndOrderRequest(BattleCoreCharacter sender) { }
    public void OnBurstRequest(BattleCoreCharacter character) { }
    public void ChargeBurst(BattleGamePlayer performer, int friendBurstGaugeDelta) { }
    public void OnOurBurstInvoke(IReadOnlyList<BattleCoreAction.ApDelta>? apDeltaTable) { }
    public void OnBurstRequestFail() { }

    public void ShowAttackWarning(BattleCoreCharacter performer) { }
    public void HideAttackWarning(BattleCoreCharacter performer) { }
    public void ShowInvokingRange(BattleCoreCharacter performer, int targetX, int targetY, SkillData skill) { }
    public void HideInvokingRange(BattleCoreCharacter performer) { }
    public void HideClickedMoveTile() { }
    public void AddSkillMessage(string? message) { }

    public IFocusable? focusableMoveButton => null;
    public IFocusable? focusableChainButton => null;
    public IFocusable? focusableAp => null;
    public IFocusable? GetFocusableCharacterCard() => null;
    public IFocusable? GetFocusableCard(int skillId) => null;
    public IEnumerable<IFocusable> GetFocusableFaceIcons() => [];
    public IEnumerable<IFocusable> GetFocusableNaviIcons() => [];
    public void ShowMoveTileForTutorial(int posX, int posY) { }
    public void HideMoveTileForTutorial() { }
    public void OnHighlightRangeTileForTutorial(int x, int y) { }
    public void OnHighlight() { }
    public void OnUnhighlight() { }
}
