/*
 * One node of a character's growth tree, with its cost in souls and its link to a parent node. Its
 * label and icon path are both derived from the growth type.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class GrowthTreeMasterData : MasterRow<GrowthTreeMasterData>
{
    public int characterMasterId { get; set; }
    public GrowthTree.GrowthType growthType { get; set; }
    public int? skillId { get; set; }
    public int value { get; set; }
    public int? parentId { get; set; }
    public List<RequiredSoulData> requiredSouls { get; set; }
    public int requiredLimitBreakLevel { get; set; }

    /// <summary>
    /// Power with a value of 20 reads 力+20.
    /// </summary>
    public string GetLabel() => $"{growthType.GetLabel()}+{value}";

    /// <summary>
    /// The enum member's name becomes part of the path, Hp giving node_icn_hp, so renaming a member
    /// changes which icon is requested.
    /// </summary>
    internal string IconPath => $"CharaGrowthTree/NodeIcon/node_icn_{growthType.ToString().ToLowerInvariant()}";
}
