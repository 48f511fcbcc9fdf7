using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows where the player can go and what a skill reaches, and turns taps on cells into moves.</summary>
public sealed partial class BattleRangeViewController : IPerFrameUpdatable
{
    public enum Mode { None = 0, Move = 1, SkillPreview = 2, SkillAction = 3, MoveBySkill = 4 }

    public enum AdditionalAttackDirection { ToLeft = 0, ToRight = 1, ToBoth = 2 }

    public BattleRangeViewController(IBattleGameMaster gameMaster, SceneObject tileParent, BattleRangeViewAsset rangeViewAsset, BattleMoveToArrow moveToArrow) { }

    public Mode mode { get; private set; }

    /// <summary>Whom the shown skill would hit.</summary>
    public IBattleCharacterState? currentTarget { get; set; }

    public bool IsDisposed { get; private set; }

    public void SetMode(Mode mode, bool restoreCamera) => this.mode = mode;
    public void ShowMove(IntVector2 characterPosition, bool movingRangeIsCharacterRelative, Battle.MovingRangeStatus[,] movingRange, BattleRangeView.ShowType showType, BattleCameraController? camera) { }
    public void HideMove(bool restoreCamera) { }
    public void ShowMoveBySkill(IntVector2 performerPosition, SkillData? skill, BattleLogic logic, BattleRangeView.ShowType showType, BattleCameraController? camera) { }
    public void ShowSkillPreview(IntVector2 performerPosition, Battle.OrderSequence performerOrderSequence, SkillData? skill, BattleLogic logic) { }
    public void ShowSkillAction(IBattleCharacterState performer, IBattleCharacterState? target, SkillData? skill, BattleLogic logic, BattleCameraController? camera) { }
    public void ShowSkillEffect(IBattleCharacterState myCharacterView, IBattleCharacterState target, IEnumerable<IBattleCharacterState>? invokables, BattleLogic logic) { }
    public void HideSkill(bool restoreCamera) { }
    public void Hide(bool restoreCamera) { }

    /// <summary>Draws the same again for the character's new state.</summary>
    public void Update(IBattleCharacterState myCharacterView, BattleLogic logic, bool movingRangeIsCharacterRelative, Battle.MovingRangeStatus[,] movingRange, int stageSizeX, int stageSizeY) { }

    /// <summary>A second quick tap on the cell is taken for the same tap.</summary>
    public void EnableTapGuard(int x, int y) { }
    public IEnumerable<IntVector2> EnumerateMovableCell() => [];
    public void HideClickedMoveTile() { }
    public void HideClickedMoveTileIndicator() { }

    public void ShowAttackWarning(IBattleCharacterState owner, SkillData? skill, bool isMyOrder) { }
    public void HideAttackWarning(IBattleCharacterState owner) { }
    public void UpdateAttackWarning(IBattleCharacterState owner, bool isMyOrder) { }
    public bool IsAttackWarningShown() => false;
    public void ShowInvoking(IBattleCharacterState performer, int targetX, int targetY, SkillData skill, BattleLogic logic) { }
    public void HideInvoking(IBattleCharacterState performer) { }

    public void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y) { }
    public void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor) { }
    public void ShowMoveTargetSelecting(int x, int y) { }
    public void HideMoveTargetSelecting() { }
    public void ShowMoveTileForTutorial(int posX, int posY) { }
    public void HideMoveTileForTutorial() { }
    public void OnHighlightRangeTileForTutorial(int x, int y) { }

    public void UpdatePerFrame(float deltaTime) { }
    public void Dispose() => IsDisposed = true;
}
