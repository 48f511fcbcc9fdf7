/*
 * Holds the limits, resource paths, display texts, popup tags and colours that the rest of the
 * game reads by name, and turns the build's version into a comparable form. Most values are
 * compile-time constants, many built from others, so a change to a prefix or to Party carries
 * through to those that use it. The colours and positions are made once, when the class is
 * initialised. There is no state that changes after that. Two enums number the sort orders for
 * gear and skill cards, and their zero has a meaning for the classes that remember the player's
 * choice.
 */
using System;
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is fixed for the whole game.</summary>
public static class Const
{
    public const float MaxmumFrameDeltaTime = 0.1f;
    public const float ApiSlowLatencyThreshold = 3;
    public const float BattleNoActiveBrightness = 0.4f;
    public const int AssetCacheSizeLimit = 0;

    /// <summary>Length of one frame of the drawn motion.</summary>
    public const float spf = 1 / 30f;
    /// <summary>
    /// About 0.0167, half of spf. The f is needed: 1 / 60 in whole numbers would be 0.
    /// </summary>
    public const float spf60 = 1 / 60f;

    /// <summary>
    /// The reference width and height belong together; ipadScreenHeight is the height that goes
    /// with the same width on a 4:3 screen: 1136 × 3 / 4 = 852. Change the width and that height
    /// has to be worked out again.
    /// </summary>
    public const int referenceScreenWidth = 1136;
    public const int referenceScreenHeight = 640;
    public const int ipadScreenHeight = 852;

    /// <summary>A party: three characters of different jobs with eight cards each.</summary>
    public const int NumOfCharacterInMatching = Party.Characters;
    /// <summary>
    /// Taken from Party, like its neighbours, so that party size, jobs and deck size are changed in
    /// one place only.
    /// </summary>
    public const int TypeOfJobInMatching = Party.Jobs;
    public const int NumOfCardInDeck = Party.Cards;
    public const int RoomUserLimitInMatching = 3;
    /// <summary>
    /// Two full rooms, 2 × 3 = 6; it follows RoomUserLimitInMatching.
    /// </summary>
    public const int RoomUserLimitInArenaMatching = 2 * RoomUserLimitInMatching;
    public const int RoomPasscodeMaxLength = 5;

    public const int battleChatMessageLimit = 14;
    public const float battleChatBalloonSurvivalTime = 4;
    public const int ChatMessageCharacterLimit = 50;
    public const int CommandChatTitleCharacterLimit = 30;
    public const int CommandChatMessageCharacterLimit = 300;
    public const int StoryCharacterEpisodeSelectListItemCharactersDataMaxCount = 12;

    /// <summary>Channels for effects and voices.</summary>
    public const int SeVoiceChannelCount = 12;

    // Sheets of digits, by the screen that shows them, and contents of popups.

    public const string basePathOfBattleHeaderWindow = "BattleHeaderWindow/";
    /// <summary>
    /// The base paths end in a slash because the sheet names below are joined to them without a
    /// separator.
    /// </summary>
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
    /// <summary>
    /// Comes out as "BattleScene/num_RgPG2_14_outline". Spellings in these paths are part of the
    /// resource's name, so correcting one here alone would break the lookup.
    /// </summary>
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
    /// <summary>
    /// This sheet and the next have no base path: the name stands alone, without a folder.
    /// </summary>
    public const string numberPathOfSansrfSize60YellowGradation = "sansrf_size60_yellow_gradation";
    public const string numberPathOfBadgeNoMove = "badge_no_move_num";

    /// <summary>
    /// Private, since it is only a prefix: the paths below come out as, for example,
    /// "Prefabs/PopupCustomContents/SortCommonPopup".
    /// </summary>
    const string PopupCustomContentsPath = "Prefabs/PopupCustomContents/";
    public const string stoneShortageCommonPopupContentPath = PopupCustomContentsPath + "StoneShortageCommonPopup";
    public const string sortCommonPopupContentPath = PopupCustomContentsPath + "SortCommonPopup";

    // Outside services. Their pages and codes are issued to whoever publishes the game; these lead nowhere.

