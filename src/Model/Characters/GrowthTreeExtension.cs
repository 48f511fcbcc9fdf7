/*
 * Gives the short Japanese label of a growth type, which growth tree nodes put before their value.
 * An unknown type yields an empty string instead of an exception.
 */
namespace Halvo.Models.Data;

public static class GrowthTreeExtension
{
    public static string GetLabel(this GrowthTree.GrowthType growthType) => growthType switch
    {
        GrowthTree.GrowthType.Hp => "ＨＰ",
        GrowthTree.GrowthType.Power => "力",
        GrowthTree.GrowthType.Technique => "技術",
        GrowthTree.GrowthType.Defence => "防御",
        GrowthTree.GrowthType.Equip => "装備",
        GrowthTree.GrowthType.Skill => "スキル",
        _ => "",
    };
}
