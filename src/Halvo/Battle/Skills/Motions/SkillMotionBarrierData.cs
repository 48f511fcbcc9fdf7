/*
 * Tells the performance who gives whom a barrier and how strong it is, and names the receiver as
 * the one on whom the effect shows.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

public sealed class SkillMotionBarrierData : SkillMotionData, ISkillMotionEffectSpawnable
{
    /// <summary>
    /// Without a giver in the data the performer counts as one; a counterSkillId marks the barrier
    /// as a counter's.
    /// </summary>
    public SkillMotionBarrierData(SkillData skill, long performerCharacterId, SkillActionEffectData data, IntVector2 distance, bool isAllyBetween)
        : base(SkillMotionPhase.Barrier, skill, data.fromBattleCharacterId ?? performerCharacterId, data.toBattleCharacterId, distance, isAllyBetween) =>
        (gotBarrierAmount, isCounter) = (data.gotBarrierAmount ?? 0, data.counterSkillId != null);

    public int gotBarrierAmount { get; }

    public IEnumerable<long> EnumerateCharacterIds() => [toCharacterId];

    public BattleSkillEffectEnum.SkillState GetSkillState() => BattleSkillEffectEnum.SkillState.Effect;
}
