using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The motions that the game asks for, by the names under which figures have them. "run" is missing: everybody has a run of their own.</summary>
public static class AnimationMapper
{
    public const string Key_run = "run";

    static readonly string[] additionalAttackMapper = ["add_attack_01", "add_attack_02"];

    public static IReadOnlyDictionary<string, string> commonMapper { get; } = new Dictionary<string, string>
    {
        ["hit_step_start"] = "hit_step_start",
        ["run_start"] = "dash_start",
        ["run_stop"] = "dash_stop",
        ["jump_start"] = "jump_start",
        ["jump_back"] = "jump",
        ["damage_light"] = "damage_s",
        ["damage_middle"] = "damage_m",
        ["damage_hard"] = "knockback_down",
        ["damage"] = "damage_m",
        ["self_damage"] = "damage_m",
        ["additional_attack_damage"] = "damage_s",
        ["damage_back"] = "damage_back_s",
        ["damage_down"] = "knockback_down",
        ["damage_draw"] = "damage_back_m",
        ["damage_hit"] = "damage_back_s",
        ["damage_reduce"] = "turnaside",
        ["flip"] = "knockback_flip",
        ["jump_stop"] = "jump_stop",
        ["attack_impact"] = "punch_normal",
        ["attack_impact_to_self"] = "throw_up",
        ["equip"] = "charge_recovery",
        ["reinforce"] = "spirit_short",
        ["emoticon_gust"] = "emo01",
        ["emoticon_discouragement"] = "emo02",
        ["emoticon_happy"] = "emo03",
        ["emoticon_greeting"] = "emo04",
    };

    public static string GetAddAttackAnimationNameRandom() => additionalAttackMapper[Rng.Range(0, additionalAttackMapper.Length)];
}
