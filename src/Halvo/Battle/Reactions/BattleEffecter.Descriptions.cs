/*
 * Builds the descriptions of effects that BattleEffecter plays without looking up a situation:
 * looping signs at the feet, smoke, and auras. They are static, so all fighters share the same
 * objects and nothing about a single fighter belongs in them. AtFeet and Aura fill in the common
 * values, and the other parts of the class pass the results to Begin or Play.
 */
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>What every fighter has, whatever the master data says.</summary>
public sealed partial class BattleEffecter
{
    static readonly BattleSkillEffectData dyingBreathEffect = AtFeet("EF_battle_feeling_dying", loops: true);
    static readonly BattleSkillEffectData sealedLegsEffect = AtFeet("EF_status_ae_shackles", loops: true);
    static readonly BattleSkillEffectData guardDomeEffect = AtFeet("EF_status_ae_dome", loops: true);
    static readonly BattleSkillEffectData landingSmokeEffect = AtFeet("EF_battle_move_smoke_landing", -0.1f);
    static readonly BattleSkillEffectData[] moveSmokeEffects = [AtFeet("EF_battle_move_smoke_run"), AtFeet("EF_battle_move_smoke_burst")];

    static readonly BattleSkillEffectData auraPassiveEffectForInvoke = Aura("Invoke", "#FFFFFF");
    static readonly BattleSkillEffectData auraPassiveEffectForBreak = Aura("Break", "#FFFFFF");
    static readonly BattleSkillEffectData auraBarrierEffectForInvoke = Aura("Invoke", "#00FF00");
    static readonly BattleSkillEffectData auraBarrierEffectForBreak = Aura("BreakWithReleaseText", "#00FF00");
    static readonly BattleSkillEffectData auraBarrierEffectForGot = Aura("Reflection", "#00FF00");

    /// <summary>
    /// With loops the effect gets LoopType.LifeTime and suits a group that is ended by hand;
    /// without it, LoopType.Auto. The height becomes the second value of diffPos, so -0.1 gives [0,
    /// -0.1].
    /// </summary>
    static BattleSkillEffectData AtFeet(string name, float height = 0, bool loops = false) => new(new BattleSkillEffectDataInternal
    {
        name = name, isTracking = true, spawnPos = (int)PositionType.Bottom, diffPos = [0, height],
        loopType = (int)(loops ? LoopType.LifeTime : LoopType.Auto),
    });

    /// <summary>
    /// Every aura uses the same effect name; only the animation and the colour tell them apart.
    /// </summary>
    static BattleSkillEffectData Aura(string show, string color) => new(new BattleSkillEffectDataInternal
    {
        name = "EF_battle_passive_aura", animName = show, color = color, isTracking = true, scale = 0.008f, fixedDirection = true,
    });
}
