using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where the player can go, and his taps on it.</summary>
public sealed partial class BattleRangeViewController
{
    const double TapGuardInterval = 0.5;

    double _lastTileTapTime;
    IntVector2 _lastTileTap;
    bool _tapGuardEnabled;

    public void ShowMove(IntVector2 characterPosition, bool movingRangeIsCharacterRelative, Battle.MovingRangeStatus[,] movingRange, BattleRangeView.ShowType showType, BattleCameraController? camera)
    {
        SetMode(Mode.Move, false);
        View.ShowMove(characterPosition, movingRangeIsCharacterRelative, movingRange, showType);
        KeepTurn(camera);
    }

    /// <summary>A skill that carries its performer: he chooses where to.</summary>
    public void ShowMoveBySkill(IntVector2 performerPosition, SkillData? skill, BattleLogic logic, BattleRangeView.ShowType showType, BattleCameraController? camera)
    {
        SetMode(Mode.MoveBySkill, false);
        _currentSkill = skill ?? _currentSkill;
        View.Clear(null, null, fadeOut: true);
        if (_currentSkill!.ConvertTargetableToMovingRange(performerPosition.x, performerPosition.y, logic) is not { } range) return;
        View.ShowMove(performerPosition, true, range, showType);
        KeepTurn(camera);
    }

    /// <summary>A quick second tap on this cell is taken for the same one.</summary>
    public void EnableTapGuard(int x, int y) => (_lastTileTapTime, _lastTileTap, _tapGuardEnabled) = (Time.Real, new IntVector2(x, y), true);

    /// <summary>Only while a moving range is shown.</summary>
    public IEnumerable<IntVector2> EnumerateMovableCell()
    {
        if (mode != Mode.Move) yield break;
        foreach (var tile in View.EnumerateMoveRangeTile()) yield return new IntVector2(tile.x, tile.y);
    }

    /// <summary>The way has been gone, or will not be.</summary>
    public void HideClickedMoveTile()
    {
        // Meanwhile the player may have taken up a card: its marks are his next decision.
        if (_clickedMoveTile != null && mode is (Mode.None or Mode.Move)) View.Clear(null, null, fadeOut: true);
        _clickedMoveTile = null;
        HideClickedMoveTileIndicator();
    }

    public void HideClickedMoveTileIndicator() => _moveToArrow.Hide();

    void OnTileClick(BattleStageCollider.EventProcessedFlag flag, int x, int y)
    {
        var (now, cell) = (Time.Real, new IntVector2(x, y));
        var isSecondTap = _tapGuardEnabled && cell == _lastTileTap && now - _lastTileTapTime < TapGuardInterval;
        _lastTileTapTime = now;
        if (isSecondTap) return;
        if (IsMeantForSomebody(x, y))
        {
            flag.Set();
            return;
        }
        (_lastTileTap, _tapGuardEnabled) = (cell, false);
        if (_gameMaster.controls?.IsNaviSelecting() == true || mode is not (Mode.Move or Mode.MoveBySkill) || !BattleTutorialManager.CanMoveToPosition(x, y)) return;
        if (GetMoveTile(x, y) is not { } tile || tile == _clickedMoveTile) return;
        flag.Set();
        if (tile.type == BattleRangeTile.Type.Movable) Choose(tile);
    }

    void Choose(BattleRangeTile tile)
    {
        var bySkill = mode == Mode.MoveBySkill;
        _gameMaster.controls?.OnMoveTileClick(tile.x, tile.y, bySkill);
        tile.SetHighlightVisible(true);
        if (bySkill) return;
        _clickedMoveTile = tile;
        BaseScene.PlaySe("se_move_fix");
        // Before the battle begins, the player may go on choosing.
        if (_gameMaster.logic.isInitialPositionSettingTime) return;
        _moveToArrow.ShowAt(tile.x, tile.y, _gameMaster.stageScene.camera3d);
        tile.SetMoveSelectionVisible(true);
        if (mode == Mode.Move) SetMode(Mode.None, false);
    }

    BattleRangeTile? GetMoveTile(int x, int y) =>
        View.FindTile(null, x, y, allowFadingOut: false) is { type: BattleRangeTile.Type.Movable or BattleRangeTile.Type.Unmovable } tile ? tile : null;

    /// <summary>What is lit now can be seen and tapped.</summary>
    void KeepTurn(BattleCameraController? camera)
    {
        if (camera == null) return;
        camera.Save();
        _cameraSaved = true;
        camera.KeepTurn(_gameMaster.logic);
    }
}
