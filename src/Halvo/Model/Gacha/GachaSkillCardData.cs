/*
 * Pairs a skill card's level and value with its gacha odds, held as text.
 */
namespace Halvo.Models.Data;

public partial class GachaSkillCardData
{
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public Skill.ValueType skillValueType { get; set; }
    public int? skillValue { get; set; }
    public string odds { get; set; }
}
