using System;
using System.Collections.Generic;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>
/// Shows results in the order of their numbers, side by side where they share neither cells nor people. What begins to be shown
/// changes the mirror.
/// </summary>
public sealed partial class BattleActionScheduler(BattleGameMaster gameMaster) : IPerFrameUpdatable
{
    /// <summary>By number.</summary>
    readonly List<Schedule> _schedules = [];
    readonly HashSet<int> _involvedCells = [];
    readonly HashSet<long> _playingCharacters = [];
    readonly Dictionary<long, int> _characterToCell = [];
    BattleGameMaster? _gameMaster = gameMaster;

    /// <summary>One after the other, whatever they share.</summary>
    public bool serial { get; set; }

    /// <summary>What runs goes on.</summary>
    public bool newScheduleBlocked { get; set; }

    public bool runningExists { get; private set; }

    public bool IsDisposed => _gameMaster == null;

    /// <returns>Null if there is one of this number already.</returns>
    public Schedule? AddMove(BattleCoreActionMove coreAction, Action? onEnd) => Add(new MoveSchedule(_gameMaster!, coreAction, onEnd), $" moveOf: {coreAction.data.battleCharacterId}");

    /// <inheritdoc cref="AddMove"/>
    public Schedule? AddSkill(BattleCoreActionSkill coreAction, Action? onEnd) => Add(new SkillSchedule(_gameMaster!, coreAction, onEnd), $" skill: {coreAction.data.skillData?.name}");

    /// <summary>It is shown at once; the mirror learns of it in its turn.</summary>
    /// <inheritdoc cref="AddMove"/>
    public Schedule? AddBurst(BattleCoreActionBurst coreAction, Action? onEnd)
    {
        var schedule = Add(new BurstSchedule(_gameMaster!, coreAction, onEnd), " Burst");
        if (schedule != null) _gameMaster!.OnDidBurstInvoke(coreAction.apDeltaTable, coreAction.IsOurs(), isResumed: false);
        return schedule;
    }

    public bool IsAllCompleted() => _schedules.Count == 0;

    /// <summary>The newest result that has come; 0 when all has been seen.</summary>
    public long newestNumber => _schedules.Count > 0 ? _schedules[^1].actionNumber : 0;

    /// <summary>This result, or an earlier one, has not been seen to its end.</summary>
    public bool IsBehind(long actionNumber) => _schedules.Count > 0 && _schedules[0].actionNumber <= actionNumber;

    public string Dump()
    {
        var text = DebugUtil.GetSB().Append("[ActionScheduler.Dump()]\n");
        foreach (var schedule in _schedules) text.Append(schedule.Describe()).Append('\n');
        return text.ToString();
    }

    public void Dispose()
    {
        foreach (var schedule in _schedules) schedule.DisposeActions();
        _schedules.Clear();
        _gameMaster = null;
    }

    /// <inheritdoc cref="AddMove"/>
    public Schedule? Add(Schedule schedule, string kind)
    {
        var index = _schedules.FindIndex(other => other.actionNumber >= schedule.actionNumber);
        if (index >= 0 && _schedules[index].actionNumber == schedule.actionNumber)
        {
            DebugUtil.LogError($"schedules already contains {schedule.actionNumber}{kind}");
            return null;
        }
        _schedules.Insert(index < 0 ? _schedules.Count : index, schedule);
        return schedule;
    }
}
