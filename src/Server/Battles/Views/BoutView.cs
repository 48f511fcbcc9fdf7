using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Battles in the records of the client.</summary>
static class BoutView
{
    public static BattleCharacterSkillEffectData Condition(Condition condition) => new()
    {
        type = condition.Type,
        coveringBattleCharacterId = condition.Type == BattleCharacter.SkillEffectType.Covering ? condition.Partner : null,
        coveredByBattleCharacterId = condition.Type == BattleCharacter.SkillEffectType.Covered ? condition.Partner : null,
        shortEffectDescription = condition.Amount > 0 ? $"{condition.Amount}%" : "",
        remainingCount = condition.Uses,
        remainingTurn = condition.Turns,
    };
}
