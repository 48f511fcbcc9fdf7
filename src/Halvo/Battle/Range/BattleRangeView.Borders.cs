using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The line around cells that belong together, and the threats of enemies.</summary>
public sealed partial class BattleRangeView
{
    /// <summary>The enemy will hit these cells: dark and with a line in his order, pale in ours.</summary>
    public void ShowAttackWarning(IBattleCharacterState owner, SkillData? skill, bool isMyOrder)
    {
        HideAttackWarning(owner);
        if (skill == null) return;
        foreach (var cell in skill.EnumerateTargetableCells(owner.position.x, owner.position.y, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY))
            AddOwnTile(owner, cell, isMyOrder ? BattleRangeTile.Type.WarningSoft : BattleRangeTile.Type.WarningHard, SortingOrder.AttackWarning);
        if (!isMyOrder) ShowAttackWarningBorder(owner);
    }

    public void HideAttackWarning(IBattleCharacterState owner)
    {
        foreach (var tile in FindWarnings(owner)) tile.Hide();
        ClearBorder(owner);
    }

    public void UpdateAttackWarning(IBattleCharacterState owner, bool isMyOrder)
    {
        foreach (var tile in FindWarnings(owner)) tile.ChangeType(isMyOrder ? BattleRangeTile.Type.WarningSoft : BattleRangeTile.Type.WarningHard);
        ClearBorder(owner);
        if (!isMyOrder) ShowAttackWarningBorder(owner);
    }

    /// <summary>Where a skill is being performed right now.</summary>
    public void ShowInvoking(IBattleCharacterState owner, int targetX, int targetY, IEnumerable<IBattleCharacterState> receivers, SkillData skill)
    {
        HideInvoking(owner);
        var hit = receivers.Select(receiver => receiver.position).ToHashSet();
        foreach (var cell in skill.EnumerateEffectCells(owner.position.x, owner.position.y, targetX, targetY, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY))
        {
            var tile = AddOwnTile(owner, cell, BattleRangeTile.Type.SkillInvokingVacant, SortingOrder.NonSelfSkill);
            tile.previewColor = GetFireColor(skill.mainColorType);
            if (hit.Contains(cell)) tile.ChangeType(BattleRangeTile.Type.SkillInvokingHit);
        }
    }

    public void HideInvoking(IBattleCharacterState owner)
    {
        foreach (var tile in FindTilesByOwner(owner))
            if (tile.type is BattleRangeTile.Type.SkillInvokingHit or BattleRangeTile.Type.SkillInvokingVacant) tile.FadeOut();
    }

    IEnumerable<BattleRangeTile> FindWarnings(IBattleCharacterState owner) =>
        FindTilesByOwner(owner).Where(tile => tile.type is BattleRangeTile.Type.WarningHard or BattleRangeTile.Type.WarningSoft);

    public IEnumerable<BattleRangeTile> FindWarningHard(IBattleCharacterState owner) => FindTilesByOwner(owner).Where(static tile => tile.type == BattleRangeTile.Type.WarningHard);

    public BattleRangeTile? FindAttackWarningHard(IBattleCharacterState owner, int x, int y) => FindWarningHard(owner).FirstOrDefault(tile => tile.x == x && tile.y == y);

    void ShowAttackWarningBorder(IBattleCharacterState owner) =>
        SetupBorders(owner, BattleRangeTile.SkillTileEffectWarningColor, FindWarningHard(owner).ToList(), (x, y) => FindAttackWarningHard(owner, x, y) != null, additive: false);

    /// <summary>A cell of its own, whatever lies there already.</summary>
    BattleRangeTile AddOwnTile(IBattleCharacterState owner, IntVector2 cell, BattleRangeTile.Type type, int sortingOrder)
    {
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
        var (west, east) = BattleUtil.isXInverted ? (BattleRangeTileBorder.Side.Right, BattleRangeTileBorder.Side.Left) : (BattleRangeTileBorder.Side.Left, BattleRangeTileBorder.Side.Right);
        foreach (var tile in borderTiles)
        {
            var (hasWest, hasEast) = (!isInside(tile.x - 1, tile.y), !isInside(tile.x + 1, tile.y));
            if (hasWest) MakeBorder().ConfigureSideLeftRight(owner, tile, west, color, additive);
            if (hasEast) MakeBorder().ConfigureSideLeftRight(owner, tile, east, color, additive);
            var (hasLeft, hasRight) = BattleUtil.isXInverted ? (hasEast, hasWest) : (hasWest, hasEast);
            if (!isInside(tile.x, tile.y - 1)) MakeBorder().ConfigureSideUpDown(owner, tile, BattleRangeTileBorder.Side.Up, color, hasLeft, hasRight, additive);
            if (!isInside(tile.x, tile.y + 1)) MakeBorder().ConfigureSideUpDown(owner, tile, BattleRangeTileBorder.Side.Down, color, hasLeft, hasRight, additive);
        }
    }
}
