using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a character is worth without gear: its kind's values and its unlocked nodes.</summary>
sealed record FighterValues(int Hp, int Power, int Technique, int Defense, int EquipCost)
{
    public static FighterValues Of(Master master, Fighter fighter)
    {
        var kind = master.CharacterValues[fighter.MasterId];
        int Raised(GrowthTree.GrowthType by) => fighter.Nodes.Select(id => master.Nodes[id]).Where(node => node.growthType == by).Sum(node => node.value);
        return new FighterValues(kind.hp + Raised(GrowthTree.GrowthType.Hp), kind.power + Raised(GrowthTree.GrowthType.Power),
            kind.technique + Raised(GrowthTree.GrowthType.Technique), kind.defense + Raised(GrowthTree.GrowthType.Defence),
            kind.maxEquipCost + Raised(GrowthTree.GrowthType.Equip));
    }
}
