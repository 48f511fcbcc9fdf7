using Ardun.Net.WebSockets;
using Engine;
using Halvo.Util;

namespace Halvo;

/// <summary>Whether the pushed channel is open, and for how many frames the network has been bad.</summary>
public sealed class WebSocketStateWindow : DebugUiWindow
{
    readonly DebugUiText _stateText = new("", 12, 450, 14, false, false);
    readonly DebugUiLogWindow _eventLog = new(12, 14, 30, 480);
    int _badConnectionCount;
    (int Bad, bool IsConnected, WebSocketState State)? _shown;

    public WebSocketStateWindow(DebugUiManager manager) : base(manager, "WebSocketState")
    {
        lineSpace = 2;
        AddChildAuto(_stateText);
        BreakLine();
        AddChildAuto(_eventLog);
        BreakLine();
    }

    public void AddLog(string text) => _eventLog.Add($"{SyncTime.now.ToStringInDay()} : {text}", Color32.White);

    protected override void UpdateWindow()
    {
        _badConnectionCount = NetworkLatencyWatcher.Current is { bad: true } ? _badConnectionCount + 1 : 0;
        var channel = HalvoMultiplayerServiceManager.Instance;
        var state = (_badConnectionCount, channel.isConnected, channel.GetWebSocketState());
        if (state == _shown) return;
        // A channel that changes by itself would otherwise leave no trace.
        if (_shown is { } before && (before.IsConnected, before.State) != (state.isConnected, state.Item3)) AddLog($"{before.State} → {state.Item3}");
        _shown = state;
        _stateText.text = $"badConnection: {_badConnectionCount} connection:{channel.isConnected} state: {channel.GetWebSocketState()}";
    }
}
