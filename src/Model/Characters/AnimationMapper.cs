/*
 * Translates the motion keys used by game code into motion names. Callers take a key constant and
 * look it up in commonMapper, which is built once and exposed read-only. Several keys share a
 * motion, so a name cannot be turned back into one key. Motions for additional attacks bypass the
 * table and are drawn at random from a short list.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The motions that the game asks for, by the names under which figures have them. "run" is missing: everybody has a run of their own.</summary>
public static class AnimationMapper
{
    public const string Key_hit_step_start = "hit_step_start";
    public const string Key_run_start = "run_start";
    public const string Key_run_stop = "run_stop";
    public const string Key_jump_start = "jump_start";
    /// <summary>
    /// Keys and motion names are separate sets even where they look alike: this key leads to
    /// "jump", while "jump_start" leads to the motion of the same name.
    /// </summary>
    public const string Key_jump_back = "jump_back";
    public const string Key_damage_light = "damage_light";
    public const string Key_damage_middle = "damage_middle";
    public const string Key_damage_hard = "damage_hard";
    /// <summary>
    /// Shares "damage_m" with the middle and self damage keys, so replacing that motion for one
    /// case means changing only that key's entry.
    /// </summary>
    public const string Key_damage = "damage";
    public const string Key_self_damage = "self_damage";
    public const string Key_additional_attack_damage = "additional_attack_damage";
    public const string Key_damage_back = "damage_back";
    /// <summary>
    /// Leads to "knockback_down", as the hard damage key does, though the two can be given
    /// different motions in the table.
    /// </summary>
    public const string Key_damage_down = "damage_down";
    public const string Key_damage_draw = "damage_draw";
    public const string Key_damage_hit = "damage_hit";
    public const string Key_damage_reduce = "damage_reduce";
    public const string Key_flip = "flip";
    public const string Key_jump_stop = "jump_stop";
    public const string Key_attack_impact = "attack_impact";
    public const string Key_attack_impact_to_self = "attack_impact_to_self";
    public const string Key_equip = "equip";
    public const string Key_reinforce = "reinforce";
    public const string Key_emoticon_gust = "emoticon_gust";
    public const string Key_emoticon_discouragement = "emoticon_discouragement";
    public const string Key_emoticon_happy = "emoticon_happy";
    public const string Key_emoticon_greeting = "emoticon_greeting";
    /// <summary>
    /// Has no entry in commonMapper, so indexing the table with it throws; take the run motion from
    /// the figure, as with avatarRunMotionName in its master row.
    /// </summary>
    public const string Key_run = "run";

    /// <summary>
    /// Add further names here only if figures have those motions, since any name in the list may be
    /// drawn.
    /// </summary>
    static readonly string[] additionalAttackMapper = ["add_attack_01", "add_attack_02"];

    /// <summary>
    /// Every key constant except Key_run needs an entry, because a plain index lookup throws for a
    /// missing key.
    /// </summary>
    public static IReadOnlyDictionary<string, string> commonMapper { get; } = new Dictionary<string, string>
    {
        [Key_hit_step_start] = "hit_step_start",
        [Key_run_start] = "dash_start",
        [Key_run_stop] = "dash_stop",
        [Key_jump_start] = "jump_start",
        [Key_jump_back] = "jump",
        [Key_damage_light] = "damage_s",
        [Key_damage_middle] = "damage_m",
        [Key_damage_hard] = "knockback_down",
        [Key_damage] = "damage_m",
        [Key_self_damage] = "damage_m",
        [Key_additional_attack_damage] = "damage_s",
        [Key_damage_back] = "damage_back_s",
        [Key_damage_down] = "knockback_down",
        [Key_damage_draw] = "damage_back_m",
        [Key_damage_hit] = "damage_back_s",
        [Key_damage_reduce] = "turnaside",
        [Key_flip] = "knockback_flip",
        [Key_jump_stop] = "jump_stop",
        [Key_attack_impact] = "punch_normal",
        [Key_attack_impact_to_self] = "throw_up",
        [Key_equip] = "charge_recovery",
        [Key_reinforce] = "spirit_short",
        [Key_emoticon_gust] = "emo01",
        [Key_emoticon_discouragement] = "emo02",
        [Key_emoticon_happy] = "emo03",
        [Key_emoticon_greeting] = "emo04",
    };

    /// <summary>
    /// Takes the bound from the array, so a longer list needs no change here. The index has to stay
    /// below the length: with two names, 0 or 1.
    /// </summary>
    public static string GetAddAttackAnimationNameRandom() => additionalAttackMapper[Rng.Range(0, additionalAttackMapper.Length)];
}
