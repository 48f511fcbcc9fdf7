namespace Halvo.Server;

/// <summary>What the next answers of a path do instead of, or besides, the usual.</summary>
public enum Trick
{
    /// <summary>Value: milliseconds before the request is heard.</summary>
    Delay,
    /// <summary>Value: a code of the error table.</summary>
    Error,
    /// <summary>Value: an HTTP status.</summary>
    Status,
    /// <summary>The connection breaks before the request is heard.</summary>
    DropBefore,
    /// <summary>The request is carried out, then the connection breaks.</summary>
    DropAfter,
    /// <summary>The player is asked to try again.</summary>
    Retry,
}
