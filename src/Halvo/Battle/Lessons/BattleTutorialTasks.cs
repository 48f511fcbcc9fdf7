/*
 * Defines the steps that a lesson can wait for, each with its own kind bit and its own test for
 * being done. Callers report what happened in the battle through methods such as Selected or
 * MovedTo, and a report that does not match leaves the task open. Two of the tasks keep progress
 * between calls: the additional attack has to be announced before it counts, and a conversation
 * works through a queue of lines with MoveNext, GetCurrent and Viewed.
 */
using System;
using System.Collections.Generic;
using Halvo.BattleCore;

namespace Halvo;

// What a lesson can wait for. Each task knows when it is done; an absent skill means any.

public sealed class BattleTutorialTaskClickButton(BattleTutorialTaskClickButton.ButtonType buttonType) : BattleTutorialTaskData(TaskType.ClickButton)
{
    public enum ButtonType { Move = 0, Brust = 1, TurnEnd = 2, Auto = 3 }

    public ButtonType buttonType { get; } = buttonType;

    public void Clicked(ButtonType clicked) => DoneIf(clicked == buttonType);
}

public sealed class BattleTutorialTaskSelectCard(int? skillId) : BattleTutorialTaskData(TaskType.SelectCard)
{
    public int? skillId { get; } = skillId;

    public void Selected(int selected) => DoneIf(skillId == null || skillId == selected);
}

public sealed class BattleTutorialTaskSelectTarget(int? skillId, BattleCoreCharacter target) : BattleTutorialTaskData(TaskType.SelectTarget)
{
    public int? skillId { get; } = skillId;

    public BattleCoreCharacter target { get; } = target;

    /// <summary>
    /// Compares the skill alone. The target is not looked at here; the window uses it to find whom
    /// to point at.
    /// </summary>
    public void Selected(int selected) => DoneIf(skillId == null || skillId == selected);
}

/// <summary>Whoever is struck with it.</summary>
public sealed class BattleTutorialTaskInvokeSkill(int? skillId, BattleCoreCharacter target) : BattleTutorialTaskData(TaskType.InvokeSkill)
{
    public int? skillId { get; } = skillId;

    public BattleCoreCharacter target { get; } = target;

    public void Invoked(int invoked) => DoneIf(skillId == null || skillId == invoked);
}

public sealed class BattleTutorialTaskKnockOutCharacter(BattleCoreCharacter target) : BattleTutorialTaskData(TaskType.KnockOutCharacter)
{
    public BattleCoreCharacter target { get; } = target;

    public void KnockedOut(long characterId) => DoneIf(target.id == characterId);
}

/// <summary>A friend walks or strikes by himself.</summary>
public sealed class BattleTutorialTaskCharacterAct(int targetNpcId) : BattleTutorialTaskData(TaskType.CharacterAct)
{
    /// <summary>
    /// An npcId of null equals no target, so the act of a character without one leaves the task
    /// open.
    /// </summary>
    public void Acted(int? npcId) => DoneIf(npcId == targetNpcId);
}

public sealed class BattleTutorialTaskPutNavi() : BattleTutorialTaskData(TaskType.PutNavi)
{
    public void Put() => SetDone();
}

public sealed class BattleTutorialTaskFillMoveGauge() : BattleTutorialTaskData(TaskType.FillMoveGauge)
{
    public void Filled(float ratio) => DoneIf(ratio >= 1);
}

public sealed class BattleTutorialTaskFillBrustGauge(int preventUntilWave) : BattleTutorialTaskData(TaskType.FillBrustGauge)
{
    /// <summary>
    /// Both limits are inclusive: with preventUntilWave 2, a full gauge gives false in wave 1 and
    /// true in wave 2.
    /// </summary>
    public bool CheckIsFillable(float ratio, int waveNumber) => ratio >= 1 && waveNumber >= preventUntilWave;

    public void Filled(float ratio, int waveNumber) => DoneIf(CheckIsFillable(ratio, waveNumber));
}

/// <summary>A friend joins in: announced with the result, done when it has been shown.</summary>
public sealed class BattleTutorialTaskInvokeAdditionalAttack() : BattleTutorialTaskData(TaskType.InvokeAdditionalAttack)
{
    public bool isInvoking { get; private set; }

    public void Invoking() => isInvoking = true;

    public void Invoked()
    {
        // Counts only after Invoking. The mark is then cleared, so a showing without a new
        // announcement changes nothing.
        DoneIf(isInvoking);
        isInvoking = false;
    }
}