    public const string ProductTitle = "Oskel Citadel";
    public const string AndroidNotificationTitle = ProductTitle;
    public const string storeName = "Google Play";
    public const string googlePlayStoreURL = "https://example.com/store/android";
    public const string iTunesStoreURL = "https://example.com/store/ios";
    public const string MirrativViewingUrl = "https://example.com/live/app";
    /// <summary>
    /// Ends in an open query parameter, so a title has to be joined to it, escaped for use in a
    /// URL.
    /// </summary>
    public const string MirrativBroadcastingUrl = "https://example.com/live/broadcast?title=";
    public static readonly string SupportMailAdrress = "";
    public const string AnalyticsKeyStartGvG = "start_gvg";
    public const string AnalyticsKeyEndGvG = "end_gvg";
    public const string AnalyticsKeyStartPvE = "start_pve";
    public const string AnalyticsKeyEndPvE = "end_pve";
    public const string AnalyticsKeyEndTutorial = "end_tutorial";
    public const string AdjustEndOfTutorialEventToken = "tutend";
    public const string AdjustStartGvGEventToken = "gvgbeg";
    public const string AdjustInAppPurchase = "bought";

    // Texts.

    public const string ThreeDigitComma = "#,0";
    /// <summary>
    /// The same pattern wrapped for string.Format; ThreeDigitComma is the one for ToString.
    /// </summary>
    public const string ThreeDigitCommaFormat = "{0:#,0}";
    public const string profileChangeToSkillButtonText = "技";
    public const string profileChangeToAbilityButtonText = "能力";
    /// <summary>
    /// Shares the constant of UserinfoResponseExtension, so that a comparison with either gives the
    /// same answer.
    /// </summary>
    public const string EmptyTeamName = UserinfoResponseExtension.NoTeam;
    public const string profileBuffTitleText = "拳力・蹴力UP";
    public const string profileBuffEffectText = "次回攻撃時の拳力・蹴力がUP！";
    public const string profileOneLimitText = "1回のみ";
    public const string profileCoveringTitleText = "味方をかばう";
    public const string profileCoveringEffectText = "味方の代わりに攻撃を受ける";
    public const string profileNextTurnLimitText = "次ターンに有効";
    public const string profileCoverdTitleText = "かばわれる";
    public const string profileCoverdEffectText = "味方が代わりに攻撃を受けてくれる";
    public const string profileDebuffTitleText = "防力DOWN";
    public const string profileDebuffEffectText = "防力がDOWNする";
    public const string profileCurrentTurnLimitText = "今のターンまで";
    /// <summary>
    /// Needs one argument, the number of turns: 3 gives "あと3ターン".
    /// </summary>
    public const string profileMultipleTurnLimitText = "あと{0}ターン";
    public const string profileEffectNoLimitText = "効果継続中";
    public const string StoryScenarioNumberFormat = "シナリオ{0}";
    public const string StoryEpisodeNumberFormat = "エピソード{0}";
    /// <summary>
    /// Takes the episode first and the scenario second: 2 and 5 give "2-5".
    /// </summary>
    public const string StoryEpisodeAndScenarioNumberFormat = "{0}-{1}";
    public const string StoryLockedScenarioTitle = "？？？";
    public const string StoryClearedScenarioNumberFormat = "{0}/{1}";
    public const string StoryScenarioLockedLabel = "このシナリオは未開放です";

    /// <summary>
    /// Begins each of the error tags below, so the group can be told from other tags by its start.
    /// The tags for actions add "ActionType." after it; those for update and maintenance do not.
    /// </summary>
    public const string PopupTagErrorPrefix = "Error.";
    public const string PopupTagErrorActionTypeReturnToTop = PopupTagErrorPrefix + "ActionType.ReturnToTop";
    /// <summary>
    /// The text ends in "ReturnToMyPageTop", unlike the constant's name. Code that compares tags
    /// sees the text, so use the constant and don't retype it.
    /// </summary>
    public const string PopupTagErrorActionTypeReturnToMyPage = PopupTagErrorPrefix + "ActionType.ReturnToMyPageTop";
    /// <summary>
    /// Here too the text differs from the name: closing is tagged "Error.ActionType.Popup".
    /// </summary>
    public const string PopupTagErrorActionTypeClose = PopupTagErrorPrefix + "ActionType.Popup";
    public const string PopupTagErrorActionTypeUserRetry = PopupTagErrorPrefix + "ActionType.UserRetry";
    public const string PopupTagErrorUpdate = PopupTagErrorPrefix + "Update";
    public const string PopupTagErrorMaintenance = PopupTagErrorPrefix + "Maintenance";

    public const string TutorialMovieFileName = "tutorial_introduction.mp4";
    public const string TutorialBattleMovieFileName = "tutorial_battle.mp4";

