using System.Linq;

namespace Halvo.Models.Data;

/// <summary>The kind of character that a card suits best.</summary>
public class SkillCharacterBonusMasterData : MasterRow<SkillCharacterBonusMasterData>
{
    public int skillId { get; set; }
    public int characterMasterId { get; set; }
    public string displayText { get; set; }

    /// <summary>Of the card's plain value.</summary>
    public int percent { get; set; }

    public int Raise(int value) => value * percent / 100;

    /// <summary>By the skill, not by the row's own number.</summary>
    public static new SkillCharacterBonusMasterData? Get(int skillId) =>
        MasterData.skillcharacterbonusmasters.FirstOrDefault(row => row.skillId == skillId);
}
