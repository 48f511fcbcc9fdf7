using System;

namespace Ardun.Net.WebSockets;

public sealed class WebSocketException(string message, Exception? inner = null) : Exception(message, inner);
