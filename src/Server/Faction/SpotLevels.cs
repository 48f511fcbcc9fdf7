using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What rubies make of a spot.</summary>
static class SpotLevels
{
    public static int Flags(Master master, OwnedSpot spot) => Row(master, spot, spot.Level)?.flagCount ?? 0;

    /// <summary>Rubies from the first level up to this one.</summary>
    public static int Cost(Master master, OwnedSpot spot, int level) =>
        Enumerable.Range(1, level - 1).Sum(step => Row(master, spot, step)?.requireRubyToNextLevel ?? 0);

    /// <summary>Rubies that the spot can still take; none at its highest level.</summary>
    public static int Left(Master master, OwnedSpot spot)
    {
        var top = spot.Level;
        while (Row(master, spot, top)?.requireRubyToNextLevel != null && Row(master, spot, top + 1) != null) top++;
        return top == spot.Level ? 0 : Cost(master, spot, top) - spot.TotalRuby;
    }

    public static void Raise(Master master, OwnedSpot spot, int ruby)
    {
        spot.TotalRuby += ruby;
        while (Row(master, spot, spot.Level + 1) != null && spot.TotalRuby >= Cost(master, spot, spot.Level + 1)) spot.Level++;
    }

    /// <summary>A beaten home keeps half of its levels.</summary>
    public static void Halve(Master master, OwnedSpot spot)
    {
        spot.Level = (spot.Level + 1) / 2;
        spot.TotalRuby = Cost(master, spot, spot.Level);
    }

    static SpotLevelMasterData? Row(Master master, OwnedSpot spot, int level) =>
        master.Document.spotLevelMasters.Find(row => row.gradeId == master.Spots[spot.SpotId].gradeId && row.level == level);
}
