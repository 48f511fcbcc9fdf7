/*
 * Reports a move's target coordinates and whether it was nullified; any field may be null.
 */
namespace Halvo.Models.Data;

public partial class SkillActionEffectMoveToData
{
    public bool? nullified { get; set; }
    public int? x { get; set; }
    public int? y { get; set; }
}
