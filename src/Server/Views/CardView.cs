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
            effectedSkillEffectForDisplay = Raised(master, card, rules),
        };
    }

    /// <summary>The strength of a card; null for one without.</summary>
    public static int? Value(SkillRules rules, int level, bool bonus = false)
    {
        var values = bonus && rules.bonusValues is { Count: > 0 } ? rules.bonusValues : rules.values;
        return values is { Count: > 0 } ? values[System.Math.Min(level, values.Count) - 1] : null;
    }

    /// <summary>The labelled value of a card that suits somebody, as it is in his hands.</summary>
    static SkillEffectForDisplayData? Raised(Master master, Card card, SkillRules rules)
    {
        var document = master.Document;
        if (Value(rules, card.Level, bonus: true) is not { } value || !document.skillCharacterBonusMasters.Exists(row => row.skillId == card.SkillId)) return null;
        var plain = document.skillEffectMasters.Find(row => row.skillId == card.SkillId && row.skillLevel == card.Level)?.skillEffectForDisplayList
            .Find(entry => document.skillEffectLabelMasters.Exists(label => label.id == entry.skillEffectLabelMasterId && label.skillValueType == rules.valueType));
        return plain == null ? null : new SkillEffectForDisplayData { skillEffectLabelMasterId = plain.skillEffectLabelMasterId, value = value };
    }
}
