/*
 * Keeps one move target for each theme colour, one cursor for choosing a target and one tutorial
 * tile, and places them on cells. Targets and the tutorial tile are made when first shown; hiding
 * keeps them for the next time.
 */
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Where pins point to, and where the tutorial wants the player to go.</summary>
public sealed partial class BattleRangeView
{
    /// <summary>
    /// Also finds a hidden target, which is how ShowMoveTarget uses it again instead of making a
    /// second one of that colour.
    /// </summary>
    public BattleMoveTarget? FindMoveTarget(BattleCoreCharacter.ThemeColor themeColor) => _moveTargets.Find(target => target.themeColor == themeColor);

    public void ShowMoveTarget(BattleCoreCharacter.ThemeColor themeColor, int x, int y)
    {
        var target = FindMoveTarget(themeColor);
        if (target == null)
        {
            _moveTargets.Add(target = Make(_asset!.moveTarget, SortingOrder.MoveTargeting));
            target.SetColor(themeColor);
        }
        if (!target.shown) target.Show();
        target.SetPosition(x, y);
    }

    public void HideMoveTarget(BattleCoreCharacter.ThemeColor themeColor) => FindMoveTarget(themeColor)?.Hide();

    public void ShowMoveTargetSelecting(int x, int y)
    {
        // Fades in only from hidden, so moving the cursor from cell to cell does not restart the
        // fade.
        if (!_moveTargetSelecting.shown) _moveTargetSelecting.FadeIn();
        _moveTargetSelecting.SetPosition(x, y);
    }

    public void HideMoveTargetSelecting() => _moveTargetSelecting.Hide();

    public void ShowMoveTileForTutorial(int posX, int posY)
    {
        _tutorialMoveTile ??= Make(_asset!.tutorialMoveTile, SortingOrder.Normal);
        _tutorialMoveTile.SetPosition(posX, posY);
        _tutorialMoveTile.Show(ShowType.Appear);
    }

    public void HideMoveTileForTutorial() => _tutorialMoveTile?.Hide();

    /// <summary>
    /// Looks among the player's own tiles and does nothing if none is there.
    /// </summary>
    public void OnHighlightRangeTileForTutorial(int x, int y) => FindTile(null, x, y, allowFadingOut: false)?.OnHighlight();
}
