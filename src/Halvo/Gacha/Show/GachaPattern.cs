using Engine;

namespace Halvo;

/// <summary>How much ado is made about a draw, from none to everything. It follows what was drawn, and leaves room for surprise.</summary>
public enum GachaPattern
{
    p1 = 0,
    p2 = 1,
    p3 = 2,
    p4 = 3,
    p5 = 4,
}

public static class GachaPatterns
{
    const int Low = 20;
    const int High = 70;

    public static GachaPattern Choose(int rarity) => Choose(rarity, Rng.Range(0, 100));

    /// <param name="roll">From 0 to 99.</param>
    public static GachaPattern Choose(int rarity, int roll)
    {
        var luck = roll < Low ? 0 : roll < High ? 1 : 2;
        return rarity switch
        {
            >= 5 => GachaPattern.p3 + luck,
            4 => GachaPattern.p2 + luck,
            3 => GachaPattern.p1 + luck,
            _ => luck == 2 ? GachaPattern.p2 : GachaPattern.p1,
        };
    }
}
