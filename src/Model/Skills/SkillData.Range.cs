/*
 * Answers range questions in two matching forms: a bound method gives a rectangle and an IsIn
 * method tests one cell. SkillCells walks the rectangle and tests each cell in it, so a bound may
 * be too wide but must not leave out a cell of the board that the test accepts. Both forms branch
 * alike: a skill with a skillEffectRangeMasterId follows its range row, one without it follows
 * targetType. If the id is set but its row is not found, the skill reaches no cell.
 */
using System;
using System.Collections.Generic;
using System.Numerics;

namespace Halvo.Models.Data;

/// <summary>
/// Which cells a skill can be aimed at and which it then covers. Without a range row the target type alone decides.
/// Grids lie on the board as they are stored, whichever side the performer is on.
/// </summary>
public partial class SkillData
{
    private SkillEffectRangeMasterData? _effectRangeMaster;

    /// <summary>Looked up once found. The server, whose rows lie in no master database, sets it.</summary>
    public SkillEffectRangeMasterData? effectRangeMaster =>
        _effectRangeMaster ??= SkillEffectRangeMasterData.Get(skillEffectRangeMasterId);

    /// <summary>
    /// The row takes effect only while skillEffectRangeMasterId is set, because the range members
    /// test that id first. Passing null makes the next read of effectRangeMaster search the master
    /// data again.
    /// </summary>
    public void SetEffectRangeMaster(SkillEffectRangeMasterData? row) => _effectRangeMaster = row;

    /// <summary>
    /// The pattern also fails on a null row, so a skill whose range row is missing is neither
    /// ranged nor self-targeting.
    /// </summary>
    public bool isRanged => skillEffectRangeMasterId is null ? isWholeBoard : effectRangeMaster is { isSelfTargeting: false };

    public bool isSelfTargeting => skillEffectRangeMasterId is null
        ? targetType == Skill.TargetType.Self
        : effectRangeMaster is { isSelfTargeting: true };

    public bool hasEffectArea => skillEffectRangeMasterId is null ? isWholeBoard : effectRangeMaster is { hasEffectArea: true };

    /// <summary>
    /// Looks at the target type alone, even when the skill has a range row.
    /// </summary>
    public bool hasFiniteRange => !isWholeBoard;

    /// <summary>
    /// These are the target types for which Accepts lets the performer be its own target. It says
    /// nothing about range, unlike isSelfTargeting.
    /// </summary>
    public bool isSelfTargetable => targetType is Skill.TargetType.Ally or Skill.TargetType.All
        or Skill.TargetType.AllAllies or Skill.TargetType.Self;

    public bool isTargetableContainsOpponent
    {
        get
        {
            // An undefined number is only logged; the answer for it is then false.
            if (!Enum.IsDefined(targetType))
                Debug.LogErrorFormat("Unknown targetType: {0}", (int)targetType);
            return targetType is Skill.TargetType.Opponent or Skill.TargetType.All
                or Skill.TargetType.AllExceptSelf or Skill.TargetType.AllOpponents;
        }
    }

    /// <summary>
    /// Rests on the numeric order of the enum: a value inserted between these two would count as
    /// covering the whole board.
    /// </summary>
    private bool isWholeBoard => targetType is >= Skill.TargetType.All and <= Skill.TargetType.AllOpponents;

    /// <summary>The half-open rectangle of the board that holds every targetable cell.</summary>
    public void GetTargetableBound(out int xBegin, out int xEnd, out int yBegin, out int yEnd,
        int performerX, int performerY, int stageSizeX, int stageSizeY)
    {
        // A missing row gives the performer's own cell as the bound, which IsInTargetableRange
        // then refuses. Without a row id, Self gives one unclipped cell, so the performer must
        // stand on the board. Types that are neither Self nor whole-board get the empty rectangle.
        if (skillEffectRangeMasterId is not null)
            BoundAround(out xBegin, out xEnd, out yBegin, out yEnd, performerX, performerY,
                effectRangeMaster?.targetableTable, stageSizeX, stageSizeY);
        else if (targetType == Skill.TargetType.Self)
            (xBegin, xEnd, yBegin, yEnd) = (performerX, performerX + 1, performerY, performerY + 1);
        else
            (xBegin, xEnd, yBegin, yEnd) = isWholeBoard ? (0, stageSizeX, 0, stageSizeY) : default;
    }

    public bool IsInTargetableRange(int checkX, int checkY, int performerX, int performerY)
    {
        if (skillEffectRangeMasterId is not null)
            return effectRangeMaster?.IsWithinTargetableRange(checkX, checkY, performerX, performerY) ?? false;
        // The board's edges are not tested here: a whole-board type accepts any coordinates, and
        // clipping is left to GetTargetableBound.
        return isWholeBoard || targetType == Skill.TargetType.Self && checkX == performerX && checkY == performerY;
    }

    public SkillCells EnumerateTargetableCells(int performerX, int performerY, int stageSizeX, int stageSizeY) =>
        new(this, new IntVector2(performerX, performerY), null, stageSizeX, stageSizeY);

