using System;
using System.Linq;
using Engine;

namespace Halvo.Models.Data;

/// <summary>What somebody shouts in battle, and when.</summary>
public class NpcBattleReactionMasterData : MasterRow<NpcBattleReactionMasterData>, IComparable<NpcBattleReactionMasterData>
{
    public int npcId { get; set; }
    public BattleCharacter.ReactionTriggerType triggerType { get; set; }  // or the id of the one skill that the line belongs to
    public Npc.FacialExpressionType faceType { get; set; }
    public string cvName { get; set; }
    public bool? lipSync { get; set; }
    public string words { get; set; }

    private static NpcBattleReactionMasterData[]? _sorted;

    static NpcBattleReactionMasterData() => MasterData.Replaced += () => _sorted = null;

    public bool isDummy => id < 1;

    /// <summary>Runs before every battle.</summary>
    public static void PrepareForFind() => _sorted = MasterData.npcbattlereactionmasters.Order().ToArray();

    /// <summary>One of the lines for an event.</summary>
    public static NpcBattleReactionMasterData? Find(int npcId, BattleCharacter.ReactionTriggerType triggerType)
    {
        if (_sorted is null)
            PrepareForFind();
        var key = MakeKey(npcId, triggerType);
        var first = MathUtil.FindFirstInSorted(_sorted!, key, Comparer.Compare);
        if (first < 0)
            return null;
        var end = first + 1;
        while (end < _sorted!.Length && _sorted[end].MakeKey() == key)
            end++;
        return _sorted[Rng.Range(first, end)];
    }

    public int CompareTo(NpcBattleReactionMasterData? other) => other is null ? 1 : MakeKey().CompareTo(other.MakeKey());

    public long MakeKey() => MakeKey(npcId, triggerType);

    /// <summary>Sorts as the pair; both values lie below 2^28.</summary>
    public static long MakeKey(int npcId, BattleCharacter.ReactionTriggerType triggerType) =>
        ((long)npcId << 28) | (long)triggerType;

    public static class Comparer
    {
        public static int Compare(NpcBattleReactionMasterData row, long key) => row.MakeKey().CompareTo(key);
    }
}
