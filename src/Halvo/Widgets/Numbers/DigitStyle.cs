/*
 * Names the picture set of a HalvoDigitController; a member other than Custom needs an arm in
 * DigitSheets.PathOf, or loading its pictures throws.
 */
namespace Halvo;

/// <summary>The built-in sets of digit pictures.</summary>
public enum DigitStyle
{
    /// <summary>
    /// Has no path of its own: the controller draws from its custom pictures instead.
    /// </summary>
    Custom = -1,
    HpOfAvatarTop = 0,
    HpOfAvatarSelf = 1,
    Ap = 2,
    TurnTopRight = 3,
    TurnTransition = 4,
    ChainCountHigh = 5,
    ChainCountNormal = 6,
    DamageChainHigh = 8,
    DamageChainNormal = 9,
    DamageUpRateHigh = 11,
    DamageUpRateNormal = 12,
    BpRanking = 13,
    RoomSelectLv = 14,
    SpotSelectBp = 15,
    TurnTopRightSmall = 16,
    BattleCombo = 17,
    MatchingRemainTime = 18,
    Password = 19,
    ApRecovery = 20,
    ApRecoveryRevenge = 21,
    PhaseNumber = 22,
    PassiveEffect = 23,
    Sansrf_Size60_Yellow_Gradation = 24,
    Badge_no_move = 25,
}
