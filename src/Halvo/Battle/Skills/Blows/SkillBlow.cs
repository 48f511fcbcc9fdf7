using Halvo.Models.Data;

namespace Halvo;

/// <summary>How hard a blow is, and what that does to those who see it. Only the picture stops for it, never the battle.</summary>
/// <param name="hold">Seconds for which both figures stand still.</param>
/// <param name="darkness">Of everything around them.</param>
/// <param name="lines">Seconds for which lines rush towards it.</param>
/// <param name="isPage">A white page with figures in ink, for one frame.</param>
public sealed record SkillBlow(float hold, float darkness, float lines, bool isPage)
{
    public const float Frame = 1 / 30f;

    public static readonly SkillBlow Light = new(2 * Frame, 0, 0, false);
    public static readonly SkillBlow Normal = new(3 * Frame, 0.3f, 5 * Frame, false);
    public static readonly SkillBlow Heavy = new(5 * Frame, 0.66f, 9 * Frame, true);

    /// <summary>Null for what hurts nobody.</summary>
    public static SkillBlow? Of(SkillMotionNormalAttackData attack)
    {
        if (attack.impactType != SkillMotionImpactType.Attack) return null;
        if (attack.isCritical) return Heavy;
        if (attack.isCoverOrDamageReduced || attack.skillValueType is not (Skill.ValueType.Power or Skill.ValueType.Technique)) return Light;
        return attack.skillValue < MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD ? Light : attack.skillValue < MasterData.Constant.HARD_SKILL_VALUE_THRESHOLD ? Normal : Heavy;
    }
}
