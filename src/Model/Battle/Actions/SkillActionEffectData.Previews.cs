/*
 * Fills effect records by hand: each factory sets the ids and the few fields that mark its kind of
 * effect, and leaves the rest null. The longer GenerateSkillEffects asks the skill for its effect
 * types and motion pattern and calls the matching factories in a fixed order: attack, heal, swap,
 * self damage, move, then a closing defense buff. The overload without parameters bypasses the
 * factories and reads finished records from text assets.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Models.Data;

/// <summary>Stand-in effects, so that a skill can be shown without a battle.</summary>
public partial class SkillActionEffectData
{
    /// <summary>
    /// PreviewAmount serves as both attack damage and healing, whatever the skill's level or
    /// values; PreviewSelfDamage goes into self damage alone.
    /// </summary>
    private const int PreviewAmount = 999, PreviewSelfDamage = 123;

    /// <param name="coveringId">Who takes the hit in the target's place.</param>
    public static SkillActionEffectData CreateForAttack(long fromId, long toId, long? coveringId, int damage, bool isDamageReduced) => new()
    {
        fromBattleCharacterId = fromId,
        toBattleCharacterId = coveringId ?? toId,
        coveredBattleCharacterId = coveringId is null ? null : toId,
        attackType = Skill.AttackType.Normal,
        damage = damage,
        isDamageReduced = isDamageReduced,
    };

    /// <summary>
    /// The covering rule comes from CreateForAttack: with target 7 and coverer 9,
    /// toBattleCharacterId is 9 and coveredBattleCharacterId is 7; without a coverer they are 7 and
    /// null.
    /// </summary>
    public static SkillActionEffectData CreateForAdditionalAttack(long fromId, long toId, long? coveringId, int damage, bool isDamageReduced)
    {
        var effect = CreateForAttack(fromId, toId, coveringId, damage, isDamageReduced);
        // Has to come after CreateForAttack, which has already set the type to Normal.
        effect.attackType = Skill.AttackType.Additional;
        return effect;
    }

    public static SkillActionEffectData CreateForHeal(long fromId, long toId, int healHp) =>
        new() { fromBattleCharacterId = fromId, toBattleCharacterId = toId, healHp = healHp };

    /// <summary>
    /// The flag alone marks the swap; the record carries no cells for either fighter.
    /// </summary>
    public static SkillActionEffectData CreateForSwapPoition(long fromId, long toId) =>
        new() { fromBattleCharacterId = fromId, toBattleCharacterId = toId, isPositionSwapped = true };

    public static SkillActionEffectData CreateForSkillEffect(long fromId, long toId, BattleCharacter.SkillEffectType effectType) =>
        new() { fromBattleCharacterId = fromId, toBattleCharacterId = toId, skillEffectType = effectType };

    /// <summary>
    /// Marked as a counter by attackType, while CreateForCounterEffect marks it by skillEffectType;
    /// damage stays null in both.
    /// </summary>
    public static SkillActionEffectData CreateForCounterAttack(long fromId, long toId, int counterSkillId) =>
        new() { fromBattleCharacterId = fromId, toBattleCharacterId = toId, attackType = Skill.AttackType.Counter, counterSkillId = counterSkillId };

    public static SkillActionEffectData CreateForCounterEffect(long fromId, long toId, int counterSkillId) => new()
    {
        fromBattleCharacterId = fromId,
        toBattleCharacterId = toId,
        skillEffectType = BattleCharacter.SkillEffectType.Counter,
        counterSkillId = counterSkillId,
    };

    /// <summary>
    /// Takes no covering id, so toBattleCharacterId is the given target and
    /// coveredBattleCharacterId stays null.
    /// </summary>
    public static SkillActionEffectData CreateForDrawTo(long fromId, long toId, SkillActionEffectMoveToData? drawTo, int damage) => new()
    {
        fromBattleCharacterId = fromId,
        toBattleCharacterId = toId,
        drawTo = drawTo,
        attackType = Skill.AttackType.Normal,
        damage = damage,
    };

    /// <summary>
    /// Performer and target are the same fighter, with AttackType.Self to tell it from a hit by
    /// somebody else.
    /// </summary>
    public static SkillActionEffectData CreateForSelfDamage(long fromId, int damage) =>
        new() { fromBattleCharacterId = fromId, toBattleCharacterId = fromId, attackType = Skill.AttackType.Self, damage = damage };

    public static SkillActionEffectData CreateForMove(long fromId, SkillActionEffectMoveToData? moveTo) =>
        new() { fromBattleCharacterId = fromId, toBattleCharacterId = fromId, moveTo = moveTo, skillEffectType = BattleCharacter.SkillEffectType.Move };

    /// <summary>
    /// Gives the same record as a heal on oneself; HpAbsorb is not set, so the two cannot be told
    /// apart afterwards.
    /// </summary>
    public static SkillActionEffectData CreateForDrain(long fromId, int healHp) => CreateForHeal(fromId, fromId, healHp);

    /// <summary>What one performance of the skill would bring.</summary>
    public static List<SkillActionEffectData> GenerateSkillEffects(long fromId, long toId, long? coveringId, SkillData skillData,
        SkillActionEffectMoveToData? drawTo, SkillActionEffectMoveToData? moveTo, bool isDamageReduced)
    {
        // Null when the skill has no motion pattern data; null equals neither Draw nor Swap, so
        // such a skill gets the plain attack and no swap.
        var pattern = skillData.motionPatternData?.motionPattern;
        var effects = new List<SkillActionEffectData>();
        // One attack entry at most. The Draw branch drops coveringId and isDamageReduced, which
        // CreateForDrawTo does not take.
        if (skillData.ContainsEffect(Skill.EffectType.Attack))
            effects.Add(pattern == SkillMotionPatternType.Draw
                ? CreateForDrawTo(fromId, toId, drawTo, PreviewAmount)
                : CreateForAttack(fromId, toId, coveringId, PreviewAmount, isDamageReduced));
        if (skillData.ContainsEffect(Skill.EffectType.HealHp))
            effects.Add(CreateForHeal(fromId, toId, PreviewAmount));
        // Depends on the motion pattern and not on an effect type, so a swap can stand beside an
        // attack or without one.
        if (pattern == SkillMotionPatternType.Swap)
            effects.Add(CreateForSwapPoition(fromId, toId));
        if (skillData.ContainsEffect(Skill.EffectType.SelfDamage))
            effects.Add(CreateForSelfDamage(fromId, PreviewSelfDamage));
        if (skillData.ContainsEffect(Skill.EffectType.Move))
            effects.Add(CreateForMove(fromId, moveTo));
        // Added without a condition, so the list is never empty. A skill with Attack and HealHp
        // and no motion pattern gives three entries: damage 999, healing 999 and this buff.
        effects.Add(CreateForSkillEffect(fromId, toId, BattleCharacter.SkillEffectType.DefenseBuff));
        return effects;
    }

    /// <summary>From texts that a developer has put into the program.</summary>
    public static List<SkillActionEffectData> GenerateSkillEffects() =>
        Assets.LoadAll<TextAsset>("DebugSkillActionEffectData").Select(file => Json.Read<SkillActionEffectData>(file.Text)!).ToList();
}
