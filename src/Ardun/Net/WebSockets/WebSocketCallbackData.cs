using System;

namespace Ardun.Net.WebSockets;

/// <summary>How the sending of a frame has ended.</summary>
public sealed record WebSocketCallbackData(bool Success, Exception? Error, long Count, bool EndOfMessage, WebSocketBufferType BufferType);
