/*
 * Pairs an effect label id with the value to display.
 */
namespace Halvo.Models.Data;

public partial class SkillEffectForDisplayData
{
    public int skillEffectLabelMasterId { get; set; }
    public int value { get; set; }
}
