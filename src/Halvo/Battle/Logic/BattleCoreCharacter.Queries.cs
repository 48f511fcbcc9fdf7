/*
 * Answers questions about a fighter's state: effects, cards in hand, the move gauge, low health
 * and the navigation pin. Most answers are worked out anew from the fields that the updates write,
 * so they change with the next update. The pin is the one thing changed here; it names a character
 * or a cell, and each setter clears the other kind.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>What controls and displays ask about a fighter.</summary>
public sealed partial class BattleCoreCharacter
{
    public bool IsOwnedByUser() => userId != null;

    public bool IsActive() => status == BattleCharacter.Status.Active;

    /// <summary>
    /// A boss has no user, and isLeader must be true; null does not count.
    /// </summary>
    public bool IsBoss() => !IsOwnedByUser() && isLeader == true;

    public bool ContainsSkillEffect(BattleCharacter.SkillEffectType type)
    {
        // Asked in every frame: no closure.
        foreach (var effect in skillEffects)
            if (effect.type == type) return true;
        return false;
    }

    public bool ContainsPassiveEffect(PassiveEffect.Type type)
    {
        foreach (var effect in passiveEffects)
            if (effect.type == type) return true;
        return false;
    }

    /// <summary>
    /// The effect is null exactly when the answer is false.
    /// </summary>
    public bool TryGetPassiveEffect(out PassiveEffectData? effect, PassiveEffect.Type type) => (effect = passiveEffects.Find(one => one.type == type)) != null;

    public bool IsDamageOverTime() => ContainsSkillEffect(BattleCharacter.SkillEffectType.DamageOverTime);

    /// <summary>
    /// Healing over time can come from a skill or from a passive effect, so both lists are asked.
    /// </summary>
    public bool IsHealOverTime() => ContainsSkillEffect(BattleCharacter.SkillEffectType.HealOverTime) || ContainsPassiveEffect(PassiveEffect.Type.HealOverTime);

    public bool IsBurn() => ContainsSkillEffect(BattleCharacter.SkillEffectType.Burn);

    public bool IsDrugUse() => ContainsPassiveEffect(PassiveEffect.Type.DrugUse);

    public bool HasAbnormalEffect() => IsDamageOverTime() || IsHealOverTime() || IsBurn();

    /// <summary>
    /// Sealed cards and those held back by a trigger are still in the hand. The filter runs anew at
    /// each enumeration, so a kept result follows later changes of the list's content.
    /// </summary>
    public IEnumerable<BattleCharacterSkillData> skillsInHand =>
        (availableSkills ?? []).Where(skill => skill.availableType is Skill.AvailableType.Available or Skill.AvailableType.Sealing or Skill.AvailableType.UnavailableByTrigger);

    public BattleCharacterSkillData? FindInHand(int skillId) => skillsInHand.FirstOrDefault(skill => skill.skillId == skillId);

    public BattleCharacterSkillData? FindCharacterSkill() => skillsInHand.FirstOrDefault(skill => skill.skill is { isCharacterSkill: true });

    /// <summary>
    /// Searches all available skills, including those that FindInHand leaves out.
    /// </summary>
    public BattleCharacterSkillData? FindBattleCharacterSkillData(int skillId) => availableSkills?.Find(skill => skill.skillId == skillId);

    /// <summary>Legs fill up with the seconds of the order; a delay at its start counts against them.</summary>
    public bool IsMoveGaugeFull(float secondsSinceOrderStart) => GetElapsed(secondsSinceOrderStart) >= moveCoolTime;

    public float GetMoveGaugeRatio(float secondsSinceOrderStart)
    {
        var ratio = GetElapsed(secondsSinceOrderStart) / moveCoolTime;
        // Before the first move the elapsed time can be negative, and the gauge then shows 0.
        // There is no upper limit: the ratio goes above 1 once the cool time is over.
        return lastMovedSecond == null ? Math.Max(0, ratio) : ratio;
    }

    public void GetMoveRestriction(out float turnStartDelay, out int turnStartDelayRemainingTurns, out int unmovableRemainingTurns)
    {
        (turnStartDelay, turnStartDelayRemainingTurns, unmovableRemainingTurns) = (0, 0, 0);
        // A stop with a delay in seconds is told as a start delay; a stop without one, or a ban on
        // moving, as turns without movement. Both can be set at once by different effects, and
        // within each kind the last effect in the list wins.
        foreach (var effect in skillEffects)
            if (effect.type == BattleCharacter.SkillEffectType.MoveStopped && initialMoveStopTime > 0)
                (turnStartDelay, turnStartDelayRemainingTurns) = (initialMoveStopTime, effect.remainingTurn ?? 0);
            else if (effect.type is BattleCharacter.SkillEffectType.MoveStopped or BattleCharacter.SkillEffectType.MoveForbidden)
                unmovableRemainingTurns = effect.remainingTurn ?? 0;
    }

    public bool IsDying() => IsDying(hp, maxHp);

    /// <summary>
    /// The smaller of a share of the maximum and a fixed cap decides. If the share were 30 percent
    /// and the cap 500, a maximum of 1000 would give 300, but 2000 would give 500 instead of 600.
    /// </summary>
    public static bool IsDying(int currentHp, int maxHp) => currentHp <= Math.Min(
        maxHp * MasterData.Constant.BATTLE_CHARACTER_DYING_HP_PERCENTAGE / 100, MasterData.Constant.BATTLE_CHARACTER_DYING_HP_MAX);

    /// <summary>A pin on somebody.</summary>
    public void SetNavigation(BattleCoreCharacter target)
    {
        (talkTargetBattleCharacterId, talkTargetSquareX, talkTargetSquareY) = (target.id, null, null);
        // Only the two setters raise this; ResetNavigation and CopyNavigationFrom change the pin
        // silently.
        onNavigationSet?.Invoke();
    }

    /// <summary>A pin on a cell.</summary>
    public void SetNavigation(int x, int y)
    {
        (talkTargetBattleCharacterId, talkTargetSquareX, talkTargetSquareY) = (null, x, y);
        onNavigationSet?.Invoke();
    }

    public void ResetNavigation() => (talkTargetBattleCharacterId, talkTargetSquareX, talkTargetSquareY) = (null, null, null);

    public void CopyNavigationFrom(BattleCoreCharacter from) =>
        (talkTargetBattleCharacterId, talkTargetSquareX, talkTargetSquareY) = (from.talkTargetBattleCharacterId, from.talkTargetSquareX, from.talkTargetSquareY);

    /// <summary>The cell that the pin points to now; <see cref="BattleUtil.UnsetCell"/> twice without one.</summary>
    public void GetNaviTargetPosition(out int x, out int y, BattleLogic logic)
    {
        (x, y) = (BattleUtil.UnsetCell, BattleUtil.UnsetCell);
        // A pin on somebody follows him, as his position is read at each call. If he cannot be
        // found, both values stay unset.
        if (talkTargetBattleCharacterId is { } target)
        {
            if (logic.FindCharacter(target) is { } character) (x, y) = (character.position.x, character.position.y);
        }
        else if (talkTargetSquareX is { } column && talkTargetSquareY is { } row) (x, y) = (column, row);
    }

    /// <summary>
    /// After a move the time counts from that move. Before it, the initial cool time is a head
    /// start and the stop time a handicap: with 2 and 3 seconds, second 0 gives -1 and second 5
    /// gives 4, which fills a gauge of 4 seconds.
    /// </summary>
    float GetElapsed(float t) => lastMovedSecond is { } last ? t - last : initialMoveCoolTime - initialMoveStopTime + t;
}
