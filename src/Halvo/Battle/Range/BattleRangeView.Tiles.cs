/*
 * Looks up tiles and outlines by owner, where null stands for the player's own ranges, and lays or
 * clears the marks of that owner. AddTile keeps to one tile for a cell by taking over the one it
 * finds, even if it is fading out. ShowMove builds on this: it clears the old range first and then
 * lays the new one, so cells in both ranges are carried over.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Finds, adds and clears the cells of one owner.</summary>
public sealed partial class BattleRangeView
{
    /// <summary>The same fighter, or nobody both times.</summary>
    static bool IsSame(IBattleCharacterState? a, IBattleCharacterState? b) => a == null ? b == null : b != null && a.id == b.id;

    /// <summary>
    /// Runs lazily over _tiles, so a caller may change tiles in its loop but must not add any.
    /// Tiles that are fading out are still shown and are included.
    /// </summary>
    public IEnumerable<BattleRangeTile> FindTilesByOwner(IBattleCharacterState? owner)
    {
        foreach (var tile in _tiles)
            if (tile.shown && IsSame(tile.owner, owner)) yield return tile;
    }

    public IEnumerable<BattleRangeTileBorder> FindBordersByOwner(IBattleCharacterState? owner)
    {
        // Hidden pieces come too, as they keep their last owner; hiding them again changes
        // nothing.
        foreach (var border in _borders)
            if (IsSame(border.owner, owner)) yield return border;
    }

    /// <summary>
    /// Gives the first match in list order, or null.
    /// </summary>
    public BattleRangeTile? FindTile(IBattleCharacterState? owner, int x, int y, bool allowFadingOut)
    {
        foreach (var tile in _tiles)
            if (tile.shown && tile.x == x && tile.y == y && (allowFadingOut || !tile.isFadingOut) && IsSame(tile.owner, owner)) return tile;
        return null;
    }

    public IEnumerable<BattleRangeTile> EnumerateMoveRangeTile()
    {
        foreach (var tile in FindTilesByOwner(null))
            if (tile.type == BattleRangeTile.Type.Movable) yield return tile;
    }

    /// <summary>A cell beside the board adds nothing. One that is there takes the new type, whatever it showed.</summary>
    public BattleRangeTile? AddTile(IBattleCharacterState? owner, int stageX, int stageY, BattleRangeTile.Type tileType, bool baseVisible, bool highlightVisible, ShowType showType)
    {
        if (stageX < 0 || stageY < 0 || stageX >= _stageSizeProvider.stageSizeX || stageY >= _stageSizeProvider.stageSizeY) return null;
        // Taking back a fading tile avoids two tiles of one owner on the cell. Its sorting order
        // is left as it is.
        var tile = FindTile(owner, stageX, stageY, allowFadingOut: true);
        if (tile == null)
        {
            tile = MakeTile();
            tile.SetPosition(stageX, stageY);
            tile.SetSortingOrder(SortingOrder.Normal);
        }
        tile.Show(owner, tileType, baseVisible, highlightVisible);
        // Show does not touch the fade, so one of these must run, or a tile taken back would go on
        // fading out. FadeIn starts from the present alpha: at 0.4 it needs 0.06 s instead of 0.1.
        if (showType == ShowType.FadeIn) tile.FadeIn();
        else if (showType == ShowType.Appear) tile.PlayAppear();
        else tile.FadeImmediately(true);
        return tile;
    }

    public void Clear(IBattleCharacterState? owner, BattleRangeTile? exceptTile, bool fadeOut)
    {
        // The player's own cell has a separate mark outside _tiles. It and the outline vanish at
        // once, even when the tiles fade.
        if (owner == null) _unmovableSelfTile.Hide();
        ClearBorder(owner);
        foreach (var tile in FindTilesByOwner(owner))
        {
            if (tile == exceptTile) continue;
            // Hide would reset this, but FadeOut does not, so the cursor would otherwise stay
            // during the fade.
            tile.SetMoveSelectionVisible(false);
            if (fadeOut) tile.FadeOut();
            else tile.Hide();
        }
    }

    public void ClearBorder(IBattleCharacterState? owner)
    {
        foreach (var border in FindBordersByOwner(owner)) border.Hide();
    }

    /// <summary>What the skill would hit is forgotten, where it can be aimed stays.</summary>
    public void ClearEffectTiles(IBattleCharacterState? owner)
    {
        foreach (var tile in FindTilesByOwner(owner))
            if (tile.baseVisible) tile.SetHighlightVisible(false);
            else tile.Hide();
    }

    public void ShowMove(IntVector2 characterPosition, bool movingRangeIsCharacterRelative, Battle.MovingRangeStatus[,] movingRange, ShowType showType)
    {
        Clear(null, null, fadeOut: showType != ShowType.None);
        var (width, height) = (movingRange.GetLength(0), movingRange.GetLength(1));
        // A relative range is centred on the character: at (4,3) a 5 by 5 array starts at (2,1),
        // and its entry [2,2] is the character's cell. Otherwise the indices are stage cells.
        // AddTile drops whatever falls off the board.
        var (left, top) = movingRangeIsCharacterRelative ? (characterPosition.x - width / 2, characterPosition.y - height / 2) : (0, 0);
        for (var j = 0; j < height; j++)
            for (var i = 0; i < width; i++)
            {
                if (movingRange[i, j] == Battle.MovingRangeStatus.OutOfRange) continue;
                var (x, y) = (left + i, top + j);
                if (x == characterPosition.x && y == characterPosition.y)
                {
                    _unmovableSelfTile.SetPosition(x, y);
                    _unmovableSelfTile.Show(showType);
                }
                else AddTile(null, x, y, movingRange[i, j] == Battle.MovingRangeStatus.Movable ? BattleRangeTile.Type.Movable : BattleRangeTile.Type.Unmovable, true, false, showType);
            }
    }
}
