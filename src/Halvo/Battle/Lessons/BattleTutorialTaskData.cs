/*
 * Models one step of a lesson as a kind plus a done flag. A kind is a single bit and the Lock
 * values are unions of such bits, so one call of Locks tells whether an open step blocks a
 * control. Subclasses decide when they are done and report it through DoneIf or SetDone.
 */
using System;

namespace Halvo;

/// <summary>One thing that a lesson waits for. While it does, some controls of the battle are locked.</summary>
public abstract class BattleTutorialTaskData(BattleTutorialTaskData.TaskType taskType)
{
    [Flags]
    public enum TaskType
    {
        ClickButton = 1 << 0,
        SelectCard = 1 << 1,
        InvokeSkill = 1 << 2,
        PutNavi = 1 << 3,
        FillBrustGauge = 1 << 4,
        InvokeAdditionalAttack = 1 << 5,
        WillMove = 1 << 6,
        ProceedTurn = 1 << 7,
        CharacterAct = 1 << 8,
        ViewDirection = 1 << 9,
        FillMoveGauge = 1 << 10,
        KnockOutCharacter = 1 << 11,
        SelectTarget = 1 << 12,
        AttackWarning = 1 << 13,
        DidMove = 1 << 14,
        BattleStart = 1 << 15,

        /// <summary>
        /// Masks for Locks, not kinds of a task. An open SelectCard task (2) meets LockBackKey (2 +
        /// 64 + 4096 = 4162), while an open ClickButton task (1) shares no bit with it.
        /// </summary>
        LockCamera = ClickButton | SelectCard | WillMove | SelectTarget | DidMove,
        LockTimer = ClickButton | SelectCard | WillMove | ViewDirection | SelectTarget,
        LockBackKey = SelectCard | WillMove | SelectTarget,
        LockSkillCardCancellation = SelectCard | SelectTarget,
        LockSpeak = ViewDirection | KnockOutCharacter,
        LockScheduler = ClickButton | ViewDirection,
        LockTurnEndClick = FillBrustGauge | InvokeAdditionalAttack,
        LockTurnProceed = SelectCard | ViewDirection,
    }

    public TaskType taskType { get; } = taskType;

    public bool isDone { get; set; }

    public void SetDone() => isDone = true;

    /// <summary>Nobody did it: it is passed over.</summary>
    public void SetDoneForcely() => isDone = true;

    public void Redo() => isDone = false;

    /// <summary>Whether it is open and of one of these kinds.</summary>
    public bool Locks(TaskType mask) => !isDone && (taskType & mask) != 0;

    public override string ToString() => $"タスク{taskType}の状態は{(isDone ? "Done" : "WaitForDoing")}";

    /// <summary>
    /// A false condition leaves the flag alone, so a later mismatch does not reopen a finished
    /// task.
    /// </summary>
    protected void DoneIf(bool condition)
    {
        if (condition) isDone = true;
    }
}
