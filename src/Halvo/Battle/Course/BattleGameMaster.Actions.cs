/*
 * Feeds moves and skills into the scheduler and gives the windows, the camera and the tutorial
 * their share. PreMove builds a move for the player's own character and sends it through the same
 * scheduler as the moves that OnMove receives. OnSkill also announces combos to the control player
 * window, which later hears from OnComboSkillPlay by action number. Messages about skills go one
 * by one to the action button window.
 */
using System;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Moves, skills and what is said about them.</summary>
public sealed partial class BattleGameMaster
{
    /// <summary>Below every number of the server.</summary>
    long _preMoveActionNumber = int.MinValue;

    /// <returns>Null if the scheduler has one of this number already.</returns>
    public BattleActionScheduler.Schedule? OnMove(BattleCoreActionMove action) => scheduler.AddMove(action, null);

    /// <summary>Shows the own move before the server has agreed to it, or takes it back.</summary>
    public void PreMove(int x, int y, bool isCancelling)
    {
        var me = logic.myCharacter!;
        // Leads from the present cell to the wanted one, under the next number of the counter.
        var data = MoveActionData.CreatePreMove(me.id, _preMoveActionNumber, me.position.x, me.position.y, x, y, isCancelling);
        // Raised after use, so the number just given is still negative. On reaching 0 the counter
        // goes back to its start, which keeps pre-moves below 0.
        if (++_preMoveActionNumber >= 0)
        {
            DebugUtil.ReportBug("_preMoveActionNumberが0までインクリメントされた。ぶっちゃけありえない!!!");
            _preMoveActionNumber = int.MinValue;
        }
        scheduler.AddMove(new BattleCoreActionMove(data.actionNumbers, me, data, logic.currentTurnNumber, logic.currentOrderSequence, logic), null);
    }

    /// <inheritdoc cref="OnMove"/>
    public BattleActionScheduler.Schedule? OnSkill(BattleCoreActionSkill action)
    {
        var data = action.data;
        // Only combos of the own side are announced, and only if the player controller knows the
        // performer.
        if (data.comboCount is { } combo && playerController.Find(data.battleCharacterId) is { } performer && logic.IsAlly(performer.character))
        {
            var (count, bonus) = (data.skillData?.attackCount ?? 0, 0);
            // The highest rate counts, not the sum: 10, none and 25 give 25.
            foreach (var effect in data.effects) bonus = Math.Max(bonus, effect.comboDamageUpRate ?? 0);
            // A total equal to this skill's own attacks means that nothing came before it. For a
            // skill with 3 attacks, a total of 3 starts a new combo and 7 continues one.
            controlPlayerWindow.OnComboSkillReceive(logic.comboEndTime, data.actionNumber, count, bonus, isNewCombo: combo == count);
        }
        // DidInvokeSkill is left to the scheduler as a callback, while the two tutorial calls
        // below run right away, even if no schedule was made.
        var schedule = scheduler.AddSkill(action, () => BattleTutorialManager.DidInvokeSkill(data));
        BattleTutorialManager.DidRequestInvokeSkill();
        BattleTutorialManager.WillInvokeSkill(data);
        return schedule;
    }

    /// <summary>Everybody who has a part in it.</summary>
    public void PutSkillInSight(SkillActionData skillAction)
    {
        const float Space = 0.9f;
        // The box starts inside out, so the first cell found sets all four edges. If nobody is
        // found, minX stays above maxX and the camera is left alone.
        var (minX, maxX, minY, maxY) = (int.MaxValue, int.MinValue, int.MaxValue, int.MinValue);
        foreach (var id in skillAction.EnumerateInvolvedCharacterId())
        {
            if (logic.FindCharacter(id) is not { position: var cell }) continue;
            (minX, maxX, minY, maxY) = (Math.Min(minX, cell.x), Math.Max(maxX, cell.x), Math.Min(minY, cell.y), Math.Max(maxY, cell.y));
        }
        if (minX > maxX) return;
        // Cells have a size, hence the 1: from x 2 to 4 there are three cells, and half of that is
        // 1.5 times scaleX.
        var (halfWidth, halfDepth) = ((maxX - minX + 1) * BattleUtil.scaleX / 2, (maxY - minY + 1) * BattleUtil.scaleY / 2);
        // The radius is half the diagonal of a box whose third half side is Space. Half sides of
        // 1.2 and 0.8 give the root of 1.44 + 0.81 + 0.64, which is 1.7.
        stageScene.cameraController.PutCharacterInSight((minX + maxX) / 2f, (minY + maxY) / 2f, MathF.Sqrt(halfWidth * halfWidth + Space * Space + halfDepth * halfDepth));
    }

    public void OnComboSkillPlay(long actionNumber) => controlPlayerWindow.OnComboSkillPlay(actionNumber);

    public void OnSpeakEvent(BattleSpeakManager.Type type, BattleCoreCharacter? performer, BattleCoreCharacter? target, SkillData? skill, EmoticonType? emoticonType)
    {
        // Events that come before setup is complete or after the window is disposed are dropped. A
        // missing emoticon becomes none.
        if (setupCompleted && _scenes is { controlPlayerWindow.IsDisposed: false }) controlPlayerWindow.OnSpeakEvent(type, performer, target, skill, emoticonType ?? EmoticonType.none);
    }

    public void UpdateSkillEffectStatus(IEnumerable<string>? releasedSkillEffectMessages)
    {
        // Null means no messages, yet the icons are still brought up to date.
        AddSkillMessage(releasedSkillEffectMessages);
        playerController.UpdateSkillEffectIcons();
    }

    public void AddSkillMessage(IEnumerable<string>? messages)
    {
        foreach (var message in messages ?? []) AddSkillMessage(message);
    }

    public void AddSkillMessage(string? message) => actionButtonWindow.AddSkillMessage(message);
}
