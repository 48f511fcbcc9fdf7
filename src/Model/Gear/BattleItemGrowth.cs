using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>The curves by which gear grows, over any list of their points; the server keeps lists of its own.</summary>
public static class BattleItemGrowth
{
    public static T? Find<T>(IEnumerable<T> points, int growthTypeId, int level) where T : class, GrowthTypeValue
    {
        foreach (var point in points)
            if (point.growthTypeId == growthTypeId && point.level == level)
                return point;
        return null;
    }

    public static int Experience(IEnumerable<BattleItemLevelGrowthValueData> points, int growthTypeId, int level)
    {
        var highest = 0;
        foreach (var point in points)
        {
            if (point.growthTypeId != growthTypeId)
                continue;
            if (point.level == level)
                return point.value;
            if (point.level < level && point.value > highest)
                highest = point.value;
        }
        return highest;
    }
}
