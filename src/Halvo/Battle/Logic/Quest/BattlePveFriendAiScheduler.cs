using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// During the player's order: asks the server for the allies' actions, one after the other and each at the pace at which they are shown.
/// What the server has decided but nobody has seen yet would spoil what the player does meanwhile.
/// </summary>
public sealed class BattlePveFriendAiScheduler : IDisposable
{
    readonly Dictionary<long, Request> _requests = [];
    readonly Func<bool> _isCalm;
    BattleLogicPve _logic;

    /// <param name="isCalm">Nothing is being shown, and the player is not choosing anything.</param>
    public BattlePveFriendAiScheduler(BattleLogicPve logic, Func<bool>? isCalm = null)
    {
        (_logic, _isCalm) = (logic, isCalm ?? (static () => true));
        foreach (var friend in logic.GetActiveFriendsExceptMe()) _requests[friend.id] = new Request(friend);
    }

    public void Update()
    {
        foreach (var request in _requests.Values)
        {
            if (request.IsIdle() && IsAllResponded() && !_logic.isAwaitingAnswer && _isCalm()) request.Kick(_logic);
            request.Update();
        }
    }

    /// <summary>The order is over: whoever has not had his turn in it because the player was quick takes it now.</summary>
    public IEnumerator CoFinish()
    {
        foreach (var request in _requests.Values)
        {
            if (request.IsIdle() && !request.hasActed && !_logic.isSettled && _logic.enemyTeam!.ActiveCharacterExists()) request.Kick(_logic, isLate: true);
            yield return CoWaitAllResponse();
        }
    }

    /// <summary>An ally's action is going to be shown.</summary>
    public void RegisterSchedule(long battleCharacterId, BattleActionScheduler.Schedule schedule)
    {
        if (_requests.TryGetValue(battleCharacterId, out var request)) request.RegisterSchedule(schedule);
    }

    /// <summary>Asked in every frame: an enumerator behind an interface would be garbage.</summary>
    public bool IsAllResponded()
    {
        foreach (var request in _requests.Values)
            if (request.IsWaitingApi()) return false;
        return true;
    }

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

        /// <summary>In this order.</summary>
        public bool hasActed { get; private set; }

        /// <summary>Asked in every frame: nothing is begun that would end at once.</summary>
        public void Kick(BattleLogicPve logic, bool isLate = false)
        {
            if (!_noMoreAction && _character.IsActive() && Wants(logic, out var own, out var other)) _coroutine.Start(CoKick(logic, own, other, isLate));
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

        /// <summary>A new pin gives the ally something to do, on an unchanged board and also when he has played all that he could.</summary>
        void OnNaviSet() => _prevNoAction = _noMoreAction = hasActed = false;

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

        IEnumerator CoKick(BattleLogicPve logic, IntVector2 own, IntVector2 other, bool isLate)
        {
            var ret = new RetVal<PveRequestAllyActionResponse>();
            (_isWaitingApi, _lastBoardChangeActionNumber) = (true, logic.lastBoardChangeActionNumber);
            yield return logic.CoRequestAllyAction(ret, _character, own.x, own.y, other.x, other.y, isLate);
            _isWaitingApi = false;
            if (ret.succeeded)
            {
                var answer = ret.value;
                _noMoreAction = answer.noMoreAction;
                var last = answer.moveActions.Select(move => move.actionNumber).Concat(answer.skillActions.Select(skill => skill.actionNumber)).DefaultIfEmpty().Max();
                _prevNoAction = last <= 0;
                hasActed |= last > 0;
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
