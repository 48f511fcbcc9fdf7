using System.Collections.Generic;

namespace Halvo.Models.Data;

public interface WithPointCoordinate
{
    int x { get; }
    int y { get; }
}

/// <summary>A grid as it travels: a list of rows. The rules read the tables made from it, never <c>center</c>.</summary>
public interface WithRangeInfoValueInteger
{
    RangeCenterData? center { get; }
    List<List<int>> rangeInfo { get; }
}

/// <inheritdoc cref="WithRangeInfoValueInteger"/>
public interface WithRangeInfoValueBoolean
{
    RangeCenterData? center { get; }
    List<List<bool>> rangeInfo { get; }
}

public class RangeCenterData : WithPointCoordinate
{
    public int x { get; set; }
    public int y { get; set; }

    public RangeCenterData()
    {
    }

    public RangeCenterData(int x, int y) => (this.x, this.y) = (x, y);
}
