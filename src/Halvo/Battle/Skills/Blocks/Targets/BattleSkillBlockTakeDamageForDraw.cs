/*
 * Shows a target dragged along by a chain. Effects and damage are reported at once; then the drag
 * animation runs to its "effect_back" event and is held there while the avatar moves to his final
 * position, after which it plays out.
 */
using System.Collections;
using System.Collections.Generic;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Pulled along by a chain.</summary>
public sealed class BattleSkillBlockTakeDamageForDraw(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockTakeDamage(id, skillUnit, avatarController, motions)
{
    /// <summary>
    /// The starting value of durationOfDraw. That property is static, so a value set for one chain
    /// holds for all these blocks until it is set again.
    /// </summary>
    public const float UsualDurationOfDraw = 0.5f;

    /// <summary>What the chain needs for its way; it is the same back.</summary>
    public static float durationOfDraw { get; set; } = UsualDurationOfDraw;

    protected override IEnumerator CoWaitUntilDamageComplete()
    {
        var attack = attackMotion;
        if (attack.isCoverOrDamageReduced) SpawnEffects(_roleType, SkillState.DamageReduced);
        else SpawnEffects(_roleType, SkillState.Impact, SkillState.FirstImpact);
        SpawnEffectsOfOutcome(attack);
        TellImpact(attack);
        _unit.OnDidTakeMultistageDamage(attack.toCharacterId, attack, _damageNumberCount);
        if (attack.isCounterTriggered) _unit.OnDidCounterTriggered(attack.toCharacterId);

        var played = new PlayedMotion { Entry = PlayAnimationWithKey("damage_draw", reset: true) };
        yield return CoWaitUntilEventElapsed(played.Motion, "effect_back");
        // Freezes the pose for the length of the move. The time scale must go back to 1
        // afterwards, or the entry would not complete and the last loop would wait until another
        // animation replaced it.
        if (played.Entry is { } held) held.TimeScale = 0;
        yield return CoWaitUntilMoveTo(_finalPosition, durationOfDraw);
        if (played.Entry is { } freed) freed.TimeScale = 1;
        while (!played.IsOver) yield return null;
        PlayIdleAnimation();
    }
}
