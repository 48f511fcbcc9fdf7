/*
 * Numbers the occasions on which a player receives a symbol.
 */
namespace Halvo.Models.Data;

public static class UserSymbol
{
    public enum ReceiveContextType
    {
        /// <summary>
        /// The values are written out, so names can be reordered without changing the numbers
        /// behind them.
        /// </summary>
        InitialGrant = 1, CharacterReceive = 2, CharacterLimitBreak = 3, BattleMvp = 4, BattleCategoryMvp = 5, BattleWin = 6,
        BecomeExecutive = 7, DevoteRuby = 8, SpotEnhanceRuby = 9, BattleRank = 10, MeritPointRanking = 11,
        CumulativeMeritPointRanking = 12, CumulativeBecomeExecutive = 13, BattleTopRank = 14
    }
}
