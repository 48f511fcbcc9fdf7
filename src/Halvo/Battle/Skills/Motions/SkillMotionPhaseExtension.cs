/*
 * Tests whether all bits of a phase lie within a group's mask; zero passes both.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class SkillMotionPhaseExtension
{
    public static bool IsEffectSpawnable(this SkillMotionPhase phase) => (phase & SkillMotionPhase.EffectSpawnable) == phase;

    public static bool IsImpactable(this SkillMotionPhase phase) => (phase & SkillMotionPhase.Impactable) == phase;
}
