/*
 * Formats three numbers of a character's state, its id, HP and AP, as one line.
 */
using Halvo.Models.Data;

namespace Halvo.Models.Messages;

public static class BattleCharacterCurrentStateMessageExtension
{
    /// <summary>For developers' dumps.</summary>
    public static string ToStringEx(this BattleCharacterCurrentStateData state) => $"id:{state.id} currentHP:{state.currentHp} currentAP:{state.currentAp}";
}
