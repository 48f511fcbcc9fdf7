using System;

namespace Halvo.Models.Data;

public partial class NpcBattleReactionMasterData : MasterRow<NpcBattleReactionMasterData>, IComparable<NpcBattleReactionMasterData>
{
    public int npcId { get; set; }
    public BattleCharacter.ReactionTriggerType triggerType { get; set; }  // or the id of the one skill that the line belongs to
    public Npc.FacialExpressionType faceType { get; set; }
    public string cvName { get; set; }
    public bool? lipSync { get; set; }
    public string words { get; set; }

    public int CompareTo(NpcBattleReactionMasterData? other) => other is null ? 1 : MakeKey().CompareTo(other.MakeKey());

    public long MakeKey() => MakeKey(npcId, triggerType);

    /// <summary>Sorts as the pair; both values lie below 2^28.</summary>
    public static long MakeKey(int npcId, BattleCharacter.ReactionTriggerType triggerType) =>
        ((long)npcId << 28) | (long)triggerType;
}
