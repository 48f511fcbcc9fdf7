using System.Runtime.CompilerServices;

namespace Halvo.Models.Data;

public static partial class MasterData
{
    /// <summary>The server's named integers. A key is the property's name in lower case unless it is given.</summary>
    public static class Constant
    {
        /// <summary>The first row's value; 0 and an error in the log when no row has the key.</summary>
        public static int GetConstant(string constantKey)
        {
            if (ConstData.Find(constantKey) is { } row)
                return row.constantValue;
            Debug.LogError("Constant key is not registered: " + constantKey);
            return 0;
        }

        public static int BATTLE_ANIMATION_TIME_MATCHING => Named();
        public static int BATTLE_ANIMATION_TIME_USER_ENTERING => Named();
        public static int BATTLE_ANIMATION_TIME_BATTLE_START => Named();
        public static int BATTLE_ANIMATION_TIME_ORDER_START => Named();
        public static int BATTLE_ANIMATION_TIME_DAMAGE_OVER_TIME => Named();
        public static int BATTLE_ANIMATION_TIME_HEAL_OVER_TIME => Named();
        public static int BATTLE_ANIMATION_TIME_AP_RECOVER => Named();
        public static int BATTLE_ANIMATION_TIME_RETURN_AFTER_KO => Named();
        public static int TEAM_CREATE_BORDER_CHARACTER_LEVEL => Named();
        public static int MAX_SCOUT_REQUESTING_COUNT => Named();
        public static int MAX_USER_STONE_AMOUNT => Named();
        public static int MAX_USER_COIN_AMOUNT => Named();
        public static int MAX_USER_ITEM_AMOUNT => Named();
        public static int MAX_USER_BATTLE_ITEM_AMOUNT => Named();
        public static int MAX_COLLECTION_PARTS_USER_ITEM_AMOUNT => Named();
        public static int MAX_COLLECTION_PARTS_TRADE_AMOUNT => Named();
        public static int MAX_COLLECTION_PARTS_TRADE_COUNT => Named();
        public static int MAX_TICKET_GACHA_COUNT => Named();
        public static int FACTION_COMMAND_POST_LIMIT => Named();
        public static int BATTLE_CHARACTER_DYING_HP_PERCENTAGE => Named();
        public static int BATTLE_CHARACTER_DYING_HP_MAX => Named();
        public static int BATTLE_CHAIN_GAUGE_MAX => Named();
        public static int MAX_SPOT_ENHANCE_COUNT => Named();
        public static int MAX_MAIL_SEND_BODY_WIDTH => Named();
        public static int LIGHT_SKILL_VALUE_THRESHOLD => Named();
        public static int HARD_SKILL_VALUE_THRESHOLD => Named();
        public static int FACTION_MAX_POSSIBLE_TRANSFER_NUM => Named();
        public static int FACTION_TRANSFER_POINT_THRESHOLD => Named();
        public static int ARENA_CONSUME_TIREDNESS_POINT => Named();
        public static int NEED_RECOVER_TIREDNESS_POINT_SECOND => Named();
        public static int ARENA_CHARACTER_MAX_TIREDNESS_POINT => Named();
        public static int ARENA_CHARACTER_MIN_TIREDNESS_POINT => Named();
        public static int ARENA_CHARACTER_TIREDNESS_POINT_BORDERLINE => Named();
        public static int API_POLLING_INTERVAL_ARENA_INFO => Named();
        public static int API_POLLING_INTERVAL_GVG_INFO => Named();
        public static int API_POLLING_INTERVAL_QUICK_ANNOUNCEMENT => Named();
        public static int API_REQUEST_INTERVAL_SPOT_ENHANCE => Named();
        public static int API_REQUEST_INTERVAL_DEVOTE => Named();
        public static int DEFAULT_FRIEND_COUNT_LIMIT => Named();
        public static int STAR_PIECE_ITEM_ID => Named();
        public static int ORDEAL_BEGINNER_REWARD_STONE => Named();
        public static int SPOT_EXECUTIVE_VOTE_CLOSING_HOUR => Named();
        public static int HELP_CATEGORY_ID_DEVOTE => Named();
        public static int HELP_CATEGORY_ID_SEASON_ZERO => Named();
        public static int HELP_CATEGORY_ID_SEASON => Named();
        public static int HELP_CATEGORY_ID_ENHANCE_SPOT => Named();
        public static int TUTORIAL_SKILL_ID => Named();
        public static int TUTORIAL_GACHA_ID => Named();
        public static int TUTORIAL_MAIN_CHARACTER_ID => Named();
        public static int TUTORIAL_UNLOCK_UNION_ARENA_RANK => Named();
        public static int TUTORIAL_GROWTH_TREE_UNLOCK_NODE_ID => Named();
        public static int TUTORIAL_UNION_SCRIPT_MASTER_HEAD_ID => Named();
        public static int ARENA_MATCHING_JOINABLE_REMAIN_TIME => Named();
        public static int PRACTICE_ARENA_MATCHING_JOINABLE_TIME => Named();
        public static int ARENA_EXHIBITION_UNLOCK_ARENA_RANK_CODE => Named();
        public static int ARENA_EXHIBITION_UNLOCK_ARENA_RANK_NO => Named();
        public static int TUTORIAL_UNLOCK_TEAM_AND_CAFE_LEVEL => Named();
        public static User.ArenaRankCode ARENA_JOINABLE_DUMMY_USER_MAX_RANK_CODE => (User.ArenaRankCode)Named();
        public static int ARENA_JOINABLE_DUMMY_USER_MAX_RANK_NO => Named();
        public static int TUTORIAL_FOR_AUTO_GAME_STORY_ID => Named();
        public static int TUTORIAL_FOR_PIN_GAME_STORY_ID => Named();
        public static int SAMPLE_VOICE_NPC_BATTLE_REACTION_MASTER_ID => Named();
        public static int PHASE_WAR_JOINABLE_CHARACTER_LEVEL => Named();
        public static int ARENA_OPEN_HOUR => Named();
        public static int ARENA_CLOSE_HOUR => Named();

