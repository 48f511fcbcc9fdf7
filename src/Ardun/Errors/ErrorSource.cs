namespace Ardun;

public enum ErrorSource
{
    /// <summary>A failed answer of the server.</summary>
    Service = 0,
    Application = 1,

    /// <summary>An uncaught error that the engine logged.</summary>
    Runtime = 2,
}
