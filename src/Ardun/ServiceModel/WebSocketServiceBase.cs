using System;
using Ardun.Net.WebSockets;
using Ardun.Runtime.Serialization;

namespace Ardun.ServiceModel;

/// <summary>A service that gets its messages as objects, made by a formatter.</summary>
public abstract class WebSocketServiceBase(Uri uri, ClientWebSocketOptions options, IProtocolFormatter formatter) : MultiplayerServiceBase(uri, options)
{
    public IProtocolFormatter Formatter => formatter;

    /// <summary>Called on the main thread, in the formatter's order.</summary>
    protected abstract void OnProtocolObjectReceived(ProtocolObject protocolObject);

    protected sealed override void OnMessageReceived(byte[] message)
    {
        var context = formatter.BeginDeserialize(FormatterStates.Remoting);
        formatter.Deserialize(context, message);
        foreach (var received in formatter.EndDeserialize(context)) OnProtocolObjectReceived(received);
    }
}
