using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

static class CardView
{
    public static SkillCardData Of(Master master, Player player, Card card)
    {
        var rules = master.SkillValues[card.SkillId];
        return new SkillCardData
        {
            id = card.Id,
            createdAt = card.CreatedAt,
            updatedAt = card.UpdatedAt,
            userId = player.Id,
            equippedCharacterId = card.CharacterId,
            skillId = card.SkillId,
            skillLevel = card.Level,
            skillValueType = rules.valueType,
            skillValue = Value(rules, card.Level, bonus: true),
            skillValueBase = Value(rules, card.Level),
            totalGotCount = card.Got,
        };
    }

    /// <summary>The strength of a card; null for one without.</summary>
    public static int? Value(SkillRules rules, int level, bool bonus = false)
    {
        var values = bonus && rules.bonusValues is { Count: > 0 } ? rules.bonusValues : rules.values;
        return values is { Count: > 0 } ? values[System.Math.Min(level, values.Count) - 1] : null;
    }
}
