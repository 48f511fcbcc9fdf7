using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>How a war stands, by one measure for everybody who speaks of it.</summary>
public static class Dominance
{
    /// <summary>The step at which neither is ahead.</summary>
    public const int Even = 2;

    static readonly string[] labels = ["劣勢", "やや劣勢", "互角", "やや優勢", "優勢"];

    /// <param name="margins">Percent around the middle: the inner and the outer border.</param>
    /// <returns>From 0, far behind, to 4.</returns>
    public static int FindStep(long own, long other, IReadOnlyList<int> margins)
    {
        if (own + other == 0) return Even;
        var share = own * 100.0 / (own + other);
        return share < 50 - margins[1] ? 0 : share < 50 - margins[0] ? 1 : share < 50 + margins[0] ? 2 : share < 50 + margins[1] ? 3 : 4;
    }

    public static int FindStep(long own, long other) => FindStep(own, other, MasterData.phaseWarDominanceLabelPercentageList);

    public static string GetLabel(int step) => labels[step];
}
