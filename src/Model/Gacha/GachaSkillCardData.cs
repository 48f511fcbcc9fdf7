/*
 * Describes a skill card that a gacha can yield and resolves its master data.
 */
namespace Halvo.Models.Data;

public class GachaSkillCardData
{
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public Skill.ValueType skillValueType { get; set; }
    public int? skillValue { get; set; }
    public string odds { get; set; }

    /// <summary>
    /// Parsed at each read; unreadable text gives 0.
    /// </summary>
    public float oddsFloat => GachaOdds.Read(odds);

    public SkillData? skillMasterData => SkillData.Get(skillId);

    /// <summary>
    /// Effects depend on the level too, so both numbers form the key.
    /// </summary>
    public SkillEffectMasterData? skillEffectMasterData => SkillEffectMasterData.Find(skillId, skillLevel);
}
