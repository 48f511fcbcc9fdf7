using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// What a word in a skill's source does. Label, prefix and icon show its value on the card, the sentence tells it,
/// and the flying text shows it in battle.
/// </summary>
public sealed record EffectWord(string Word, BattleCharacter.SkillEffectType? Status, string Sentence, int? Label, int? TechniqueLabel)
{
    public SkillRuleKind Kind => Kinds.GetValueOrDefault(Word, SkillRuleKind.Status);

    /// <summary>Either it has a rule of its own, or it gives a status.</summary>
    public bool DoesSomething => Status != null || Kinds.ContainsKey(Word);

    public Skill.EffectType? Type => Word switch
    {
        "attack" => Skill.EffectType.Attack,
        "heal" => Skill.EffectType.HealHp,
        "barrier" => Skill.EffectType.Barrier,
        "selfdamage" => Skill.EffectType.SelfDamage,
        "hold" => Skill.EffectType.ForbidMove,
        "slow" => Skill.EffectType.StopMove,
        "swap" => Skill.EffectType.SwapPosition,
        "counter" => Skill.EffectType.Counter,
        "cover" => Skill.EffectType.Cover,
        "poison" => Skill.EffectType.DamageOverTime,
        "regen" => Skill.EffectType.HealOverTime,
        "burn" => Skill.EffectType.Burn,
        "warn" => Skill.EffectType.AttackWarning,
        "seal" => Skill.EffectType.SealSkill,
        "move" => Skill.EffectType.Move,
        _ when Word.StartsWith("up.") => Skill.EffectType.Buff,
        _ when Word.StartsWith("down.") => Skill.EffectType.Debuff,
        _ when Word.StartsWith("clear.") => Skill.EffectType.Neutralize,
        // Pushes, pulls and drains belong to the attack that they come with
        _ => null,
    };

    static readonly Dictionary<string, SkillRuleKind> Kinds = new()
    {
        ["attack"] = SkillRuleKind.Attack,
        ["heal"] = SkillRuleKind.Heal,
        ["barrier"] = SkillRuleKind.Barrier,
        ["selfdamage"] = SkillRuleKind.SelfDamage,
        ["push"] = SkillRuleKind.Push,
        ["pull"] = SkillRuleKind.Pull,
        ["swap"] = SkillRuleKind.Swap,
        ["move"] = SkillRuleKind.Move,
        ["cover"] = SkillRuleKind.Cover,
        ["counter"] = SkillRuleKind.Counter,
        ["drain"] = SkillRuleKind.Drain,
        ["steal"] = SkillRuleKind.AbsorbAp,
        ["seal"] = SkillRuleKind.Seal,
        ["warn"] = SkillRuleKind.Warning,
        ["clear.all"] = SkillRuleKind.Neutralize,
        ["clear.good"] = SkillRuleKind.Neutralize,
        ["clear.bad"] = SkillRuleKind.Neutralize,
    };
}
