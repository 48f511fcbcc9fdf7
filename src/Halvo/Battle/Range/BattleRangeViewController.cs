using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows where the player can go and what a skill reaches, and turns taps on cells into moves.</summary>
public sealed partial class BattleRangeViewController : IPerFrameUpdatable
{
    readonly IBattleGameMaster _gameMaster;
    readonly BattleMoveToArrow _moveToArrow;
    BattleRangeView? _rangeView;
    SkillData? _currentSkill;
    BattleRangeTile? _clickedMoveTile;
    bool _bossAttackWarningShown;

    /// <summary>A later hide may bring the camera back to where it was.</summary>
    bool _cameraSaved;

    public BattleRangeViewController(IBattleGameMaster gameMaster, SceneObject tileParent, BattleRangeViewAsset rangeViewAsset, BattleMoveToArrow moveToArrow)
    {
        (_gameMaster, _moveToArrow) = (gameMaster, moveToArrow);
        _rangeView = new BattleRangeView(tileParent, rangeViewAsset, gameMaster);
        gameMaster.stageScene.collider.onTileClick += OnTileClick;
    }

    public enum Mode { None = 0, Move = 1, SkillPreview = 2, SkillAction = 3, MoveBySkill = 4 }

    public Mode mode { get; private set; }

    /// <summary>Whom the shown skill would hit.</summary>
    public IBattleCharacterState? currentTarget { get; set; }

    public bool IsDisposed => _rangeView == null;

    BattleGamePlayerController Players => _gameMaster.playerController;

    BattleRangeView View => _rangeView!;

    /// <summary>Takes away what the old mode showed; on the way to nothing it fades.</summary>
    public void SetMode(Mode mode, bool restoreCamera)
    {
        if (restoreCamera && _cameraSaved) _gameMaster.stageScene.cameraController.Load();
        _cameraSaved = false;
        var withFadeOut = mode == Mode.None;
        if (this.mode is Mode.SkillPreview or Mode.SkillAction) TakeSkillAway(withFadeOut);
        else if (this.mode != Mode.None) TakeMoveAway(withFadeOut);
        this.mode = mode;
    }

    public void HideMove(bool restoreCamera)
    {
        if (mode == Mode.Move) SetMode(Mode.None, restoreCamera);
    }

    public void HideSkill(bool restoreCamera)
    {
        if (mode is Mode.SkillPreview or Mode.SkillAction or Mode.MoveBySkill) SetMode(Mode.None, restoreCamera);
    }

    public void Hide(bool restoreCamera)
    {
        SetMode(Mode.None, restoreCamera);
        HideClickedMoveTile();
    }

    /// <summary>Draws the same again for the character's new state; the camera stays.</summary>
    public void Update(IBattleCharacterState myCharacterView, BattleLogic logic, bool movingRangeIsCharacterRelative, Battle.MovingRangeStatus[,] movingRange, int stageSizeX, int stageSizeY)
    {
        switch (mode)
        {
            case Mode.Move:
                ShowMove(myCharacterView.position, movingRangeIsCharacterRelative, movingRange, BattleRangeView.ShowType.None, null);
                break;
            case Mode.SkillPreview:
                ShowSkillPreview(myCharacterView.position, myCharacterView.orderSequence, null, logic);
                break;
            case Mode.SkillAction:
                UpdateSkillAction(myCharacterView, logic);
                break;
            case Mode.MoveBySkill:
                ShowMoveBySkill(myCharacterView.position, _currentSkill, logic, BattleRangeView.ShowType.None, null);
                break;
        }
    }

    public void UpdatePerFrame(float deltaTime) => PerFrameUpdatable.UpdatePerFrame(_rangeView, deltaTime);

    public void Dispose()
    {
        if (IsDisposed) return;
        _gameMaster.stageScene.collider.onTileClick -= OnTileClick;
        _rangeView!.Dispose();
        (_rangeView, currentTarget, _currentSkill, _clickedMoveTile) = (null, null, null, null);
    }

    void TakeMoveAway(bool withFadeOut)
    {
        View.Clear(null, withFadeOut ? _clickedMoveTile : null, withFadeOut);
        Players.RemoveOverwriteColorForRangeView();
    }

    void TakeSkillAway(bool withFadeOut)
    {
        if (mode == Mode.SkillPreview) Players.HideRangeBlockBalloons();
        else
        {
            foreach (var character in _gameMaster.logic.GetActiveCharacters()) Players.Find(character.id)?.ResetColor();
            Players.RemoveOverwriteColorForRangeView();
            Players.HideInvokeButtons();
        }
        _gameMaster.stageScene.filter.DisableBlack();
        View.Clear(null, null, withFadeOut);
    }
}
