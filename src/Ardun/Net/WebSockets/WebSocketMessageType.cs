namespace Ardun.Net.WebSockets;

public enum WebSocketMessageType
{
    Text = 0,
    Binary = 1,

    /// <summary>No message: nothing comes any more.</summary>
    Close = 2,
}
