using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>During the player's order: asks the server for the allies' actions, each at the pace at which they are shown.</summary>
public sealed class BattlePveFriendAiScheduler : IDisposable
{
    readonly Dictionary<long, Request> _requests = [];
    BattleLogicPve _logic;

    public BattlePveFriendAiScheduler(BattleLogicPve logic)
    {
        _logic = logic;
        foreach (var friend in logic.GetActiveFriendsExceptMe()) _requests[friend.id] = new Request(friend);
    }

    public void Update()
    {
        foreach (var request in _requests.Values)
        {
            if (request.IsIdle()) request.Kick(_logic);
            request.Update();
        }
    }

    /// <summary>An ally's action is going to be shown.</summary>
    public void RegisterSchedule(long battleCharacterId, BattleActionScheduler.Schedule schedule)
    {
        if (_requests.TryGetValue(battleCharacterId, out var request)) request.RegisterSchedule(schedule);
    }

    public bool IsAllResponded() => !_requests.Values.Any(request => request.IsWaitingApi());

    public IEnumerator CoWaitAllResponse()
    {
        while (!IsAllResponded())
        {
            foreach (var request in _requests.Values) request.Update();
            yield return null;
        }
    }

    public void Dispose()
    {
        foreach (var request in _requests.Values) request.Dispose();
        _requests.Clear();
        _logic = null!;
    }

    /// <summary>One ally's place: at most one call at a time.</summary>
    sealed class Request : IDisposable
    {
        const float CheckInterval = 1;

        readonly BattleCoreCharacter _character;
        readonly UserCoroutine _coroutine = new();
        float _nextRequestTime;
        BattleActionScheduler.Schedule? _actionSchedule;
        bool _noMoreAction, _isWaitingApi, _prevNoAction;
        long _lastBoardChangeActionNumber;

        public Request(BattleCoreCharacter character)
        {
            _character = character;
            character.onNavigationSet = OnNaviSet;
        }

        public bool IsIdle() => _coroutine.IsEmpty && !_character.isActionPausedForTutorial;

        public bool IsWaitingApi() => _isWaitingApi;

        /// <summary>Asked in every frame: nothing is begun that would end at once.</summary>
        public void Kick(BattleLogicPve logic)
        {
            if (!_noMoreAction && Wants(logic, out var own, out var other)) _coroutine.Start(CoKick(logic, own, other));
        }

        public void Update() => _coroutine.MoveNext();

        public void RegisterSchedule(BattleActionScheduler.Schedule schedule)
        {
            if (_actionSchedule == null || schedule.actionNumber > _actionSchedule.actionNumber) _actionSchedule = schedule;
        }

        public void Dispose()
        {
            _coroutine.Dispose();
            _character.onNavigationSet = null;
        }

        /// <summary>A new pin may give the ally something to do on an unchanged board.</summary>
        void OnNaviSet() => _prevNoAction = false;

        bool Wants(BattleLogicPve logic, out IntVector2 own, out IntVector2 other)
        {
            (own, other) = (default, default);
            if (logic.secondsSinceOrderStart < _nextRequestTime || !_character.IsMoveGaugeFull(logic.secondsSinceOrderStart)) return false;
            if (_prevNoAction && logic.lastBoardChangeActionNumber <= _lastBoardChangeActionNumber) return false;
            logic.GetNaviTargetPositions(out var one, out var x1, out var y1, out var two, out var x2, out var y2);
            var isFirst = one == _character;
            if (!isFirst && two != _character) return false;
            (own, other) = (new(x1, y1), new(x2, y2));
            if (!isFirst) (own, other) = (other, own);
            return logic.HasInvokableSkill(_character) || _character.position != own;
        }

        IEnumerator CoKick(BattleLogicPve logic, IntVector2 own, IntVector2 other)
        {
            var ret = new RetVal<PveRequestAllyActionResponse>();
            (_isWaitingApi, _lastBoardChangeActionNumber) = (true, logic.lastBoardChangeActionNumber);
            yield return logic.CoRequestAllyAction(ret, _character, own.x, own.y, other.x, other.y);
            _isWaitingApi = false;
            if (ret.succeeded)
            {
                var answer = ret.value;
                _noMoreAction = answer.noMoreAction;
                var last = answer.moveActions.Select(move => move.actionNumber).Concat(answer.skillActions.Select(skill => skill.actionNumber)).DefaultIfEmpty().Max();
                _prevNoAction = last <= 0;
                if (last > 0)
                {
                    while (_actionSchedule?.actionNumber != last) yield return null;
                    while (!_actionSchedule.isEnd) yield return null;
                    _actionSchedule = null;
                }
            }
            _nextRequestTime = logic.secondsSinceOrderStart + CheckInterval;
        }
    }
}
