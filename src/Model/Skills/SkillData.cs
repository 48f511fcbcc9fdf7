/*
 * Holds the master row of a skill and answers questions that need little beyond it: its effects,
 * its family, its labels and how many cards remain to be collected. The effect queries carry the
 * rest. ContainsEffect looks at main and secondary effects, HasEffectType at main ones only, and
 * the targeting rules depend on that difference, so the two must not be exchanged.
 * CalcGetableCardAmount also reads the level table and the player's cards.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillData : MasterRow<SkillData>
{
    public string name { get; set; }
    public List<Skill.Type> types { get; set; }
    public Skill.TargetType targetType { get; set; }
    public List<Skill.EffectType> effectTypes { get; set; }
    public List<Skill.TargetType> subTargetTypes { get; set; }
    public List<Skill.EffectType>? subEffectTypes { get; set; }
    public int consumeAp { get; set; }
    public int? skillEffectRangeMasterId { get; set; }  // null: the target type alone decides the range
    public Skill.UsableType usableType { get; set; }
    public int? characterMasterId { get; set; }
    public int? jobId { get; set; }
    /// <summary>
    /// Together with rarity, this chooses the level table that the skill's cards follow.
    /// </summary>
    public int classType { get; set; }
    public int rarity { get; set; }
    public int? turnsOfDuration { get; set; }
    public int? timesOfDuration { get; set; }
    public List<int> lightSkillValueMotionEffectSets { get; set; }
    public List<int> middleSkillValueMotionEffectSets { get; set; }
    public List<int> hardSkillValueMotionEffectSets { get; set; }
    public List<int> motionEffectSeriesIds { get; set; }
    public int motionPatternId { get; set; }
    public Skill.MainColorType mainColorType { get; set; }
    public Skill.CardAnimationType cardAnimationType { get; set; }
    public bool isHiddenForEnemy { get; set; }
    public Skill.TriggerType triggerType { get; set; }
    public Skill.TriggerEffectType triggerEffectType { get; set; }
    public Skill.TriggerCardEffectType triggerCardEffectType { get; set; }
    public int? attackCount { get; set; }
    public float? hitStopTime { get; set; }
    public int? cameraShakeStrength { get; set; }
    public int intervalTurnNumber { get; set; }
    /// <summary>
    /// Turns off the line-of-sight test, so opponents in between neither stop the skill nor are
    /// listed as blocking.
    /// </summary>
    public bool ignoresBlocking { get; set; }
    public int sortOrder { get; set; }

    /// <summary>Stands for a call of reinforcements, which has no master row.</summary>
    private static readonly SkillData _reinforceSkillData = new() { id = -1, rarity = 1, name = "増援" };

    public enum FamilyType { Attack = 0, Positive = 1, Negative = 2 }

    public bool isCharacterSkill => usableType == Skill.UsableType.Character;

    /// <summary>Main and secondary effects.</summary>
    public bool ContainsEffect(Skill.EffectType effectType) =>
        effectTypes.Contains(effectType) || subEffectTypes is not null && subEffectTypes.Contains(effectType);

    /// <summary>
    /// With no arguments the answer is false.
    /// </summary>
    public bool ContainsAnyEffect(params ReadOnlySpan<Skill.EffectType> pastEffectTypes)
    {
        foreach (var effectType in pastEffectTypes)
            if (ContainsEffect(effectType))
                return true;
        return false;
    }

    /// <summary>Main effects only.</summary>
    public bool HasEffectType(Skill.EffectType type) => effectTypes.Contains(type);

    /// <summary>
    /// True for a skill that moves its performer by Move, and for no other effect.
    /// </summary>
    public bool IsSkillEffectWithExperation() => ContainsEffect(Skill.EffectType.Move);

    /// <summary>
    /// The order settles mixed skills: one with Attack and Debuff is Attack, because attacks are
    /// tested first. Secondary effects count too. Whatever matches neither list, such as a skill
    /// with only Move, is Positive.
    /// </summary>
    public FamilyType GetFamilyType()
    {
        if (ContainsAnyEffect(Skill.EffectType.Attack, Skill.EffectType.AttackWarning))
            return FamilyType.Attack;
        return ContainsAnyEffect(Skill.EffectType.DamageOverTime, Skill.EffectType.Debuff, Skill.EffectType.ForbidMove,
            Skill.EffectType.SealSkill, Skill.EffectType.StopMove, Skill.EffectType.SelfDamage)
            ? FamilyType.Negative
            : FamilyType.Positive;
    }

    /// <summary>
    /// If the character or job has no row or name, the null part prints as nothing and only the
    /// suffix remains.
    /// </summary>
    public string GetUsableLabel() => usableType switch
    {
        Skill.UsableType.Character => $"{CharacterMasterData.Get(characterMasterId)?.npc?.name}専用",
        Skill.UsableType.Job => $"{JobData.Get(jobId)?.name}専用",
        Skill.UsableType.Common => "全キャラ装備可",
        Skill.UsableType.Counter => "カウンター",
        _ => "",
    };

    public string targetTypeLabel => GetTargetTypeLabel(targetType);

    /// <summary>
    /// The wording has to agree with Accepts: Ally and AllAllies name the performer as well, and
    /// their ExceptSelf forms do not.
    /// </summary>
    public static string GetTargetTypeLabel(Skill.TargetType targetType) => targetType switch
    {
        Skill.TargetType.Ally => "味方・自分",
        Skill.TargetType.AllyExceptSelf => "味方",
        Skill.TargetType.Opponent => "敵のみ",
        Skill.TargetType.All => "全員",
        Skill.TargetType.AllExceptSelf => "全味方・全敵",
        Skill.TargetType.AllAllies => "全味方・自分",
        Skill.TargetType.AllAlliesExceptSelf => "全味方",
        Skill.TargetType.AllOpponents => "全敵",
        Skill.TargetType.Self => "自分のみ",
        Skill.TargetType.Square => "マス",
        _ => "",
    };

    /// <summary>
    /// Returns the one shared instance on each call, so a change to it would reach every holder.
    /// Its effect lists are not set, so ContainsEffect and HasEffectType must not be called on it.
    /// </summary>
    public static SkillData CreateForReinforce() => _reinforceSkillData;

    /// <summary>How many more cards of this skill are still worth collecting.</summary>
    public int CalcGetableCardAmount()
    {
        var levels = MasterData.GetSkillLevelMasterDatas(rarity, classType)!;
        var total = 0;
        // The required counts are running totals, so the last row found replaces the earlier ones
        // instead of being added. With 3, 8 and 15 for levels 2 to 4, total ends at 15. The first
        // missing level ends the walk, and with no row for level 2 the total is 0.
        for (var level = 2; levels.Find(row => row.level == level) is { } row; level++)
            total = row.requiredTotalSkillCardCount;
        // With 15 asked for and 5 collected this gives 10. A skill not owned counts as 0
        // collected, and a player with more than the total gets a negative number.
        return total - (MyUserData.Instance?.skillCards.Find(card => card.skillId == id)?.totalGotCount ?? 0);
    }
}