public sealed class BattleTutorialTaskWillMove(int targetX, int targetY) : BattleTutorialTaskData(TaskType.WillMove)
{
    public int targetX { get; } = targetX;

    public int targetY { get; } = targetY;

    public bool CheckIfMovedTo(int x, int y) => (x, y) == (targetX, targetY);

    public void MovedTo(int x, int y) => DoneIf(CheckIfMovedTo(x, y));
}

public sealed class BattleTutorialTaskDidMove(int targetX, int targetY) : BattleTutorialTaskData(TaskType.DidMove)
{
    public bool CheckIfMovedTo(int x, int y) => (x, y) == (targetX, targetY);

    public void MovedTo(int x, int y) => DoneIf(CheckIfMovedTo(x, y));
}

public sealed class BattleTutorialTaskBattleStart() : BattleTutorialTaskData(TaskType.BattleStart)
{
    public void Start() => SetDone();
}

/// <summary>Done in exactly this turn or wave; then it may give controls back, or let the friends wait.</summary>
public sealed class BattleTutorialTaskProceedTurn(
    BattleTutorialTaskProceedTurn.CountType countType, int number, bool enableUiWhenDone = false, bool enableTurnEndWhenDone = false, bool enableAiPauseWhenDone = false)
    : BattleTutorialTaskData(TaskType.ProceedTurn)
{
    public enum CountType { Wave = 0, Turn = 1 }

    public bool enableUiWhenDone { get; } = enableUiWhenDone;

    public bool enableTurnEndWhenDone { get; } = enableTurnEndWhenDone;

    public bool enableAiPauseWhenDone { get; } = enableAiPauseWhenDone;

    /// <summary>
    /// A task that waits for wave 1 does not match, because the count type is compared along with
    /// the number.
    /// </summary>
    public bool IsStart() => IsTurn(1);

    public bool IsTurn(int turnNumber) => (countType, number) == (CountType.Turn, turnNumber);

    public bool IsWave(int waveNumber) => (countType, number) == (CountType.Wave, waveNumber);

    /// <summary>Something else was waited for when it began.</summary>
    public bool HasBegun(int waveNumber, int turnNumber) => number <= (countType == CountType.Wave ? waveNumber : turnNumber);

    /// <summary>
    /// Needs the exact number, where HasBegun accepts later ones too. Waiting for turn 3, a report
    /// of turn 4 leaves the task open, although HasBegun is then true.
    /// </summary>
    public void Proceeded(int waveNumber, int turnNumber) => DoneIf(number == countType switch
    {
        CountType.Wave => waveNumber,
        CountType.Turn => turnNumber,
        _ => throw new ArgumentOutOfRangeException(nameof(countType)),
    });
}

/// <summary>An enemy shows where he is going to strike.</summary>
public sealed class BattleTutorialTaskAttackWarning() : BattleTutorialTaskData(TaskType.AttackWarning)
{
    public void ShowWarningRange() => SetDone();
}

/// <summary>A conversation.</summary>
public sealed class BattleTutorialTaskViewDirection(params IEnumerable<BattleTutorialDirection> directions) : BattleTutorialTaskData(TaskType.ViewDirection)
{
    /// <summary>
    /// Filled once, at construction. MoveNext takes the lines out for good, so Redo reopens the
    /// task but does not bring them back.
    /// </summary>
    readonly Queue<BattleTutorialDirection> _directions = new(directions);
    bool _hasBegun;

    /// <summary>
    /// Also true before the first MoveNext if there is just one line.
    /// </summary>
    public bool isLast => _directions.Count == 1;

    /// <summary>To the first line, then to the next; false behind the last one.</summary>
    public bool MoveNext()
    {
        // The first call takes nothing out, since the first line already heads the queue. With
        // lines A and B, the calls give true at A, true at B and then false; further calls stay
        // false, as TryDequeue accepts an empty queue.
        if (_hasBegun) _directions.TryDequeue(out _);
        _hasBegun = true;
        return _directions.Count > 0;
    }

    /// <summary>Null behind the last line.</summary>
    public BattleTutorialDirection? GetCurrent()
    {
        DebugUtil.Assert(_directions.Count > 0, "案内もう終わった");
        // Peeks without removing, so repeated calls give the same line until MoveNext is called.
        return _directions.TryPeek(out var line) ? line : null;
    }

    /// <summary>
    /// Finishes only when MoveNext has emptied the queue; while a line is still current, the task
    /// stays open.
    /// </summary>
    public void Viewed() => DoneIf(_directions.Count == 0);
}
