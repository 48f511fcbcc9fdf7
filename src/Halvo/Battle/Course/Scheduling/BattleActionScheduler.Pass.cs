using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>What may begin in this frame.</summary>
public sealed partial class BattleActionScheduler
{
    public void UpdatePerFrame(float deltaTime)
    {
        runningExists = false;
        if (_schedules.Count > 0) Update(_gameMaster!.logic, _gameMaster.playerController.players.Select(static player => player.character));
    }

    /// <param name="onStage">Everybody who has a figure.</param>
    public void Update(BattleLogic logic, IEnumerable<BattleCoreCharacter> onStage)
    {
        runningExists = false;
        _playingCharacters.Clear();
        for (var i = 0; i < _schedules.Count; i++)
        {
            var schedule = _schedules[i];
            var state = schedule.UpdateState(logic);
            if (state == Schedule.State.End) _schedules.RemoveAt(i--);
            else if (state == Schedule.State.Playing)
            {
                runningExists = true;
                _playingCharacters.UnionWith(schedule.EnumerateInvolvedCharacterId());
            }
        }
        _involvedCells.Clear();
        _characterToCell.Clear();
        foreach (var character in onStage) _characterToCell[character.id] = BattleUtil.MakeCellId(character.position);
        for (var i = 0; i < _schedules.Count; i++)
        {
            var schedule = _schedules[i];
            if (schedule.state == Schedule.State.Idle) TryStart(schedule);
            Occupy(schedule);
            if (serial) break;
        }
    }

    void TryStart(Schedule schedule)
    {
        var canStart = !newScheduleBlocked && !(serial && runningExists) && !SharesCell(schedule);
        if (schedule.actor is { } actor && !_playingCharacters.Contains(actor.id)) schedule.ShowWaiting();
        if (canStart && !BattleTutorialManager.IsSchedulerLocked)
        {
            schedule.Play();
            runningExists = true;
        }
        schedule.UpdateCharacterToCellMap(_characterToCell);
    }

    /// <summary>With an earlier one, or with somebody who will stand there after it.</summary>
    bool SharesCell(Schedule schedule)
    {
        foreach (var id in schedule.EnumerateInvolvedCharacterId())
            if (_characterToCell.TryGetValue(id, out var cell) && _involvedCells.Contains(cell)) return true;
        foreach (var cell in schedule.EnumerateInvolvedCell())
            if (_involvedCells.Contains(cell)) return true;
        return false;
    }

    void Occupy(Schedule schedule)
    {
        foreach (var id in schedule.EnumerateInvolvedCharacterId())
            if (_characterToCell.TryGetValue(id, out var cell)) _involvedCells.Add(cell);
        _involvedCells.UnionWith(schedule.EnumerateInvolvedCell());
    }
}
