using System.Collections.Generic;

namespace Halvo;

/// <summary>The cells that can be tapped: those within reach of the own legs, or those for somebody who comes in.</summary>
public sealed partial class BattleActionButtonWindow
{
    BattlePlacementRange? _placement;

    BattleRangeView.ShowType PlacementShowType => IsMoveRangeShown() ? BattleRangeView.ShowType.None : BattleRangeView.ShowType.FadeIn;

    public BattleRangeViewController rangeViewController => _rangeViewController;

    public void ShowMoveRange(bool moveCamera)
    {
        // The card could not be put back: a lesson waits for its blow.
        if (BattleTutorialManager.IsCancelSelectCardLocked && cardContainer.FindSelectedSkill() != null) return;
        ResetSkillUi();
        naviManager.EnableTapOnStage();
        if (_placement != null) ShowPlacement();
        else
            _rangeViewController.ShowMove(
                _myCharacterView.position, true, _myCharacterView.UpdateMovingRangeStatus(Logic), BattleRangeView.ShowType.Appear, moveCamera ? Eye : null);
        naviManager.DisableTapOnStage(_rangeViewController.EnumerateMovableCell());
        BattleTutorialManager.DidClickButton(BattleTutorialTaskClickButton.ButtonType.Move);
    }

    public void HideMoveRange(bool restoreCamera) => _rangeViewController.HideMove(restoreCamera);

    /// <summary>From now on only these cells can be tapped.</summary>
    public void SetupSelectionMovingRange(IEnumerable<IntVector2> positions)
    {
        _placement = new BattlePlacementRange(positions, Logic);
        UpdateSelectionMovingRange();
    }

    public void UpdateSelectionMovingRange() => _placement?.Update(Logic, _myCharacterView);

    public void UpdateSelectionRangeView()
    {
        if (_placement == null) return;
        UpdateSelectionMovingRange();
        ShowPlacement();
    }

    public void ClearSelectionMovingRange() => _placement = null;

    void ShowPlacement() => _rangeViewController.ShowMove(anywhere, false, _placement!.range, PlacementShowType, null);

    /// <summary>As long as moving is possible its cells stay on the board, also while something else is on its way.</summary>
    void ShowMoveRangeAgain()
    {
        if (!_legacyMoveInput && IsReadyToMove) ShowMoveRange(moveCamera: false);
    }
}
