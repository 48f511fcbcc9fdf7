using System;
using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// What every room needs of the network: one line that is kept open, and as few questions as possible however many events come in.
/// Whoever leaves without a battle disconnects; whoever goes into one only disposes.
/// </summary>
public abstract class MatchingLogicBase : IDisposable
{
    const double RoomInfoIntervalSeconds = 5;
    const double LongestWait = 10;
    const int PatientSeconds = 10;

    readonly UserService _userService = Services.Get<UserService>();
    readonly CancellationToken _cancellationToken = new();
    HalvoMultiplayerService? _eventAddedService;
    Operation _requestRoomInfoOperation = Operation.Completed;
    DateTime _lastRoomInfoCompletedAt;
    bool _waitingNextRoomInfo, _requestingRoomInfo;

    /// <summary>The line is held open.</summary>
    public bool keepingConnected { get; set; }

    public bool isReconnecting { get; set; }

    public bool disposed { get; private set; }

    protected CancellationToken cancellationToken => _cancellationToken;

    /// <summary>There is a battle, or no room any more.</summary>
    protected abstract bool isOver { get; }

    static HalvoMultiplayerServiceManager Channel => HalvoMultiplayerServiceManager.Instance;

    /// <summary>The present in whole seconds, as the server stamps what it tells.</summary>
    public static DateTime GetCurrentTimeAsExecuteAt()
    {
        var now = DateTimeUtil.Now;
        return new DateTime(now.Year, now.Month, now.Day, now.Hour, now.Minute, now.Second);
    }

    public Operation Connect() => Channel.ConnectAsync(_cancellationToken).Select(connect =>
    {
        if (!connect.Success) return connect;
        AddEventHandler();
        keepingConnected = true;
        ScriptRunner.StartCoroutine(CoKeepConnection());
        return RequestResume();
    });

    public Operation Disconnect()
    {
        keepingConnected = false;
        return Channel.DisconnectAsync();
    }

    /// <summary>Reads the player's whole state anew.</summary>
    public Operation RequestResume() => ReadState(waitsForRoom: true);

    /// <summary>Asks for the room soon: one question for a whole burst of events, and never two at a time.</summary>
    public Operation RequestRoomInfoManaged()
    {
        if (_waitingNextRoomInfo) return _requestRoomInfoOperation;
        _waitingNextRoomInfo = true;
        return _requestRoomInfoOperation = ScriptRunner.Run(CoRequestRoomInfo());
    }

    public virtual void Dispose()
    {
        disposed = true;
        RemoveEventHandler();
        _cancellationToken.Cancel();
        GC.SuppressFinalize(this);
    }

    protected abstract void AddEventHandler(HalvoMultiplayerService service);

    protected abstract void RemoveEventHandler(HalvoMultiplayerService service);

    /// <returns>Whether the room has to be asked for.</returns>
    protected abstract bool SetResumeResponse(DateTime executeAt, ResumeResponse response);

    protected abstract Operation RequestRoomInfo();

    /// <summary>Asked every second. True when what the room waits for should have come by now.</summary>
    protected abstract bool CheckTime();

    /// <summary>Until the room is over. A wait that never ends is asked about.</summary>
    protected IEnumerator CoCheckTime()
    {
        var overdue = 0;
        while (true)
        {
            yield return new WaitSeconds(1);
            if (disposed || isOver) yield break;
            if (isReconnecting || !CheckTime() || ++overdue <= PatientSeconds) continue;
            overdue = 0;
            var resume = RequestResume();
            while (!resume.IsCompleted) yield return null;
        }
    }

    /// <summary>The question about the room has failed: perhaps because it is gone.</summary>
    protected Operation HandleFailure(Operation question, string name, Action<string?> onGone, params ReadOnlySpan<ErrorData.ErrorId> gone)
    {
        var failure = question.Exception ?? new OperationCanceledException();
        if (ErrorData.GetFromException(failure) is not { actionType: Error.ActionType.ApplicationDecide } error) return Operation.Fault(failure);
        if (gone.Contains((ErrorData.ErrorId)error.id))
        {
            onGone(error.message);
            return Operation.Fault(failure);
        }
        Debug.LogError($"{name} returned unexpected error: {error.id}");
        return Reconcile();
    }

    /// <summary>For answers about the room that make no sense alone. The next question about it begins only when this one is over, so it is not waited for.</summary>
    protected Operation Reconcile() => ReadState(waitsForRoom: false);

    protected void RefreshIf(bool isWanted)
    {
        if (isWanted) RequestRoomInfoManaged();
    }

    Operation ReadState(bool waitsForRoom) => _userService.Resume(_cancellationToken).Select(resume =>
    {
        if (!resume.Success) return Operation.Fault(resume.Exception ?? new OperationCanceledException());
        if (!SetResumeResponse(GetCurrentTimeAsExecuteAt(), resume.Result)) return Operation.Completed;
        var room = RequestRoomInfoManaged();
        return waitsForRoom ? room : Operation.Completed;
    });

    void AddEventHandler()
    {
        if (_eventAddedService != null) return;
        _eventAddedService = Channel.GetService();
        AddEventHandler(_eventAddedService);
    }

    void RemoveEventHandler()
    {
        if (_eventAddedService == null) return;
        RemoveEventHandler(_eventAddedService);
        _eventAddedService = null;
    }

    IEnumerator CoKeepConnection()
    {
        while (!disposed)
        {
            if (keepingConnected && !Channel.isConnected)
            {
                RemoveEventHandler();
                isReconnecting = true;
                yield return CoReconnect();
                isReconnecting = false;
            }
            yield return null;
        }
    }

    /// <summary>After 1, 2, 4, 8 seconds, then every 10.</summary>
    IEnumerator CoReconnect()
    {
        for (var interval = 1.0; ; interval = Math.Min(interval * 2, LongestWait))
        {
            yield return new WaitSeconds((float)interval);
            if (disposed || !keepingConnected) yield break;
            var disconnect = Channel.DisconnectAsync();
            while (!disconnect.IsCompleted) yield return null;
            if (disposed || !keepingConnected) yield break;
            if (!disconnect.Success) continue;
            var connect = Channel.ConnectAsync();
            while (!connect.IsCompleted) yield return null;
            if (disposed || !keepingConnected) yield break;
            if (!connect.Success) continue;
            AddEventHandler();
            var resume = RequestResume();
            while (!resume.IsCompleted) yield return null;
            yield break;
        }
    }

    IEnumerator CoRequestRoomInfo()
    {
        yield return new WaitSeconds(1);
        while (_requestingRoomInfo) yield return null;
        while ((DateTimeUtil.Now - _lastRoomInfoCompletedAt).TotalSeconds < RoomInfoIntervalSeconds) yield return null;
        (_waitingNextRoomInfo, _requestingRoomInfo) = (false, true);
        var request = RequestRoomInfo();
        while (!request.IsCompleted) yield return null;
        (_lastRoomInfoCompletedAt, _requestingRoomInfo) = (DateTimeUtil.Now, false);
        if (!request.Success) yield return request;
    }
}
