/*
 * Follows a target who is lifted, carried and thrown down. Messages from outside take him off the
 * ground, set his position on the way and flip him; the coroutine takes over with the hit and
 * brings him to his landing place. The flag isInTheAir pairs each report of leaving the ground
 * with one of arriving, whether the landing comes from the coroutine or from End. The base handler
 * runs for each message too, so the usual states still advance.
 */
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Lifted up and thrown.</summary>
public sealed class BattleSkillBlockTakeDamageForThrow(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockTakeDamage(id, skillUnit, avatarController, motions)
{
    bool isInTheAir;

    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        base.OnReceivedNotification(eventName, unitData);
        switch (eventName)
        {
            case BattleSkillUnitNotification.throwRaiseUpStart:
                isInTheAir = true;
                _unit.OnWillLeaveGround(id);
                PlayAnimationWithKey("damage_middle", reset: true);
                break;
            // This message must carry a position; without one the access throws.
            case BattleSkillUnitNotification.throwRaisingUp: placement.Position = unitData!.Value.position!.Value; break;
            case BattleSkillUnitNotification.reverse: avatarController.FlipDirection(); break;
        }
    }

    public override void End(bool forceEnd)
    {
        // A throw cut short in the air still reports the landing, before the base ends the block.
        ArriveGround();
        base.End(forceEnd);
    }

    protected override IEnumerator CoWaitUntilDamageComplete()
    {
        var attack = attackMotion;
        // One who covers a friend lands on that friend's cell and goes back to his own later, in
        // CoStart. Null means no such friend or no block for him, and then _finalPosition serves.
        Vector3? landing = attack.coveredCharacterId is { } coveredId && _unit.TryGetBlockById(coveredId, out var covered) ? covered.avatarController.Placement.Position : null;
        SpawnEffects(_roleType, SkillState.Impact, SkillState.FirstImpact);
        SpawnEffectsOfOutcome(attack);
        TellImpact(attack);
        if (attack.isKnockedOut)
        {
            // Set down at once without the throw animation, as CoStart goes straight on to the
            // fall.
            placement.LocalPosition = landing ?? _finalPosition;
            ArriveGround();
            _unit.OnDidTakeMultistageDamage(attack.toCharacterId, attack, _damageNumberCount);
            yield break;
        }

        var played = new PlayedMotion();
        played.Entry = PlayAnimationWithKey("damage_hard", onAnimationComplete: () => played.HasEnded = true);
        // The damage is reported only after this event and the landing, so that the numbers come
        // when he strikes the ground.
        yield return CoWaitUntilEventElapsed(played.Motion, "effect_down");
        yield return CoWaitUntilMoveTo(landing ?? _finalPosition, 0);
        ArriveGround();
        _unit.OnDidTakeMultistageDamage(attack.toCharacterId, attack, _damageNumberCount);
        if (attack.isCounterTriggered) _unit.OnDidCounterTriggered(attack.toCharacterId);
        while (!played.IsOver) yield return null;
        yield return CoWaitUntilSpineAnimationComplete("flip", loop: false, reset: true);
        // A reduced throw shows its DamageReduced effect only now that he is up again, while the
        // other kinds of hit show it at the impact.
        if (!attack.isCoverOrDamageReduced) yield break;
        SpawnEffects(_roleType, SkillState.DamageReduced);
        yield return CoWaitUntilSpineAnimationComplete("damage_reduce", loop: false, reset: true);
    }

    void ArriveGround()
    {
        if (isInTheAir) _unit.OnDidArriveGround(id);
        // Cleared so that the call from End reports nothing after a landing already told.
        isInTheAir = false;
    }
}
