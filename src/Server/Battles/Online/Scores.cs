using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What deeds are worth in the faction war.</summary>
static class Scores
{
    public static readonly Battle.ScoreCategory[] Categories =
        [Battle.ScoreCategory.Attack, Battle.ScoreCategory.HealHp, Battle.ScoreCategory.Combination, Battle.ScoreCategory.Support];

    public static int Of(Tally tally, Battle.ScoreCategory category) => category switch
    {
        Battle.ScoreCategory.Attack => tally.Damage / 10,
        Battle.ScoreCategory.HealHp => tally.Healed / 10,
        Battle.ScoreCategory.Combination => 10 * tally.ComboSteps + 15 * tally.AdditionalAttacks,
        _ => 15 * tally.Conditions + tally.Barrier / 10,
    };

    public static int Of(IEnumerable<Combatant> fighters, Battle.ScoreCategory category) => fighters.Sum(fighter => Of(fighter.Tally, category));

    public static BattleRoomScoreData Of(IEnumerable<Combatant> fighters)
    {
        var categories = Categories.Select(category => new BattleCategoryScoreData { scoreCategory = category, score = Of(fighters, category) }).ToList();
        return new BattleRoomScoreData { totalScore = categories.Sum(category => category.score), categoryScores = categories };
    }
}
