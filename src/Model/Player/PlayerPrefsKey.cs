using System;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>The names of the saved settings.</summary>
public static class PlayerPrefsKey
{
    public const string SERVER_SUBDOMAIN = "hvo_server_subdomain";
    public const string TERMS_OF_SERVICE_NOT_ACCEPTED = "hvo_terms_of_service_not_accepted";
    public const string MATCHING_1st_CHARACTER_ID_FORMAT = "hvo_{0}_1st_character_id";
    public const string MATCHING_2nd_CHARACTER_ID_FORMAT = "hvo_{0}_2nd_character_id";
    public const string MATCHING_3rd_CHARACTER_ID_FORMAT = "hvo_{0}_3rd_character_id";
    public const string CHARACTER_FAVORITE_FORMAT = "hvo_character_id_{0}_is_favorite";
    public const string CAMPAIN_COLLECTION_ID_LASTEST_READ = "hvo_campain_collection_id_latest_read";
    public const string CAMPAIN_GACHA_ID_LASTEST_READ = "hvo_campain_gacha_id_latest_read";
    public const string CAMPAIN_GACHA_START_DATE_LASTEST_READ = "hvo_campain_gacha_start_date_latest_read";
    public const string CAMPAIN_SHOP_ID_LASTEST_READ = "hvo_campain_shop_id_latest_read";
    public const string CAMPAIN_SHOP_START_DATE_LASTEST_READ = "hvo_campain_shop_start_date_latest_read";
    public const string ACTIVITY_ID_LASTEST_READ = "hvo_activity_id_lastest_read";
    public const string LATEST_MEMBER_JOIN_AT = "hvo_latest_member_join_at";
    public const string NEWS_DATE_LASTEST_READ = "hvo_news_date_lastest_read";
    public const string SHOW_NOTIFICATION_DESCRIPTION = "hvo_show_notification_description";
    public const string SOUND_SETTING_MUTE = "hvo_sound_mute";
    public const string SOUND_SETTING_VOLUME_SE = "hvo_sound_volume_se";
    public const string SOUND_SETTING_VOLUME_BGM = "hvo_sound_volume_bgm";
    public const string SOUND_SETTING_VOLUME_VOICE = "hvo_sound_volume_voice";
    public const string DEBUG_ADVENTUER_SCRIPT_FROM_SPREADSHEET = "debug_hvo_adventure_script_from_spreadsheet";
    public const string USER_SYMBOL_COUNT = "hvo_user_symbol_count";
    public const string FIRST_TIME_DESCRIPTION_FORMAT = "hvo_first_time_{0}";
    public const string LAST_VIEW_ARENA_SEASON_START = "hvo_last_view_arena_season_start";
    public const string LAST_VIEW_ARENA_SEASON_END = "hvo_last_view_arena_season_end";
    public const string FIRST_VIEW_SEASON = "hvo_first_view_season";
    public const string MYTEAM_MANAGEMENT_RECRUIT_PLAYSTYLE = "hvo_myteam_management_recruit_playstyle";
    public const string MYTEAM_MANAGEMENT_RECRUIT_ACTIVITY_TIME = "hvo_myteam_management_recruit_activity_time";
    public const string MYTEAM_MANAGEMENT_RECRUIT_COMMENT = "hvo_myteam_management_recruit_comment";
    public const string MISSION_HAS_NEW_TAB = "hvo_mission_has_new_tab";
    public const string ADV_SKIP_DATE = "hvo_adb_skip_date";
    public const string HAS_LOGIN_GPGS = "hvo_has_login_gpgs";
    public const string REVIEW_DONE = "hvo_review_done";
    public const string REVIEW_ARENA_E3 = "hvo_review_arena_e3";
    public const string REVIEW_ARENA_WIN_COUNT = "hvo_review_arena_win_count";
    public const string REVIEW_LAST_SHOWN_DATE = "hvo_review_last_shown_date";
    public const string REVIEW_SHOWN_COUNT = "hvo_review_shown_count";
    public const string PREPARE_MOVIE_SUCCEEDED = "hvo_prepare_movie_succeeded";
    public const string RESOLUTION_SETTING = "hvo_resolution_setting";
    public const string FRAMERATE_SETTING = "hvo_framerate_setting";
    public const string BATTLE_LEGACY_MOVE_INPUT = "hvo_battle_legacy_move_input";
    public const string LOADING_TIP_INDEX = "hvo_loading_tip_index";
    public const string NO_CONTROL_PENALTY_BATTLE_ID = "hvo_no_control_penalty_battle_id";
    public const string LOST_QUEST_ID = "hvo_lost_quest_id";
    public const string LOST_QUEST_COUNT = "hvo_lost_quest_count";
    public const string HIDE_NAME_AND_GEARS = "hvo_hide_name_and_gears";
    public const string PHONE_NOTIFICATIONS = "phone_notifications";

    static readonly string[] settings =
    [
        SOUND_SETTING_MUTE, SOUND_SETTING_VOLUME_SE, SOUND_SETTING_VOLUME_BGM, SOUND_SETTING_VOLUME_VOICE, RESOLUTION_SETTING, FRAMERATE_SETTING,
        HIDE_NAME_AND_GEARS, BATTLE_LEGACY_MOVE_INPUT, SHOW_NOTIFICATION_DESCRIPTION, PHONE_NOTIFICATIONS, EngineHost.FullScreenKey,
    ];

    /// <summary>Belongs to this machine, whoever plays on it.</summary>
    public static bool IsSetting(string key) => settings.Contains(key);

    /// <summary>What somebody who has played before need not be told again, and what he has marked.</summary>
    public static bool IsLasting(string key) => IsOf(FIRST_TIME_DESCRIPTION_FORMAT, key) || IsOf(CHARACTER_FAVORITE_FORMAT, key);

    static bool IsOf(string format, string key) => key.StartsWith(format[..format.IndexOf('{')], StringComparison.Ordinal);
}
