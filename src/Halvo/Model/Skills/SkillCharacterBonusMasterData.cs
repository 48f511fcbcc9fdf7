/*
 * Marks a character as having a bonus with a skill, and gives the text to display.
 */
namespace Halvo.Models.Data;

public partial class SkillCharacterBonusMasterData : MasterRow<SkillCharacterBonusMasterData>
{
    public int skillId { get; set; }
    public int characterMasterId { get; set; }
    public string displayText { get; set; }
}
