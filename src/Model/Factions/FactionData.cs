namespace Halvo.Models.Data;

public partial class FactionData : MasterRow<FactionData>
{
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

    public SoundData.Bgm bgm => IsValidId(id)
        ? SoundData.Bgm.Faction1 + (id - 1)
        : throw new System.InvalidOperationException("Undefined FactionId.");

    public static string GetName(int factionId) => Get(factionId)?.name ?? "";

    public static bool IsValidId(int factionId) => factionId is >= 1 and <= RANKING_COUNT;
}
