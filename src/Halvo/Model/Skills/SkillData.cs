/*
 * Defines a skill: whom it targets, what it does, its AP cost, limits on use, and how it is
 * animated. Text and display values by level live in SkillEffectMasterData, and the range in
 * SkillEffectRangeMasterData.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillData : MasterRow<SkillData>
{
    public string name { get; set; }
    public List<Skill.Type> types { get; set; }
    public Skill.TargetType targetType { get; set; }
    public List<Skill.EffectType> effectTypes { get; set; }
    public List<Skill.TargetType> subTargetTypes { get; set; }
    /// <summary>
    /// May be null, unlike subTargetTypes, so check it before iterating.
    /// </summary>
    public List<Skill.EffectType>? subEffectTypes { get; set; }
    public int consumeAp { get; set; }
    public int? skillEffectRangeMasterId { get; set; }  // null: the target type alone decides the range
    public Skill.UsableType usableType { get; set; }
    /// <summary>
    /// Null when the skill is not tied to a character; jobId works alike for jobs.
    /// </summary>
    public int? characterMasterId { get; set; }
    public int? jobId { get; set; }
    public int classType { get; set; }
    public int rarity { get; set; }
    /// <summary>
    /// Duration can be given in turns, in times or not at all, so handle null in both fields.
    /// </summary>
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
    public bool ignoresBlocking { get; set; }
    public int sortOrder { get; set; }
}