    /// <summary>The half-open rectangle of the board that holds every covered cell.</summary>
    public void GetEffectBound(out int xBegin, out int xEnd, out int yBegin, out int yEnd, int performerX, int performerY,
        int targetX, int targetY, int stageSizeX, int stageSizeY)
    {
        (xBegin, xEnd, yBegin, yEnd) = (0, 0, 0, 0);
        if (skillEffectRangeMasterId is not null)
        {
            // The table depends on where the target lies from the performer, but it is laid around
            // the target. A negative index means that no table applies, and the rectangle stays
            // empty.
            if (effectRangeMaster is { } range
                && range.GetEffectTableIndex(performerX, performerY, targetX, targetY) is >= 0 and var index)
                BoundAround(out xBegin, out xEnd, out yBegin, out yEnd, targetX, targetY,
                    range.effectTables[index], stageSizeX, stageSizeY);
        }
        else if (isWholeBoard)
            (xEnd, yEnd) = (stageSizeX, stageSizeY);
        else if (targetType == Skill.TargetType.Self && targetX == performerX && targetY == performerY)
            (xBegin, xEnd, yBegin, yEnd) = (targetX, targetX + 1, targetY, targetY + 1);
    }

    public bool IsInEffectRange(int checkX, int checkY, int targetX, int targetY, int performerX, int performerY)
    {
        if (skillEffectRangeMasterId is not null)
            return effectRangeMaster?.IsWithinEffectRange(checkX, checkY, targetX, targetY, performerX, performerY) ?? false;
        return isWholeBoard || targetType == Skill.TargetType.Self
            && targetX == performerX && targetY == performerY && checkX == targetX && checkY == targetY;
    }

    public SkillCells EnumerateEffectCells(int performerX, int performerY, int targetX, int targetY,
        int stageSizeX, int stageSizeY) =>
        new(this, new IntVector2(performerX, performerY), new IntVector2(targetX, targetY), stageSizeX, stageSizeY);

    /// <summary>The choice grid of a moving skill, shaped like the targetable table; null without a range row.
    /// Cells outside the board count as free.</summary>
    public Battle.MovingRangeStatus[,]? ConvertTargetableToMovingRange(int performerX, int performerY, IBattleBoard board)
    {
        if (skillEffectRangeMasterId is null || effectRangeMaster is not { } range)
            return null;
        var table = range.targetableTable;
        var result = new Battle.MovingRangeStatus[table.GetLength(0), table.GetLength(1)];
        // Table indices become board cells by way of the table's centre: with the centre at (2,
        // 2), entry [0, 2] is the cell two columns below the performer's x in the same row. The
        // zero test comes first, so an occupied cell out of range is OutOfRange, not Unmovable.
        for (var x = 0; x < table.GetLength(0); x++)
            for (var y = 0; y < table.GetLength(1); y++)
                result[x, y] = table[x, y] == 0 ? Battle.MovingRangeStatus.OutOfRange
                    : board.CharacterExistsByPosition(performerX + x - range.targetableTableCenterX,
                        performerY + y - range.targetableTableCenterY) ? Battle.MovingRangeStatus.Unmovable
                    : Battle.MovingRangeStatus.Movable;
        return result;
    }

    /// <summary>The usable squares among the covered cells.</summary>
    public IEnumerable<Vector2> EnumerateSquaresInEffectArea(StageData stageData, int performerX, int performerY,
        int targetX, int targetY)
    {
        var squares = stageData.GetStageSquares();
        foreach (var cell in EnumerateEffectCells(performerX, performerY, targetX, targetY, stageData.stageSizeX, stageData.stageSizeY))
            if (squares[cell.x, cell.y])
                yield return new Vector2(cell.x, cell.y);
    }

    /// <summary>Every square that any use of the skill could cover, once for each target cell that reaches it.</summary>
    public IEnumerable<Vector2> EnumerateAllSquaresInEffectArea(StageData stageData, int performerX, int performerY)
    {
        // A self-targeting skill is aimed only at the performer's own cell, so one test for each
        // cell is enough. Other skills are tried with each targetable cell as the target.
        for (var x = 0; x < stageData.stageSizeX; x++)
            for (var y = 0; y < stageData.stageSizeY; y++)
                if (isSelfTargeting)
                {
                    if (IsInEffectRange(x, y, performerX, performerY, performerX, performerY))
                        yield return new Vector2(x, y);
                }
                else if (IsInTargetableRange(x, y, performerX, performerY))
                {
                    foreach (var square in EnumerateSquaresInEffectArea(stageData, performerX, performerY, x, y))
                        yield return square;
                }
    }

    public bool HasPerformerMove() => ContainsEffect(Skill.EffectType.SwapPosition) || ContainsEffect(Skill.EffectType.Move);

    /// <summary>
    /// Moving and swapping both end on the target cell, also when they are secondary effects.
    /// </summary>
    public IntVector2 EstimatePerformerDestination(int performerX, int performerY, int targetX, int targetY) =>
        HasPerformerMove() ? new IntVector2(targetX, targetY) : new IntVector2(performerX, performerY);

    private static void BoundAround(out int xBegin, out int xEnd, out int yBegin, out int yEnd, int x, int y,
        Array? table, int stageSizeX, int stageSizeY)
    {
        // The first dimension of a table is x. A 5 by 3 table around (1, 1) on a 6 by 4 board has
        // halves 2 and 1, which gives x from 0 up to 4 and y from 0 up to 3, ends excluded. A null
        // table has halves of 0 and leaves just the centre cell.
        var (halfX, halfY) = (table?.GetLength(0) / 2 ?? 0, table?.GetLength(1) / 2 ?? 0);
        (xBegin, xEnd) = (Math.Max(0, x - halfX), Math.Min(stageSizeX, x + halfX + 1));
        (yBegin, yEnd) = (Math.Max(0, y - halfY), Math.Min(stageSizeY, y + halfY + 1));
    }
}
