/*
 * Holds a movement range as a grid of booleans with an optional centre, wrapped in a master row.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class MovingRangeData : MasterRow<MovingRangeData>
{
    public MovingRangeInfoData? movingRange { get; set; }
}

public class MovingRangeInfoData : WithRangeInfoValueBoolean
{
    public RangeCenterData? center { get; set; }
    public List<List<bool>> rangeInfo { get; set; }
}
