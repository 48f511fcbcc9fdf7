/*
 * Faction master row with its leading NPCs. Leader and subleader are resolved on first access and
 * kept, while the executive is available as an id.
 */
namespace Halvo.Models.Data;

public class FactionData : MasterRow<FactionData>
{
    public enum FactionEmblemType
    {
        Size110x110 = 0, Size110x110Gray = 1, Size200x200 = 2, Size500x500 = 3, Size650x650Line = 4, Size515x515LineGray = 5
    }

    public string name { get; set; }
    public int leaderNpcId { get; set; }
    public int subleaderNpcId { get; set; }
    public int executiveNpcId { get; set; }

    /// <summary>Rows of a complete ranking.</summary>
    public const int RANKING_COUNT = 5;

    private NpcData? _leaderNpc;
    private NpcData? _subLeaderNpc;

    public NpcData? leaderNpc => _leaderNpc ??= NpcData.Get(leaderNpcId);
    public NpcData? subLeaderNpc => _subLeaderNpc ??= NpcData.Get(subleaderNpcId);

    public static string GetName(int factionId) => Get(factionId)?.name ?? "";

    /// <summary>
    /// Relies on faction ids running from 1 to RANKING_COUNT without gaps, so 0 and 6 are rejected;
    /// the table itself is not consulted.
    /// </summary>
    public static bool IsValidId(int factionId) => factionId is >= 1 and <= RANKING_COUNT;
}
