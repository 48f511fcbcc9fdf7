/*
 * Owns the pushed channel and runs its connecting, disconnecting and close notices. GetService
 * hands out the current service or a new one, ConnectAsync opens it and attaches OnClose, and
 * OnClose passes a close on to the callback set by SetCloseDelegate. That callback is kept by the
 * manager, so it outlives a replaced service, whereas event handlers do not.
 */
using Ardun;
using Ardun.Net.WebSockets;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// The one pushed channel of the game. A service that has been disposed is replaced by a new one without handlers, so
/// subscribers ask for it each time.
/// </summary>
public sealed class HalvoMultiplayerServiceManager
{
    static HalvoMultiplayerServiceManager? instance;

    HalvoMultiplayerService? service;
    Operation? connecting;
    ClientWebSocket.OnCloseHandler? onClose;
    string? onCloseName;

    /// <summary>
    /// Drops the singleton on an engine reset, so the next Instance starts without a service or
    /// callback.
    /// </summary>
    static HalvoMultiplayerServiceManager() => EngineHost.Reset += () => instance = null;

    HalvoMultiplayerServiceManager() { }

    public static HalvoMultiplayerServiceManager Instance => instance ??= new HalvoMultiplayerServiceManager();

    public bool isConnected => service is { IsDisposed: false, IsConnected: true };

    public WebSocketState GetWebSocketState() => service is { IsDisposed: false } ? service.State : WebSocketState.None;

    public HalvoMultiplayerService GetService()
    {
        if (service is { IsDisposed: false }) return service;
        Debug.Log("_multiplayerService created");
        return service = new HalvoMultiplayerService();
    }

    public Operation ConnectAsync(CancellationToken? cancellationToken = null)
    {
        if (isConnected) return Operation.Completed;
        // A second caller shares the attempt under way, and his token does not cancel it. Only if
        // that attempt was canceled does he start one with his own token; any other outcome is
        // passed on to him.
        if (connecting is { IsCompleted: false } pending)
        {
            return pending.Select(connect => connect.IsCanceled ? ConnectAsync(cancellationToken) : connect);
        }
        var target = GetService();
        return connecting = target.ConnectAsync(cancellationToken ?? CancellationToken.None).ContinueWith(_ =>
        {
            NetworkLatencyWatcher.Current?.OnWebSocketRecover();
            // Removing first keeps OnClose attached just once when the same service connects
            // again.
            target.OnClose -= OnClose;
            target.OnClose += OnClose;
        });
    }

    public Operation DisconnectAsync()
    {
        if (isConnected)
        {
            return service!.DisconnectAsync(CancellationToken.None).ContinueWith(_ => NetworkLatencyWatcher.Current?.OnWebSocketRecover());
        }
        NetworkLatencyWatcher.Current?.OnWebSocketRecover();
        // After this, GetService returns a new service, and handlers must be added again.
        if (service is { IsDisposed: false }) service.Dispose();
        return Operation.Completed;
    }

    /// <summary>Installs the one callback that hears of every close.</summary>
    public void SetCloseDelegate(ClientWebSocket.OnCloseHandler callback, string callbackName)
    {
        if (onClose != null) Debug.LogError("前のクローズ時のデリゲート関数の参照が残ったまま新しいデリゲート関数の参照をつけようとしているけど大丈夫？");
        (onClose, onCloseName) = (callback, callbackName);
    }

    /// <summary>Takes the callback out if it is the one of that name.</summary>
    public void RemoveCloseDelegate(string callbackName)
    {
        // The name keeps an earlier owner from removing a callback that has since replaced his.
        if (callbackName == onCloseName) (onClose, onCloseName) = (null, null);
    }

    void OnClose(WebSocketCloseStatus? closeStatus, string? closeStatusDescription)
    {
        // A missing status does not equal NormalClosure and so counts as an error.
        var isNormal = closeStatus == WebSocketCloseStatus.NormalClosure;
        if (!isNormal) NetworkLatencyWatcher.Current?.OnWebSocketError();
        if (onClose != null) onClose(closeStatus, closeStatusDescription);
        else if (!isNormal) Debug.LogWarning("HalvoMultiplayerServiceManagerの切断コールバックがnullの状態でWebSocket切断が起こりました。");
    }
}
