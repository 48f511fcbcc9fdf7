/*
 * Holds two skill range grids: integers for where to target, booleans for which cells are
 * affected.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class TargetableRangeData : WithRangeInfoValueInteger
{
    public RangeCenterData? center { get; set; }
    public List<List<int>> rangeInfo { get; set; }
}

public partial class EffectRangeData : WithRangeInfoValueBoolean
{
    public RangeCenterData? center { get; set; }
    public List<List<bool>> rangeInfo { get; set; }
}
