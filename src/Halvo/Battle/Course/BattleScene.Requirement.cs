/*
 * Turns a quest's winning requirement into display text, with null for a type that has none.
 */
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleScene
{
    const string EveryEnemy = "すべての敵の\nノックアウト";
    /// <summary>
    /// Counted in string length: a boss name of 5 stays on one line with its ending, one of 6 gets
    /// a line break after it.
    /// </summary>
    const int LongName = 6;

    /// <summary>What wins a quest.</summary>
    public static string? ConvertWinningRequirementToString(Battle.WinningRequirementType type, BattleLogic logic) => type switch
    {
        Battle.WinningRequirementType.KnockOutThree => "3人をノックアウト",
        Battle.WinningRequirementType.KnockOutAll => EveryEnemy,
        Battle.WinningRequirementType.KnockOutLeader => FindBosses([.. logic.bosses]),
        _ => null,
    };

    static string FindBosses(BattleCoreCharacter[] bosses)
    {
        if (bosses.Length > 1) return "すべてのボスの\nノックアウト";
        if (bosses.Length == 1) return bosses[0].name + (bosses[0].name.Length >= LongName ? "の\nノックアウト" : "のノックアウト");
        // Without a boss the text for all enemies stands in, so the caller still gets a string.
        DebugUtil.LogError("勝利条件がボスのKOなのにボスがいない!");
        return EveryEnemy;
    }
}
