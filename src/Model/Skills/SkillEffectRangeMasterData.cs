/*
 * Turns stored ranges into grids and tests board cells against them. A full check takes two steps:
 * GetEffectTableIndex places the target in the grid around the performer and yields an effect
 * grid's index, then IsWithinEffectRange places the checked cell in that grid around the target.
 * Grids are built on first use and kept. Building the targetable grid also builds the effect
 * grids, because its values are checked against their number. The first dimension is x, and a
 * grid's centre is half its size, rounded down.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>
/// Where a skill can be aimed and what it then covers. The targetable grid lies around the performer: a value k of 1
/// or more means that a target there is hit with the k-th effect grid, which lies around the target.
/// </summary>
public class SkillEffectRangeMasterData : MasterRow<SkillEffectRangeMasterData>
{
    private int[,]? _targetableTable;
    private bool[][,]? _effectTables;

    public List<EffectRangeData> effectRanges { get; set; }
    public TargetableRangeData targetableRange { get; set; }
    public Skill.RangeType type { get; set; }

    public int[,] targetableTable => _targetableTable ??= MakeTargetableTable();

    public int targetableTableSizeX => targetableTable.GetLength(0);
    public int targetableTableSizeY => targetableTable.GetLength(1);
    public int targetableTableCenterX => targetableTableSizeX / 2;
    public int targetableTableCenterY => targetableTableSizeY / 2;

    public bool[][,] effectTables => _effectTables ??= MakeEffectTables();

    public int GetEffectTableSizeX(int index) => effectTables[index].GetLength(0);
    public int GetEffectTableSizeY(int index) => effectTables[index].GetLength(1);
    public int GetEffectTableCenterX(int index) => GetEffectTableSizeX(index) / 2;
    public int GetEffectTableCenterY(int index) => GetEffectTableSizeY(index) / 2;

    /// <summary>
    /// Goes by the size of the grid and not by the value in its cell.
    /// </summary>
    public bool isSelfTargeting => targetableTable.Length == 1;

    /// <summary>
    /// Several effect grids count as an area even if each has a single cell.
    /// </summary>
    public bool hasEffectArea => effectTables.Length != 1 || effectTables[0].Length != 1;

    public bool IsWithinTargetableRange(int checkX, int checkY, int performerX, int performerY) =>
        GetEffectTableIndex(performerX, performerY, checkX, checkY) >= 0;

    /// <summary>The effect table for a target cell, or a negative value when the cell cannot be aimed at.</summary>
    public int GetEffectTableIndex(int performerX, int performerY, int targetX, int targetY)
    {
        var table = targetableTable;
        // Shifts the board position so that the performer falls on the grid's centre: in a grid 5
        // wide, a performer at 3 and a target at 4 give 4 - 3 + 2 = 3.
        var x = targetX - performerX + table.GetLength(0) / 2;
        var y = targetY - performerY + table.GetLength(1) / 2;
        // As uint a negative index becomes a huge number, so one comparison covers both edges.
        // Cells count from 1 and effectTables from 0, so a cell of 2 returns 1.
        return (uint)x < (uint)table.GetLength(0) && (uint)y < (uint)table.GetLength(1) && table[x, y] > 0
            ? table[x, y] - 1
            : BattleUtil.UnsetCell;
    }

    public bool IsWithinEffectRange(int checkX, int checkY, int targetX, int targetY, int performerX, int performerY)
    {
        var index = GetEffectTableIndex(performerX, performerY, targetX, targetY);
        // The sign must be tested first, since a cell that cannot be aimed at gives a negative
        // index, which would fail in effectTables.
        return index >= 0 && IsWithinEffectRange(index, checkX, checkY, targetX, targetY);
    }

    /// <summary>
    /// Expects an index from GetEffectTableIndex that is not negative; a checked cell outside the
    /// grid simply gives false.
    /// </summary>
    public bool IsWithinEffectRange(int effectRangeIndex, int checkX, int checkY, int targetX, int targetY)
    {
        var table = effectTables[effectRangeIndex];
        var x = checkX - targetX + table.GetLength(0) / 2;
        var y = checkY - targetY + table.GetLength(1) / 2;
        return (uint)x < (uint)table.GetLength(0) && (uint)y < (uint)table.GetLength(1) && table[x, y];
    }

    private int[,] MakeTargetableTable()
    {
        var table = BattleUtil.ConvertRangeTo2dArray(targetableRange?.rangeInfo);
        if (table is null)
        {
            Debug.LogErrorFormat("Skill range {0} has no targetable grid.", id);
            // The single cell holds 0, so no target can be aimed at. The result is kept, so the
            // error is logged once per row object.
            return new int[1, 1];
        }
        // Values count from 1, so with 2 effect grids a 2 is kept and a 3 becomes 0. That closes
        // the cell to aiming instead of letting a later lookup in effectTables fail.
        for (var x = 0; x < table.GetLength(0); x++)
            for (var y = 0; y < table.GetLength(1); y++)
                if (table[x, y] > effectTables.Length)
                {
                    Debug.LogErrorFormat("Skill range {0} names effect grid {1} of {2}.", id, table[x, y], effectTables.Length);
                    table[x, y] = 0;
                }
        return table;
    }

    private bool[][,] MakeEffectTables()
    {
        var tables = new bool[effectRanges?.Count ?? 0][,];
        // A range that converts to null becomes one false cell and keeps its place, because
        // dropping it would shift the indexes that the targetable cells refer to.
        for (var i = 0; i < tables.Length; i++)
            tables[i] = BattleUtil.ConvertRangeTo2dArray(effectRanges![i].rangeInfo) ?? new bool[1, 1];
        return tables;
    }
}
