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

    void ShowAttackWarningBorder(IBattleCharacterState owner) => SetupBorders(owner, BattleRangeTile.SkillTileEffectWarningColor,
        FindTilesByOwner(owner).Where(IsHardWarning).ToList(), IsHardWarning, additive: false);

    static bool IsHardWarning(BattleRangeTile tile) => tile.type == BattleRangeTile.Type.WarningHard;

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
    void SetupBorders(IBattleCharacterState? owner, Color color, List<BattleRangeTile> borderTiles, Func<BattleRangeTile, bool> isInside, bool additive)
    {
        var (west, east) = BattleUtil.isXInverted ? (BattleRangeTileBorder.Side.Right, BattleRangeTileBorder.Side.Left) : (BattleRangeTileBorder.Side.Left, BattleRangeTileBorder.Side.Right);
        foreach (var tile in borderTiles)
        {
            var (hasWest, hasEast) = (IsEdge(tile.x - 1, tile.y), IsEdge(tile.x + 1, tile.y));
            if (hasWest) Add(west, BattleRangeTileBorder.Incline.Center);
            if (hasEast) Add(east, BattleRangeTileBorder.Incline.Center);
            // A piece above or below makes room for the one at its end.
            var (hasLeft, hasRight) = BattleUtil.isXInverted ? (hasEast, hasWest) : (hasWest, hasEast);
            var incline = hasLeft == hasRight ? BattleRangeTileBorder.Incline.Center : hasLeft ? BattleRangeTileBorder.Incline.LeftOfCenter : BattleRangeTileBorder.Incline.RightOfCenter;
            if (IsEdge(tile.x, tile.y - 1)) Add(BattleRangeTileBorder.Side.Up, incline);
            if (IsEdge(tile.x, tile.y + 1)) Add(BattleRangeTileBorder.Side.Down, incline);

            void Add(BattleRangeTileBorder.Side side, BattleRangeTileBorder.Incline lean) => MakeBorder().Configure(owner, tile, side, color, lean, additive);
        }

        bool IsEdge(int x, int y) => !FindTilesByOwner(owner).Any(tile => tile.x == x && tile.y == y && !tile.isFadingOut && isInside(tile));
    }
}
