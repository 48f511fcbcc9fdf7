using Halvo.BattleCore;
using Halvo.Models.Data;
using Trigger = Halvo.Models.Data.BattleCharacter.ReactionTriggerType;

namespace Halvo;

public sealed partial class BattleSpeakManager
{
    const int LesserCost = 3, NormalCost = 6;
    const float SkillDelay = 0.5f;

    void OnSkillBegin(BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill)
    {
        if (performer == null || skill == null) return;
        var own = (Trigger)skill.id;
        if (Find(performer, own) is not { isDummy: false })
        {
            if (ChooseTrigger(performer, target, skill) is { } general) EnqueueVoice(performer, general, SkillDelay);
        }
        else if (skill.ContainsEffect(Skill.EffectType.AttackWarning)) EnqueueBalloon(performer, own);
        else EnqueueVoice(performer, own, SkillDelay);
    }

    static Trigger? ChooseTrigger(BattleCoreCharacter performer, BattleCoreCharacter? target, SkillData skill)
    {
        var effects = skill.effectTypes;
        if (effects.Exists(IsAttack))
            return skill.consumeAp <= LesserCost ? Trigger.UseLesserAttackSkill : skill.consumeAp <= NormalCost ? Trigger.UseAttackSkill : Trigger.UseGreaterAttackSkill;
        if (effects.Contains(Skill.EffectType.AttackWarning)) return null;
        var isToSelf = target?.id == performer.id;
        if (effects.Exists(static effect => effect is Skill.EffectType.HealHp or Skill.EffectType.HealOverTime)) return isToSelf ? Trigger.UseHealSkillToSelf : Trigger.UseHealSkillToOther;
        if (effects.Exists(IsSupport)) return isToSelf ? Trigger.UseSupportSkillToSelf : Trigger.UseSupportSkillToOther;
        return null;
    }

    /// <summary>The player's fighter thanks for what a friend has done for him.</summary>
    void OnSkillEnd(BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill)
    {
        if (performer == null || target == null || skill == null || !skill.effectTypes.Exists(IsSupport)) return;
        if (logic.IsSelf(target) && logic.IsAlly(performer) && !logic.IsSelf(performer)) EnqueueVoice(target, Trigger.UsedSupportSkillByOther);
    }

    static bool IsAttack(Skill.EffectType effect) =>
        effect is Skill.EffectType.Attack or Skill.EffectType.DamageOverTime or Skill.EffectType.Debuff or Skill.EffectType.ForbidMove or Skill.EffectType.StopMove;

    static bool IsSupport(Skill.EffectType effect) =>
        effect is Skill.EffectType.Barrier or Skill.EffectType.Buff or Skill.EffectType.Neutralize or Skill.EffectType.Counter or Skill.EffectType.Cover;
}
