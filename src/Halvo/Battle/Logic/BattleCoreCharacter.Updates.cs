/*
 * Writes news into a fighter's fields, from full states down to single changes during an action.
 * The Update methods take over the lists they are given, while UpdateInPlace refills the existing
 * ones; both forms for a character's current state share Take for the plain values. Times arrive
 * in milliseconds and are all turned into seconds by SetMoveCoolTime.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.Messages;

namespace Halvo.BattleCore;

/// <summary>How news of the server change a fighter.</summary>
public sealed partial class BattleCoreCharacter
{
    /// <summary>
    /// The effect lists are taken over as they are, so the fighter and the record share them
    /// afterwards. Available skills and AI mode are left alone.
    /// </summary>
    public void Update(IBattlePlayer data)
    {
        (hp, barrier, maxHp, ap, position) = (data.currentHp, data.currentBarrier, data.maxHp, data.currentAp, data.position);
        (skillEffects, passiveEffects, lastMovedSecond) = (data.skillEffects, data.passiveEffects, data.lastMovedSecond);
        SetMoveCoolTime(data.moveCoolTimeMs, data.initialMoveCoolTimeMs, data.initialMoveStopTimeMs);
    }

    /// <summary>Takes over the record's own lists.</summary>
    public void Update(BattleCharacterCurrentStateData data)
    {
        (skillEffects, passiveEffects, availableSkills) = (data.skillEffects, data.passiveEffects, data.availableSkills);
        Take(data);
    }

    /// <summary>For pushed states: the lists stay the same objects and are filled anew, so that whoever watches one sees the change.</summary>
    public void UpdateInPlace(BattleCharacterCurrentStateData data)
    {
        Refill(skillEffects, data.skillEffects);
        Refill(passiveEffects, data.passiveEffects);
        // The list may not exist yet; it is made once and then refilled. A missing list in the
        // data empties it.
        Refill(availableSkills ??= [], data.availableSkills);
        Take(data);
    }

    /// <summary>
    /// An enemy's state changes neither the maximum health nor the available skills.
    /// </summary>
    public void Update(QuestEnemyCurrentStateData data)
    {
        (hp, ap, barrier, position) = (data.currentHp, data.currentAp, data.currentBarrier, data.position);
        (skillEffects, passiveEffects, lastMovedSecond) = (data.skillEffects, data.passiveEffects, data.lastMovedSecond);
        SetMoveCoolTime(data.moveCoolTimeMs, data.initialMoveCoolTimeMs, data.initialMoveStopTimeMs);
    }

    public void Update(BattleTalkMessage message)
    {
        // A message about somebody else changes nothing. The pin is copied as sent, without
        // raising onNavigationSet.
        if (message.battleCharacterId != id) return;
        (talkTargetBattleCharacterId, talkTargetSquareX, talkTargetSquareY) = (message.targetBattleCharacterId, message.targetSquareX, message.targetSquareY);
    }

    /// <summary>Keeps the effects that last, while the full state is still to come.</summary>
    public void Upate(SkillActionEffectData effect)
    {
        if (effect is { isNeutralized: true, neutralizedSkillEffects: { } neutralized })
        {
            // Runs backwards, so that a removal does not shift entries still to be visited. Only
            // effects over time are removed, and only if their type is among the neutralized ones.
            for (var i = skillEffects.Count - 1; i >= 0; i--)
                if (skillEffects[i].type.GetIsOverTime() && neutralized.Exists(one => one.type == skillEffects[i].type)) skillEffects.RemoveAt(i);
            return;
        }
        // Added only if it lasts, was not nullified and is not there yet, so each type is entered
        // once at most. The entry is made from the type alone.
        if (effect.skillEffectType is { } type && type.GetIsOverTime() && effect.nullified != true && !ContainsSkillEffect(type))
            skillEffects.Add(BattleCharacterSkillEffectData.Create(type));
    }

    /// <summary>
    /// The time is set together with the position, because the move gauge fills anew from it.
    /// </summary>
    public void ApplyMove(MoveActionData data) => (position, lastMovedSecond) = (data.moveTo, data.lastMovedSecond);

    public void SetPosition(int x, int y) => position = new IntVector2(x, y);

    public void SetAp(int value) => ap = value;

    /// <summary>
    /// For example, 2500 milliseconds become 2.5 seconds, the unit in which the gauge is reckoned.
    /// </summary>
    public void SetMoveCoolTime(int moveCoolTimeMs, int initialMoveCoolTimeMs, int initialMoveStopTimeMs) =>
        (moveCoolTime, initialMoveCoolTime, initialMoveStopTime) = (moveCoolTimeMs * 0.001f, initialMoveCoolTimeMs * 0.001f, initialMoveStopTimeMs * 0.001f);

    /// <summary>
    /// Effects and position stay; only status, health and the time of the knock-out change.
    /// </summary>
    public void ToKnockOut(DateTime now) => (status, hp, knockedOutAt) = (BattleCharacter.Status.KnockedOut, 0, now);

    public void ActivateWaiting(int x, int y, int ap) => (position, this.ap, status) = (new IntVector2(x, y), ap, BattleCharacter.Status.Active);

    public void ActivateWaiting() => status = BattleCharacter.Status.Active;

    /// <summary>
    /// Changes the status alone. Health stays at the 0 that ToKnockOut wrote until an update brings
    /// a new value.
    /// </summary>
    public void Resurrect() => status = BattleCharacter.Status.Active;

    public void SetAiMode(bool isAi) => this.isAi = isAi;

    public void SetActionPauseForTutorial(bool isActionPausedForTutorial) => this.isActionPausedForTutorial = isActionPausedForTutorial;

    public void SetHasRequestedBurstInCurrentOrder(bool value) => hasRequestedBurstInCurrentOrder = value;

    public void GoBuchikire() => isBuchikire = true;

    public void SetThemeColor(ThemeColor color) => themeColor = color;

    public void OverrideName(string name) => this.name = name;

    public void SetAttackWarning(SkillData skill, int turn) => (attackWarningSkill, attackWarnedTurn) = (skill, turn);

    /// <summary>
    /// Turn 0 goes with the missing skill, so both fields are always cleared together.
    /// </summary>
    public void ResetAttackWarning() => (attackWarningSkill, attackWarnedTurn) = (null, 0);

    /// <summary>The taught card goes last.</summary>
    public void SortAvailableSkillsForTutorial()
    {
        if (availableSkills is not { Count: > 1 } skills) return;
        // The last card is left out of the search: if the taught one is already there, the result
        // is -1 and nothing moves. Otherwise the two change places, so T, A, B becomes B, A, T.
        var taught = skills.FindIndex(0, skills.Count - 1, skill => skill.skillId == MasterData.Constant.TUTORIAL_SKILL_ID);
        if (taught >= 0) (skills[taught], skills[^1]) = (skills[^1], skills[taught]);
    }

    /// <summary>
    /// The state carries no maximum health here, so that value stays. Lists are left to the
    /// callers, which treat them differently.
    /// </summary>
    void Take(BattleCharacterCurrentStateData data)
    {
        (hp, ap, barrier, position, lastMovedSecond, isAi) = (data.currentHp, data.currentAp, data.currentBarrier, data.position, data.lastMovedSecond, data.isAIModeOn);
        SetMoveCoolTime(data.moveCoolTimeMs, data.initialMoveCoolTimeMs, data.initialMoveStopTimeMs);
    }

    static void Refill<T>(List<T> list, List<T>? from)
    {
        // If both are the same object, Clear would empty the source before it could be copied.
        if (ReferenceEquals(list, from)) return;
        list.Clear();
        if (from != null) list.AddRange(from);
    }
}