    /// <summary>
    /// The parts run from 0 to 1; the fourth is the opacity, so this light blue lets some of what
    /// lies behind show through.
    /// </summary>
    public static readonly Color CoverEffectColor = new(0.4f, 0.82f, 1, 0.7f);
    public static readonly Color normalDamageNumberColor = new(1, 1, 1);
    public static readonly Color healNumberColor = new(0.75f, 1, 0.13f);
    /// <summary>
    /// White with no opacity, not black: a blend from here to solid white changes only the opacity
    /// and doesn't pass through grey.
    /// </summary>
    public static readonly Color clearWhiteColor = new(1, 1, 1, 0);
    /// <summary>
    /// Equal to clearWhiteColor but set on its own, so a change to one doesn't reach the other.
    /// </summary>
    public static readonly Color WhiteClear = new(1, 1, 1, 0);
    public static readonly Color UninteractableColorTint = new(0.6f, 0.6f, 0.6f);
    public static readonly Color HalvoWhite = Color.Parse("#FEF6DF");
    public static readonly Color HalvoBlack = Color.Parse("#221325");
    /// <summary>
    /// Follows the red of HouseColours instead of having a code of its own; reading it here has
    /// that class set up its colours first.
    /// </summary>
    public static readonly Color HalvoAlert = HouseColours.Red;
    public static readonly Color HalvoOrange = Color.Parse("#E8440C");
    public static readonly Color HalvoCian = Color.Parse("#16B7AB");
    public static readonly Color HalvoPurple = Color.Parse("#9E21B5");
    public static readonly Color HalvoKeywordOrange = Color.Parse("#F5B100");

    /// <summary>Empty as long as there is no community: then the map has no way to it.</summary>
    public static readonly string NebbMainUrl = "";

    /// <summary>
    /// UpdateAt must stay 0: BattleItemSortTypeExtension resets its cache to it and takes 0 to mean
    /// that no choice is remembered.
    /// </summary>
    public enum BattleItemSortType { UpdateAt = 0, Rarity = 1, AvatarType = 2, Category = 3, Level = 4, Cost = 5, Power = 6, Technique = 7, Defence = 8 }

    /// <summary>
    /// Default must stay 0, for the same reason, in CardSortTypeExtension. The numbers don't agree
    /// with those of BattleItemSortType (Rarity is 3 here and 1 there), so never cast one to the
    /// other by way of int.
    /// </summary>
    public enum CardSortType { Default = 0, ConsumeAp = 1, Level = 2, Rarity = 3, UpdateAt = 4, EquippedCharacter = 5, Enhanceable = 6 }

    /// <summary>
    /// The three cameras that draw into textures stand 5000 apart along the negative x axis. The
    /// distance keeps what is set up before one of them far from the others and from the origin, so
    /// a new camera needs a place of its own.
    /// </summary>
    public static Vector3 skillCardRenderTextureCameraPosition { get; } = new(-5000, 0, 0);

    public static Vector3 canvasRenderTextureCameraPosition { get; } = new(-10000, 0, 0);

    public static Vector3 itemThumbnailRenderTextureCameraPosition { get; } = new(-15000, 0, 0);

    /// <summary>
    /// On the positive side of the x axis, away from the three cameras' places, so that hidden list
    /// items don't land in front of one.
    /// </summary>
    public static Vector3 resizableScrollListItemHidePosition { get; } = new(10000, 0, 0);

    /// <summary>The game's day begins at this time of day.</summary>
    public static DateTime changeDayDateTime { get; } = new(2018, 1, 1, 5, 0, 0);

    /// <summary>
    /// Gives Files.Packaged as it is; neither of the movie file names is joined to it.
    /// </summary>
    public static string TutorialMovieFilePath => Files.Packaged;

    /// <summary>"1.2.1" as "1.002001": the form in which versions are compared.</summary>
    public static string GetVersionString() => GetVersionString(new BuildPreference().bundleVersion);

    /// <summary>
    /// Needs at least three parts separated by dots, each a whole number from 0 to 65535. Fewer
    /// parts, an empty one or one with letters, as in "1.2.1b", end in an exception. A fourth part
    /// is parsed too but left out of the result.
    /// </summary>
    internal static string GetVersionString(string bundleVersion)
    {
        // Parsing drops leading zeros, so "1.02.1" and "1.2.1" give the same result.
        var parts = Array.ConvertAll(bundleVersion.Split('.'), part => ushort.Parse(part, CultureInfo.InvariantCulture));
        // Padding to three digits makes the order come out right: 1.10.0 becomes "1.010000", which
        // is above "1.009000" for 1.9.0, whereas 1.10 read as a number is below 1.9. This holds
        // while the second and third parts stay below 1000. The invariant culture keeps the digits
        // the same on every device.
        return string.Create(CultureInfo.InvariantCulture, $"{parts[0]}.{parts[1]:000}{parts[2]:000}");
    }
}
