namespace Halvo.Models.Data;

public partial class BattleCharacterSkillData : IdentifiableLong
{
    public long id { get; set; }
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public Skill.AvailableType availableType { get; set; }
    public int waitTurnNumber { get; set; }  // turns until a character skill can be used again
    public Skill.ValueType skillValueType { get; set; }
    public int? skillValue { get; set; }
    public int? effectedSkillValue { get; set; }
    public int? sealRemainingTurn { get; set; }
}
