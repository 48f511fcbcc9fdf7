namespace Engine;

public enum WebSocketConnectionState
{
    Created,
    Connecting,
    Open,
    Closed,
}
