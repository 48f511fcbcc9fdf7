/*
 * Categories 1 to 6 carry the same numbers as the growth types in GrowthTree, so keep the two in
 * step.
 */
namespace Halvo.Models.Data;

public static class Soul
{
    public enum Type { Common = 1, Ability = 2, LimitBreak = 3 }

    public enum Category { Hp = 1, Power = 2, Technique = 3, Defence = 4, Equip = 5, Skill = 6, Common = 7, LimitBreak = 8 }
}
