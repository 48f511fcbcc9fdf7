/*
 * Carries what a pin or its home reports to the other pins, the action button window, the battle
 * logic and the tutorial. The theme colour is the key: FindIcon and FindHome turn it into a slot,
 * and a colour without a pin or home is passed over in silence. OnPut and OnIconStateChange also
 * decide whether others are told, by sending a talk with a target, with a cell, or with three
 * nulls.
 */
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the pins and their homes report.</summary>
public sealed partial class BattleNaviManager
{
    public void OnHomeClick(BattleCoreCharacter.ThemeColor themeColor) => FindIcon(themeColor)?.Home(immediately: false);

    public void OnHomeBeginDrag(BattleCoreCharacter.ThemeColor themeColor)
    {
        if (FindIcon(themeColor) is not { } icon) return;
        // Home comes before OnBeginDrag, so that the drag starts from the home and not from the
        // cell where the pin stood.
        icon.Home(immediately: true);
        icon.OnBeginDrag(null);
    }

    public void OnHomeDrag(BattleCoreCharacter.ThemeColor themeColor, Pointer pointer) => FindIcon(themeColor)?.OnDrag(pointer);

    public void OnHomeEndDrag(BattleCoreCharacter.ThemeColor themeColor) => FindIcon(themeColor)?.OnEndDrag(null);

    /// <summary>One pin at a time.</summary>
    public void OnSelect(BattleCoreCharacter.ThemeColor themeColor)
    {
        _actionButtonWindow.OnNaviSelect();
        // The pin of the given colour is left out, so it keeps its selection. OnTileClick uses the
        // first selected pin it finds and relies on there being just one.
        foreach (var icon in _icons)
            if (icon.themeColor != themeColor) icon.Unselect();
    }

    public void OnPut(BattleCoreCharacter owner, BattleCoreCharacter target)
    {
        // Only the player's own pin is told to others. Target and cell exclude each other: here
        // the cell is null, in the overload for cells the target is.
        if (_logic.IsSelf(owner)) _logic.SendTalk(target, null, null);
        _actionButtonWindow.OnNaviPut(owner, target);
        BattleTutorialManager.DidPutNavi();
    }

    public void OnPut(BattleCoreCharacter owner, int x, int y)
    {
        if (_logic.IsSelf(owner)) _logic.SendTalk(null, x, y);
        _actionButtonWindow.OnNaviPut(owner, null);
        BattleTutorialManager.DidPutNavi();
    }

    public void OnIconStateChange(BattleCoreCharacter.ThemeColor themeColor, BattleNaviIcon.State state)
    {
        FindHome(themeColor)?.OnIconStateChange(state);
        // Taking the own pin home in Gvg withdraws what was said: the talk has neither target nor
        // cell. A friend's pin coming home sends nothing.
        if (state == BattleNaviIcon.State.Home && themeColor == BattleCoreCharacter.ThemeColor.SelfYellow && _logic.battleType == Battle.Type.Gvg)
            _logic.SendTalk(null, null, null);
    }

    public void OnDisabledClick(int x, int y) => _actionButtonWindow.OnDisabledNaviIconClick(x, y);

    public void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y) => _actionButtonWindow.ShowMoveTarget(themeColor, x, y);

    public void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor) => _actionButtonWindow.HideMoveTarget(themeColor);

    public void ShowMoveTargetSelecting(int x, int y) => _actionButtonWindow.ShowMoveTargetSelecting(x, y);

    public void HideMoveTargetSelecting() => _actionButtonWindow.HideMoveTargetSelecting();

    public void RequestScrollX(float amount) => _actionButtonWindow.RequestScrollXFromNavi(amount);

    public void OnIconStickOnGround(BattleCoreCharacter target, bool forTutorial) => _actionButtonWindow.OnNaviIconStickOnGround(target, forTutorial);

    public BattleCoreCharacter? FindCharacterByPosition(int x, int y) => _logic.FindCharacterByPosition(x, y);

    public bool IsInStage(int x, int y) => _logic.IsInStage(x, y);
}
