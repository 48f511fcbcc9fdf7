/*
 * Carries plain data without logic: a character bonus and its text, amounts gained with a skill,
 * an empty response.
 */
namespace Halvo.Models.Data;

public class SkillCharacterBonusData
{
    public int characterMasterId { get; set; }
    public string displayText { get; set; }
}

public class AcquiredSkillCardData
{
    public int skillId { get; set; }
    public int skillAmount { get; set; }
    public int starPieceAmount { get; set; }
    public int coinAmount { get; set; }
}

public class SkillCardEnhanceResponse;
