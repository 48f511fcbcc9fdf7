/*
 * Shows what enemies threaten and where a skill is being performed, and draws the outlines for
 * warnings and skill effects. Both kinds of mark get tiles of their own through AddOwnTile, so
 * they can lie on cells that other marks already use. Warnings are hidden at once and rebuilt when
 * they differ, while invoking tiles fade out. SetupBorders adds pieces without removing old ones,
 * so the outline of the same owner has to be cleared before it runs.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The line around cells that belong together, and the threats of enemies.</summary>
public sealed partial class BattleRangeView
{
    /// <summary>The enemy will hit these cells: dark in his order; in ours red stripes lie over whatever else the cells show.</summary>
    public void ShowAttackWarning(IBattleCharacterState owner, SkillData? skill, bool isMyOrder)
    {
        // No skill means no cells: warnings that are still up are then taken down, and if there
        // were none the check below returns at once.
        var cells = skill?.EnumerateTargetableCells(owner.position.x, owner.position.y, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY).ToList() ?? [];
        var (type, order) = WarningOf(isMyOrder);
        // A list, not the lazy query, because it is both counted and searched. Equal counts plus
        // every tile lying on a wanted cell mean the same set, as long as no cell comes twice.
        var shown = FindWarnings(owner).ToList();
        // What has not changed stays as it is, so that it does not blink.
        if (shown.Count == cells.Count && shown.TrueForAll(tile => tile.type == type && !tile.isFadingOut && cells.Contains(new IntVector2(tile.x, tile.y)))) return;
        HideAttackWarning(owner);
        foreach (var cell in cells) AddOwnTile(owner, cell, type, order);
        ShowAttackWarningBorder(owner);
    }

    public void HideAttackWarning(IBattleCharacterState owner)
    {
        // Hide changes the tile and not the list behind the query, so the loop can go on while
        // tiles drop out of it.
        foreach (var tile in FindWarnings(owner)) tile.Hide();
        ClearBorder(owner);
    }

    /// <summary>
    /// Switches warnings between the two looks without rebuilding them, so they do not fade in
    /// again. The outline is left alone, as its colour and order are the same in both.
    /// </summary>
    public void UpdateAttackWarning(IBattleCharacterState owner, bool isMyOrder)
    {
        var (type, order) = WarningOf(isMyOrder);
        foreach (var tile in FindWarnings(owner))
        {
            tile.SetSortingOrder(order);
            tile.ChangeType(type);
        }
    }

    /// <summary>Where a skill is being performed right now.</summary>
    public void ShowInvoking(IBattleCharacterState owner, int targetX, int targetY, IEnumerable<IBattleCharacterState> receivers, SkillData skill)
    {
        // The old tiles fade while the new ones fade in. They remain shown until then, so MakeTile
        // does not hand them out again in the loop below.
        HideInvoking(owner);
        var hit = receivers.Select(receiver => receiver.position).ToHashSet();
        foreach (var cell in skill.EnumerateEffectCells(owner.position.x, owner.position.y, targetX, targetY, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY))
        {
            var tile = AddOwnTile(owner, cell, BattleRangeTile.Type.SkillInvokingVacant, SortingOrder.NonSelfSkill);
            // Showing the tile has already refreshed its base, so the colour is set before
            // ChangeType, which refreshes it once more.
            tile.previewColor = GetFireColor(skill.mainColorType);
            tile.ChangeType(hit.Contains(cell) ? BattleRangeTile.Type.SkillInvokingHit : BattleRangeTile.Type.SkillInvokingVacant);
        }
    }

    public void HideInvoking(IBattleCharacterState owner)
    {
        foreach (var tile in FindTilesByOwner(owner))
            if (tile.type is BattleRangeTile.Type.SkillInvokingHit or BattleRangeTile.Type.SkillInvokingVacant) tile.FadeOut();
    }

    IEnumerable<BattleRangeTile> FindWarnings(IBattleCharacterState owner) =>
        FindTilesByOwner(owner).Where(tile => tile.type is BattleRangeTile.Type.WarningHard or BattleRangeTile.Type.WarningSoft);

    static (BattleRangeTile.Type Type, int Order) WarningOf(bool isMyOrder) =>
        isMyOrder ? (BattleRangeTile.Type.WarningSoft, SortingOrder.Threat) : (BattleRangeTile.Type.WarningHard, SortingOrder.AttackWarning);

    void ShowAttackWarningBorder(IBattleCharacterState owner)
    {
        var tiles = FindWarnings(owner).ToList();
        // Only this owner's warnings count as inside, so neighbouring threats of two enemies each
        // keep a full outline.
        SetupBorders(owner, BattleRangeTile.SkillTileEffectWarningColor, tiles, (x, y) => tiles.Exists(tile => tile.x == x && tile.y == y), additive: false);
    }

    /// <summary>A cell of its own, whatever lies there already.</summary>
    BattleRangeTile AddOwnTile(IBattleCharacterState owner, IntVector2 cell, BattleRangeTile.Type type, int sortingOrder)
    {
        // Goes past the search in AddTile, which would take over a tile of the same owner. It also
        // skips the board check there, so the cells must already lie on the stage.
        var tile = MakeTile();
        tile.SetPosition(cell.x, cell.y);
        tile.SetSortingOrder(sortingOrder);
        tile.Show(owner, type, true, false);
        tile.FadeIn();
        return tile;
    }

    /// <param name="isInside">No line runs between two such cells.</param>
    void SetupBorders(IBattleCharacterState? owner, Color color, List<BattleRangeTile> borderTiles, Func<int, int, bool> isInside, bool additive)
    {
        // Stage x and the sides on screen part ways when the view is inverted: the edge towards x
        // - 1 is then drawn with the Right piece.
        var (west, east) = BattleUtil.isXInverted ? (BattleRangeTileBorder.Side.Right, BattleRangeTileBorder.Side.Left) : (BattleRangeTileBorder.Side.Left, BattleRangeTileBorder.Side.Right);
        foreach (var tile in borderTiles)
        {
            var (hasWest, hasEast) = (!isInside(tile.x - 1, tile.y), !isInside(tile.x + 1, tile.y));
            if (hasWest) MakeBorder().ConfigureSideLeftRight(owner, tile, west, color, additive);
            if (hasEast) MakeBorder().ConfigureSideLeftRight(owner, tile, east, color, additive);
            // Up and Down pieces need to know the ends as seen on screen. Not inverted, cells
            // (3,1) and (4,1) alone give six pieces: the first cell has Left, Up and Down leaning
            // left, the second Right, Up and Down leaning right, and nothing runs between them.
            var (hasLeft, hasRight) = BattleUtil.isXInverted ? (hasEast, hasWest) : (hasWest, hasEast);
            if (!isInside(tile.x, tile.y - 1)) MakeBorder().ConfigureSideUpDown(owner, tile, BattleRangeTileBorder.Side.Up, color, hasLeft, hasRight, additive);
            if (!isInside(tile.x, tile.y + 1)) MakeBorder().ConfigureSideUpDown(owner, tile, BattleRangeTileBorder.Side.Down, color, hasLeft, hasRight, additive);
        }
    }
}
