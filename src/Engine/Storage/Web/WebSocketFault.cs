using System;

namespace Engine;

/// <summary>The other side, or the connection, did not keep to the protocol.</summary>
public sealed class WebSocketFault(string message, int code = 1002, Exception? inner = null) : Exception(message, inner)
{
    /// <summary>The close code that names this kind of fault.</summary>
    public int Code { get; } = code;
}
