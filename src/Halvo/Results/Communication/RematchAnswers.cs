using System;
using System.Collections.Generic;
using Halvo.Models.Messages;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Who of the others fights again and who doesn't, from the battle on: many have answered before the player is asked.</summary>
public sealed class RematchAnswers : IDisposable
{
    readonly HalvoMultiplayerService _mps;
    readonly Dictionary<long, bool> _answers = [];
    Action<long, bool>? _onAnswer;

    public RematchAnswers(HalvoMultiplayerService mps)
    {
        _mps = mps;
        mps.OnBattleUserRematch += HandleRematch;
        mps.OnRoomLeave += HandleRoomLeave;
        mps.OnArenaRoomLeave += HandleArenaRoomLeave;
    }

    /// <summary>Tells the answers there are, and each that comes.</summary>
    public void Watch(Action<long, bool> onAnswer)
    {
        _onAnswer = onAnswer;
        foreach (var (userId, accepts) in _answers) onAnswer(userId, accepts);
    }

    public void StopWatching() => _onAnswer = null;

    public void Dispose()
    {
        StopWatching();
        _mps.OnBattleUserRematch -= HandleRematch;
        _mps.OnRoomLeave -= HandleRoomLeave;
        _mps.OnArenaRoomLeave -= HandleArenaRoomLeave;
    }

    void HandleRematch(BattleUserRematchMessage message) => Note(message.userId, message.isAccepted);

    void HandleRoomLeave(RoomLeaveMessage message) => Note(message.userId, false);

    void HandleArenaRoomLeave(ArenaRoomLeaveMessage message) => Note(message.userId, false);

    void Note(long userId, bool accepts)
    {
        _answers[userId] = accepts;
        _onAnswer?.Invoke(userId, accepts);
    }
}
