namespace Ardun.Net.WebSockets;

/// <summary>What a receive has put into its buffer.</summary>
public sealed record WebSocketReceiveResult(
    int Count, WebSocketMessageType MessageType, bool EndOfMessage, WebSocketCloseStatus? CloseStatus = null, string? CloseStatusDescription = null);
