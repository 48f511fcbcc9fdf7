/*
 * Describes skill ranges as grids, with the row (y) as outer index and the column (x) as inner
 * one. Targetable ranges hold numbers, effect ranges booleans.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class TargetableRangeData : WithRangeInfoValueInteger
{
    public RangeCenterData? center { get; set; }
    public List<List<int>> rangeInfo { get; set; }

    /// <summary>A range over a whole board; skills that leave out their performer cannot be aimed at its middle.</summary>
    public static TargetableRangeData Create(Skill.TargetType targetType, int stageSizeX, int stageSizeY)
    {
        // Each row is a list of its own, so the change below touches a single cell.
        var rows = Enumerable.Range(0, stageSizeY).Select(_ => Enumerable.Repeat(1, stageSizeX).ToList()).ToList();
        // Halves are rounded down: 5 by 3 clears row 1, column 2. Both sizes must be above 0 here.
        if (targetType is Skill.TargetType.AllExceptSelf or Skill.TargetType.AllAlliesExceptSelf or Skill.TargetType.AllOpponents)
            rows[stageSizeY / 2][stageSizeX / 2] = 0;
        return new TargetableRangeData { rangeInfo = rows };
    }
}

public class EffectRangeData : WithRangeInfoValueBoolean
{
    public RangeCenterData? center { get; set; }
    public List<List<bool>> rangeInfo { get; set; }

    public static EffectRangeData Create(int sizeX, int sizeY) => new()
    {
        rangeInfo = Enumerable.Range(0, sizeY).Select(_ => Enumerable.Repeat(true, sizeX).ToList()).ToList(),
    };
}
