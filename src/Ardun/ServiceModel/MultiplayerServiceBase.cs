using System;
using System.Collections;
using System.Runtime.Serialization;
using Ardun.Net.WebSockets;

namespace Ardun.ServiceModel;

/// <summary>A service to which a server pushes messages over a WebSocket. It never sends any itself.</summary>
public abstract class MultiplayerServiceBase(Uri uri, ClientWebSocketOptions options) : IService, IDisposable
{
    ClientWebSocket client = new(uri, options);

    /// <summary>Raised when the last message before the close has been handled, whoever closed.</summary>
    public event ClientWebSocket.OnCloseHandler? OnClose;

    public bool IsDisposed { get; private set; }

    public bool IsConnected => client.State == WebSocketState.Open;

    public WebSocketState State => client.State;

    public Operation ConnectAsync(CancellationToken cancellationToken)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        if (IsConnected) return Operation.Completed;
        if (cancellationToken.IsCancellationRequested) return Operation.Canceled;
        if (client.State is WebSocketState.Closed or WebSocketState.CloseSent)
        {
            client.Dispose();
            client = new ClientWebSocket(uri, options);
        }
        var opened = client;
        opened.OnClose += (status, description) => OnClose?.Invoke(status, description);
        return opened.ConnectAsync(cancellationToken).OnCompleted(connect =>
        {
            if (connect.Success) ScriptRunner.StartCoroutine(ProcessMessages(opened));
            // One that has been replaced meanwhile must not take its successor with it.
            else if (opened == client) Dispose();
        });
    }

    /// <summary>The service counts as disposed at once.</summary>
    public Operation DisconnectAsync(CancellationToken cancellationToken)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        if (!IsConnected)
        {
            Dispose();
            return Operation.Completed;
        }
        if (cancellationToken.IsCancellationRequested) return Operation.Canceled;
        IsDisposed = true;
        return client.CloseAsync(WebSocketCloseStatus.NormalClosure, null, cancellationToken).OnCompleted(_ =>
        {
            while (client.TryReceive(out var _)) { }
            client.Dispose();
        });
    }

    public void Dispose()
    {
        IsDisposed = true;
        client.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Called on the main thread for each message, in the order of their arrival.</summary>
    protected abstract void OnMessageReceived(byte[] message);

    /// <summary>Goes on after the close until every message that came before it has been handled.</summary>
    IEnumerator ProcessMessages(ClientWebSocket source)
    {
        while (!IsDisposed && !source.IsFinished)
        {
            if (!source.TryReceive(out var message))
            {
                yield return null;
                continue;
            }
            var error = Handle(message);
            if (error != null) yield return ErrorHandlingContext.PostError("", "", error);
        }
    }

    Exception? Handle(byte[] message)
    {
        try
        {
            OnMessageReceived(message);
            return null;
        }
        catch (Exception caught)
        {
            var error = caught is FormatException ? new SerializationException(caught.Message, caught) : caught;
            error.Data["Source"] = GetType().Name;
            error.Data["Buffer"] = Convert.ToHexString(message);
            return error;
        }
    }
}
