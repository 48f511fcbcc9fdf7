using Halvo.Models.Data;

namespace Halvo;

/// <summary>The way of a card from its level to the next one. Without a next row the card is at its highest level.</summary>
public readonly record struct SkillCardStep(SkillLevelMasterData? current, SkillLevelMasterData? next)
{
    /// <summary>Copies that the step takes; 0 at the highest level.</summary>
    public int requiredCards => current == null || next == null ? 0 : next.requiredTotalSkillCardCount - current.requiredTotalSkillCardCount;

    public static SkillCardStep Of(SkillCardData card)
    {
        var rows = card.skillLevelMasters;
        var current = rows?.Find(row => row.level == card.skillLevel);
        return new SkillCardStep(current, current == null ? null : rows!.Find(row => row.level == card.skillLevel + 1));
    }

    /// <summary>Copies gathered for the step, of all that were ever got.</summary>
    public int CountGathered(int totalGotCount) => totalGotCount - (current?.requiredTotalSkillCardCount ?? 0);
}
