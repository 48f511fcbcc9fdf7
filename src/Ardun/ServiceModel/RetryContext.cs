using System;
using Engine;

namespace Ardun.ServiceModel;

/// <summary>Decides whether a request whose silent retries are used up is sent once more. This one always gives up.</summary>
public class RetryContext
{
    static long nextToken = 1;
    static RetryContext? current;

    static RetryContext() => EngineHost.Reset += () => current = null;

    public static RetryContext Current => current ??= new RetryContext();

    public static void SetRetryContext(RetryContext context) => current = context;

    /// <summary>Names one request through all its attempts.</summary>
    public static long GetNextToken() => nextToken++;

    /// <summary>Ends well to retry, in any other way to give up.</summary>
    public virtual Operation Post(long token, Exception? error)
    {
        Debug.LogWarning($"Skip retry for error: {token}");
        return Operation.Canceled;
    }
}
