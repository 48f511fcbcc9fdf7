using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>The cells that a fighter may reach in one move; its own cell lies in the middle.</summary>
public class MovingRangeData : MasterRow<MovingRangeData>
{
    private bool[,]? _table;

    public MovingRangeInfoData movingRange { get; set; }

    public bool[,] table => _table ??= BattleUtil.ConvertRangeTo2dArray(movingRange?.rangeInfo) ?? new bool[1, 1];

    public int tableSizeX => table.GetLength(0);
    public int tableSizeY => table.GetLength(1);
    public int tableCenterX => tableSizeX / 2;
    public int tableCenterY => tableSizeY / 2;
}

public class MovingRangeInfoData : WithRangeInfoValueBoolean
{
    public RangeCenterData? center { get; set; }
    public List<List<bool>> rangeInfo { get; set; }
}
