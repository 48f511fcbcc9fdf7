using System;

namespace Ardun;

/// <summary>One posted error on its way through the handlers.</summary>
public sealed class ErrorInfo(Exception? exception, ErrorSource source)
{
    public ErrorSource source { get; set; } = source;

    public Exception? exception { get; set; } = exception;

    public DateTime localTimestamp { get; set; } = DateTime.Now;

    internal bool Consumed { get; set; }

    /// <summary>Keeps the error from the handlers that would come next.</summary>
    public void Consume() => Consumed = true;
}
