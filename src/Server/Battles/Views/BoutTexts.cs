using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// What the ticker says about effects: one line for all that a deed has changed, "[ids:1,2]：攻撃UP・防御UP". The game puts names there, in
/// the colour of their side.
/// </summary>
static class BoutTexts
{
    public static IEnumerable<string> Begins(Master master, IReadOnlyCollection<(Combatant Who, BattleCharacter.SkillEffectType Type)> changes) => Tell(master, changes, "");

    public static IEnumerable<string> Ends(Master master, IReadOnlyCollection<(Combatant Who, BattleCharacter.SkillEffectType Type)> changes) => Tell(master, changes, "終了");

    /// <summary>Those of whom the same is said stand together.</summary>
    static IEnumerable<string> Tell(Master master, IReadOnlyCollection<(Combatant Who, BattleCharacter.SkillEffectType Type)> changes, string end)
    {
        if (changes.Count == 0) return [];
        var groups = changes.GroupBy(static change => change.Who.Id, change => master.EffectNames.GetValueOrDefault(change.Type))
            .GroupBy(static one => string.Join('・', one.Distinct()), static one => one.Key);
        return [string.Join('　', groups.Select(group => $"[ids:{string.Join(',', group)}]：{group.Key}{end}"))];
    }
}
