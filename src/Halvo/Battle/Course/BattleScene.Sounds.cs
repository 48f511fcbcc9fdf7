/*
 * Chooses the sound names that GetSoundNames returns for a battle: the common set plus one set
 * that depends on the battle type, or none while _sceneParam is still null.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleScene
{
    /// <summary>
    /// Part of both lists, so a sound that quests and online battles share is named here once.
    /// </summary>
    static readonly string[] Common =
    [
        "se_battle_countdown", "se_battle_change_tern", "se_battle_skill_select", "se_battle_skill_exec", "se_battle_cb", "se_battle_cb_on", "se_battle_finish", "se_battle_start",
        "se_battle_vs", "se_ap_recovery", "se_move_gage", "se_move_button", "se_move_fix", "se_move", "se_chain_gage_full", "se_ko", "se_put_pin", "se_skillcard_power_up",
        "se_skillcard_power_down", "se_skillcard_add", "se_turn_remain_1", "se_turn_remain_2",
    ];

    /// <summary>
    /// Added for battle type Gvg, which arena battles carry too.
    /// </summary>
    static readonly string[] Online = ["se_ko_up", "se_charactor_back", "se_result_stamp_one", "se_result_stamp_mvp", "se_battle_start_coin"];

    static readonly string[] Quest = ["se_box_appear", "se_coin_soul", "se_coin_soul_up", "se_box_up", "se_boss_ko", "se_box_open"];

    /// <summary>Must not be late.</summary>
    IEnumerable<string> EnumerateManuallyLoadedSoundNames() => _sceneParam?.battleType switch
    {
        Battle.Type.Gvg => [.. Common, .. Online],
        Battle.Type.Pve => [.. Common, .. Quest],
        _ => [],
    };
}
