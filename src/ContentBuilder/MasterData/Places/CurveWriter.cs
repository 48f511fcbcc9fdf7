using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// Growth by level in one line each: "experience 1 0 30 80 ..." for gear, "added 1 0 2 5 ..." for its values,
/// "cards 1 1 2 4 7 coin=500" for the copies that a card of a rarity needs at each level.
/// </summary>
public static class CurveWriter
{
    public static void Experience(Draft draft, SourceLine source)
    {
        foreach (var (value, level) in source.Words.Skip(2).Select((word, i) => (source.ToInt(word), i + 1)))
            draft.Add(draft.Document.battleItemLevelGrowthValues, new BattleItemLevelGrowthValueData
            {
                id = draft.Document.battleItemLevelGrowthValues.Count + 1,
                growthTypeId = source.Int(1, "the curve"),
                level = level,
                value = value,
            }, source);
    }

    public static void Added(Draft draft, SourceLine source)
    {
        foreach (var (value, level) in source.Words.Skip(2).Select((word, i) => (source.ToInt(word), i + 1)))
            draft.Add(draft.Document.battleItemParamGrowthValues, new BattleItemParamGrowthValueData
            {
                id = draft.Document.battleItemParamGrowthValues.Count + 1,
                growthTypeId = source.Int(1, "the curve"),
                level = level,
                value = value,
            }, source);
    }

    public static void Cards(Draft draft, SourceLine source)
    {
        var rarity = source.Int(1, "the rarity");
        var coin = source.IntOption("coin") ?? throw source.Fault("\"coin=\" is missing");
        source.CheckOptions();
        var totals = source.Words.Skip(2).Select(source.ToInt).ToList();
        if (totals.Count != SkillWriter.Levels)
            throw source.Fault($"cards have {SkillWriter.Levels} levels");
        for (var classType = 1; classType <= 3; classType++)
            for (var level = 1; level <= SkillWriter.Levels; level++)
                draft.Add(draft.Document.skillLevelMasters, new SkillLevelMasterData
                {
                    id = rarity * 100 + classType * 10 + level,
                    rarity = rarity,
                    classType = classType,
                    level = level,
                    requiredTotalSkillCardCount = totals[level - 1],
                    requiredCoinToNextLevel = level < SkillWriter.Levels ? coin * level * level : 0,
                    requiredSoulToNextLevelInfo = level < SkillWriter.Levels
                        ? [new RequiredSoulData { soulId = draft.Id("common", source), requiredAmount = 5 * rarity * level }]
                        : [],
                }, source);
    }
}
