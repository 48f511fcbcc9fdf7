namespace Ardun.ServiceModel;

/// <summary>As what a connection sends its messages.</summary>
public enum WebSocketConnectionMode
{
    Text = 0,
    Binary = 1,
}
