/*
 * Numbering starts at 1, so an unset value of 0 matches no growth type.
 */
namespace Halvo.Models.Data;

public static class GrowthTree
{
    public enum GrowthType { Hp = 1, Power = 2, Technique = 3, Defence = 4, Equip = 5, Skill = 6 }
}
