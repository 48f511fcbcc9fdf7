/*
 * Gives a skill's caption its colour by the type of its effect, with barrier, buff and cover
 * sharing one. A type without a case is logged as an error and gets the attack colour.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The colours in which skills are named, by what they do.</summary>
public static class BattleSkillCaptionColorSettings
{
    public static readonly Color attackColor = Color.Parse("#FF8A2A");
    public static readonly Color healColor = Color.Parse("#8BE36B");
    public static readonly Color buffColor = Color.Parse("#5CD0FF");
    public static readonly Color debuffColor = Color.Parse("#D58BFF");

    public static Color GetColorForEffectType(Skill.EffectType effectType)
    {
        switch (effectType)
        {
            case Skill.EffectType.Attack: return attackColor;
            case Skill.EffectType.HealHp: return healColor;
            case Skill.EffectType.Barrier or Skill.EffectType.Buff or Skill.EffectType.Cover: return buffColor;
            case Skill.EffectType.Debuff: return debuffColor;
            // This logs instead of throwing, so the caption still gets a colour. A newly added
            // effect type ends here until it has a case.
            default:
                Debug.LogError("unsupported effectType");
                return attackColor;
        }
    }
}
