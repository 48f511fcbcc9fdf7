/*
 * Tells whom a quick announcement concerns; numbering starts at 1, so 0 is no target.
 */
namespace Halvo.Models.Data;

public static class FactionQuickAnnouncement
{
    public enum TargetType { Faction = 1, Team = 2, Player = 3 }
}
