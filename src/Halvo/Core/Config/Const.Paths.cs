namespace Halvo;

/// <summary>Sheets of digits, by the screen that shows them, and contents of popups.</summary>
public static partial class Const
{
    public const string basePathOfBattleHeaderWindow = "BattleHeaderWindow/";
    public const string basePathOfBattleScene = "BattleScene/";
    public const string basePathOfBattleStageMessageWindow = "BattleStageMessageWindow/";
    public const string basePathOfBattleControlPlayerWindow = "BattleControlPlayerWindow/";
    public const string basePathOfBpRankingWindow = "BpRankingWindow/";
    public const string basePathOfRoomSelectList = "RoomSelectList/";
    public const string basePathOfSpotSelect = "SpotSelect/";
    public const string basePathOfMatchingRemain = "MatchingRemain/";
    public const string basePathOfPassword = "Password/";
    public const string basePathOfPhaseNumber = "PhaseNumber/";
    public const string basePathOfPassiveEffect = "PassiveEffect/";

    public const string numberPathOfRgPg2_14_outline = basePathOfBattleScene + "num_RgPG2_14_outline";
    public const string numberPathOfRodin48_outline = basePathOfBpRankingWindow + "num_rodin48_outline";
    public const string numberPathOfTrun = basePathOfBattleHeaderWindow + "num_turn";
    public const string numberPathOfTrunSmall = basePathOfBattleHeaderWindow + "num_turn_s";
    public const string numberPathOfTurnDirector = basePathOfBattleHeaderWindow + "num_turndirector";
    public const string numberPathOfChainCountHigh = basePathOfBattleStageMessageWindow + "num_chain_count_high";
    public const string numberPathOfChainCountNormal = basePathOfBattleStageMessageWindow + "num_chain_count_normal";
    public const string numberPathOfDamageChainHigh = basePathOfBattleStageMessageWindow + "num_damage_chain_high";
    public const string numberPathOfDamageChainNormal = basePathOfBattleStageMessageWindow + "num_damage_chain_normal";
    public const string numberPathOfDamageUpRateHigh = basePathOfBattleStageMessageWindow + "num_damage_up_rate_high";
    public const string numberPathOfDamageUpRateNormal = basePathOfBattleStageMessageWindow + "num_damage_up_rate_normal";
    public const string numberPathOfRoomSelectLv = basePathOfRoomSelectList + "num_lv";
    public const string numberPathOfSpotSelectBp = basePathOfSpotSelect + "num_bp";
    public const string numberPathOfHp = basePathOfBattleControlPlayerWindow + "num_hp";
    public const string numberPathOfAp = basePathOfBattleControlPlayerWindow + "num_ap";
    public const string numberPathOfCombo = basePathOfBattleStageMessageWindow + "num_combo";
    public const string numberPathOfMatchingRemain = basePathOfMatchingRemain + "num_time";
    public const string numberPathOfPassword = basePathOfPassword + "num_pass";
    public const string numberPathOfApRecovery = basePathOfBattleControlPlayerWindow + "num_ap_recovery_normal";
    public const string numberPathofApRecoveryRevenge = basePathOfBattleControlPlayerWindow + "num_ap_recovery_revenge";
    public const string numberPathOfPhaseNumber = basePathOfPhaseNumber + "num_phase";
    public const string numberPathOfPassiveEffect = basePathOfPassiveEffect + "num_speff";
    public const string numberPathOfSansrfSize60YellowGradation = "sansrf_size60_yellow_gradation";
    public const string numberPathOfBadgeNoMove = "badge_no_move_num";

    const string PopupCustomContentsPath = "Prefabs/PopupCustomContents/";

    public const string stoneShortageCommonPopupContentPath = PopupCustomContentsPath + "StoneShortageCommonPopup";
    public const string sortCommonPopupContentPath = PopupCustomContentsPath + "SortCommonPopup";
}