        public static int BATTLE_MAX_MOVE_COUNT_IN_ORDER => GetConstant("battle_move_limit");
        public static int RELEASE_FACTION_DEVOTE_ENHANCE_BATTLE_WIN_COUNT => GetConstant("release_function_devote_enhance_battle_win_number");
        public static int BATTLE_SELECTABLE_SKILL_NUMBER => GetConstant("selectable_skill_number");
        public static int BATTLE_MAX_AP => GetConstant("max_ap");
        public static int BATTLE_MAX_AP_IN_CHAIN_BURST => GetConstant("max_ap_in_chain_burst");
        public static int BATTLE_AP_RECOVERY_BASE_AMOUNT => GetConstant("ap_recovery_base_amount");
        public static int ARENA_CHARACTER_TIREDNESS_POINT_MIN_HP => GetConstant("arena_character_tiredness_min_hp");
        // The key does end in a blank.
        public static int HELP_CATEGORY_ID_ORDEAL_MISSION => GetConstant("help_category_id_ordeal_mission ");

        public const Battle.OrderSequence BATTLE_FIRST_ORDER_SEQUENCE = Battle.OrderSequence.First;
        public const Battle.OrderSequence BATTLE_LAST_ORDER_SEQUENCE = Battle.OrderSequence.Second;
        public const float BATTLE_ANIMATION_TIME_AP_RECOVER_PVE = 4.1f;
        public const int BATTLE_ANIMATION_TIME_KNOCK_OUT_UI = 2;
        public const float BATTLE_ANIMATION_TIME_FOOTER_SHOW_HIDE = 0.2f;
        public const int TUTORIAL_FIRST_EPISODE_MASTER_ID = 1;
        public const float AVERAGE_API_TIME_ALERT_THRESHOLD = 3;
        public const float MAX_API_TIME_ALERT_THRESHOLD = 5;
        public const float LAST_API_TIME_ALERT_HIDE_THRESHOLD = 2;

        private static readonly ConditionalWeakTable<string, string> Keys = [];

        private static int Named([CallerMemberName] string name = "") =>
            GetConstant(Keys.GetValue(name, static name => name.ToLowerInvariant()));
    }
}
