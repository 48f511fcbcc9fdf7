/*
 * Turns a built-in digit style into the folder path from which HalvoDigitController.ApplyStyle
 * loads its pictures. ApplyStyle asks only when the custom pictures don't apply, then takes the
 * first ten sprites found there, in the order they are loaded, as the digits 0 to 9. A path whose
 * pictures come in another order would therefore show wrong digits, and one with fewer than ten
 * leaves the last digits without a picture.
 */
using System;

namespace Halvo;

/// <summary>
/// The switch binds tighter than the plus, so the prefix goes before the result of each arm: Ap
/// gives "Numbers/BattleControlPlayerWindow/num_ap". Custom and numbers without a member have no
/// arm and throw.
/// </summary>
static class DigitSheets
{
    /// <summary>Where the ten pictures of a style lie.</summary>
    public static string PathOf(DigitStyle style) => "Numbers/" + style switch
    {
        DigitStyle.HpOfAvatarTop => "BattleScene/num_RgPG2_14_outline",
        DigitStyle.HpOfAvatarSelf => "BattleControlPlayerWindow/num_hp",
        DigitStyle.Ap => "BattleControlPlayerWindow/num_ap",
        DigitStyle.TurnTopRight => "BattleHeaderWindow/num_turn",
        DigitStyle.TurnTransition => "BattleHeaderWindow/num_turndirector",
        DigitStyle.ChainCountHigh => "BattleStageMessageWindow/num_chain_count_high",
        DigitStyle.ChainCountNormal => "BattleStageMessageWindow/num_chain_count_normal",
        DigitStyle.DamageChainHigh => "BattleStageMessageWindow/num_damage_chain_high",
        DigitStyle.DamageChainNormal => "BattleStageMessageWindow/num_damage_chain_normal",
        DigitStyle.DamageUpRateHigh => "BattleStageMessageWindow/num_damage_up_rate_high",
        DigitStyle.DamageUpRateNormal => "BattleStageMessageWindow/num_damage_up_rate_normal",
        DigitStyle.BpRanking => "BpRankingWindow/num_rodin48_outline",
        DigitStyle.RoomSelectLv => "RoomSelectList/num_lv",
        DigitStyle.SpotSelectBp => "SpotSelect/num_bp",
        DigitStyle.TurnTopRightSmall => "BattleHeaderWindow/num_turn_s",
        DigitStyle.BattleCombo => "BattleStageMessageWindow/num_combo",
        DigitStyle.MatchingRemainTime => "MatchingRemain/num_time",
        DigitStyle.Password => "Password/num_pass",
        DigitStyle.ApRecovery => "BattleControlPlayerWindow/num_ap_recovery_normal",
        DigitStyle.ApRecoveryRevenge => "BattleControlPlayerWindow/num_ap_recovery_revenge",
        DigitStyle.PhaseNumber => "PhaseNumber/num_phase",
        DigitStyle.PassiveEffect => "PassiveEffect/num_speff",
        DigitStyle.Sansrf_Size60_Yellow_Gradation => "sansrf_size60_yellow_gradation",
        DigitStyle.Badge_no_move => "badge_no_move_num",
        _ => throw new NotSupportedException("渡されている様式はサポートしません"),
    };
}
