using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>During the player's order: asks the server for the allies' actions, each at the pace at which they are shown.</summary>
public sealed partial class BattlePveFriendAiScheduler : IDisposable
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
}
