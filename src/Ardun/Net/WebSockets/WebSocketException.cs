using System;

namespace Ardun.Net.WebSockets;

public sealed class WebSocketException(WebSocketError error, string message, Exception? inner = null) : Exception(message, inner)
{
    public WebSocketException(string message, Exception? inner = null) : this(WebSocketError.Faulted, message, inner) { }

    public WebSocketException(WebSocketError error, Exception? inner = null) : this(error, error.ToString(), inner) { }

    public WebSocketError Error { get; } = error;
}
