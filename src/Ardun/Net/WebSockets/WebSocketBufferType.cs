namespace Ardun.Net.WebSockets;

/// <summary>What a frame to send carries. A fragment leaves its message open.</summary>
public enum WebSocketBufferType
{
    Close = 0,
    PingPong = 1,
    UnsolicitedPong = 2,
    TextMessage = 3,
    BinaryMessage = 4,
    TextFragment = 5,
    BinaryFragment = 6,
}
