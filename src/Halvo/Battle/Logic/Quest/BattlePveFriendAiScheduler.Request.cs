/*
 * Runs one ally's requests as a coroutine: wait until he may act, ask the server, wait until his
 * last action has been shown, then pause. Kick starts a round and Update must be called repeatedly
 * to advance it; IsIdle tells when the next Kick makes sense. RegisterSchedule has to report the
 * actions as they are shown, or a round with actions does not end.
 */
using System;
using System.Collections;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattlePveFriendAiScheduler
{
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

        /// <summary>
        /// An ally held back by the tutorial counts as busy, so he is not kicked.
        /// </summary>
        public bool IsIdle() => _coroutine.IsEmpty && !_character.isActionPausedForTutorial;

        public bool IsWaitingApi() => _isWaitingApi;

        public void Kick(BattleLogicPve logic)
        {
            // Once the server has said that no more action will come, no further round is begun.
            if (!_noMoreAction) _coroutine.Start(CoKick(logic));
        }

        public void Update() => _coroutine.MoveNext();

        public void RegisterSchedule(BattleActionScheduler.Schedule schedule)
        {
            // Keeps the highest action number, because the round waits for the last action and an
            // earlier one reported late must not replace it.
            if (_actionSchedule == null || schedule.actionNumber > _actionSchedule.actionNumber) _actionSchedule = schedule;
        }

        public void Dispose()
        {
            _coroutine.Dispose();
            // The character may live longer than this object and would go on calling it.
            _character.onNavigationSet = null;
        }

        /// <summary>A new pin may give the ally something to do on an unchanged board.</summary>
        void OnNaviSet() => _prevNoAction = false;

        IEnumerator CoKick(BattleLogicPve logic)
        {
            while (logic.secondsSinceOrderStart < _nextRequestTime) yield return null;
            while (!_character.IsMoveGaugeFull(logic.secondsSinceOrderStart)) yield return null;
            // The last answer held no action, and the board has not changed since that call, so
            // asking again is pointless. After a call at change 12, only change 13 or a new pin
            // lets it through.
            if (_prevNoAction && logic.lastBoardChangeActionNumber <= _lastBoardChangeActionNumber) yield break;
            logic.GetNaviTargetPositions(out var one, out var x1, out var y1, out var other, out var x2, out var y2);
            var isFirst = one == _character;
            // Only the first two allies have a place in the request. Anyone else ends here without
            // a call.
            if (!isFirst && other != _character) yield break;
            // His own pin goes first and the other ally's second, whichever place he has.
            var ((x, y), (otherX, otherY)) = isFirst ? ((x1, y1), (x2, y2)) : ((x2, y2), (x1, y1));
            // Without a usable skill and already standing on his pin, he has nothing to ask for.
            if (!logic.HasInvokableSkill(_character) && _character.position == new IntVector2(x, y)) yield break;

            var ret = new RetVal<PveRequestAllyActionResponse>();
            (_isWaitingApi, _lastBoardChangeActionNumber) = (true, logic.lastBoardChangeActionNumber);
            yield return logic.CoRequestAllyAction(ret, _character, x, y, otherX, otherY);
            _isWaitingApi = false;
            if (ret.succeeded)
            {
                var answer = ret.value;
                _noMoreAction = answer.noMoreAction;
                // Moves 41 and 43 with skill 42 give 43. With both lists empty the default 0
                // remains, which counts as no action.
                var last = answer.moveActions.Select(move => move.actionNumber).Concat(answer.skillActions.Select(skill => skill.actionNumber)).DefaultIfEmpty().Max();
                _prevNoAction = last <= 0;
                if (last > 0)
                {
                    while (_actionSchedule?.actionNumber != last) yield return null;
                    while (!_actionSchedule.isEnd) yield return null;
                    _actionSchedule = null;
                }
            }
            // Counted from the end of the showing, or from a failed call: finished at 8.4 s, the
            // next request comes at 9.4 s at the earliest.
            _nextRequestTime = logic.secondsSinceOrderStart + CheckInterval;
        }
    }
}
