using Halvo.BattleCore;

namespace Halvo;

/// <summary>Pins that tell friends where to go.</summary>
public sealed partial class BattleActionButtonWindow
{
    readonly BattleNaviReaction _redReaction = new(), _blueReaction = new();

    public bool IsNaviSelecting() => naviManager.IsSelecting();

    public bool HasPlacedPin() => naviManager.HasPlacedPin();

    public void ResetNavi() => naviManager.Reset();

    public void HomeDraggingNavi() => naviManager.HomeDragging();

    /// <summary>A friend has put his pin somewhere. He says so first, but not each time.</summary>
    public void OnNaviReceive(BattleCoreCharacter sender, BattleCoreCharacter? target, int? x, int? y)
    {
        var reaction = sender.themeColor == BattleCoreCharacter.ThemeColor.AllyRed ? _redReaction : _blueReaction;
        reaction.Forget();
        if ((target != null || x != null || y != null) && sender.IsActive() && reaction.TryBegin(() => naviManager.OnReceive(sender, target, x, y)))
            _gameMaster.OnSpeakEvent(BattleSpeakManager.Type.Navigation, sender, null, null, null);
        else naviManager.OnReceive(sender, target, x, y);
    }

    /// <summary>The player has put a pin somewhere. Cells to walk to stay free for taps.</summary>
    public void OnNaviPut(BattleCoreCharacter sender, BattleCoreCharacter? target)
    {
        _gameMaster.OnSpeakEvent(BattleSpeakManager.Type.Navigation, sender, target, null, null);
        naviManager.DisableTapOnStage(_rangeViewController.EnumerateMovableCell());
    }

    public void OnNaviSelect()
    {
        ResetSkillUi();
        LeaveCancel();
        ShowMoveRangeAgain();
    }

    public void OnNaviIconStickOnGround(BattleCoreCharacter target, bool forTutorial)
    {
        if (!forTutorial) _gameMaster.playerController.Find(target.id)?.FlashWhite();
    }

    /// <summary>The cell under a pin reacts as if there were none.</summary>
    public void OnDisabledNaviIconClick(int x, int y) => _gameMaster.stageScene.collider.FireClick(x, y);

    public void RequestScrollXFromNavi(float scrollAmount) => Eye.MoveX(scrollAmount);

    public void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y)
    {
        if (Logic.IsInStage(x, y)) _rangeViewController.ShowMoveTarget(themeColor, x, y);
    }

    public void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor) => _rangeViewController.HideMoveTarget(themeColor);

    public void ShowMoveTargetSelecting(int x, int y)
    {
        if (Logic.IsInStage(x, y)) _rangeViewController.ShowMoveTargetSelecting(x, y);
        else HideMoveTargetSelecting();
    }

    public void HideMoveTargetSelecting() => _rangeViewController.HideMoveTargetSelecting();
}
