using Engine;

namespace Ardun.ServiceModel;

/// <summary>Decides whether a call whose answer was not a success is sent again.</summary>
public class UserRetryContext
{
    static UserRetryContext? current;

    static UserRetryContext() => EngineHost.Reset += () => current = null;

    public enum RetryStatus
    {
        /// <summary>No retry is offered for this answer.</summary>
        None = 0,
        Success = 1,

        /// <summary>The retries of this call are used up.</summary>
        Failed = 2,
    }

    public static UserRetryContext Current => current ??= new UserRetryContext();

    public static void SetUserRetryContext(UserRetryContext context) => current = context;

    /// <summary>Every call starts with this.</summary>
    public virtual void ResetRetryCounter() { }

    public virtual Operation<RetryStatus> HandleUserRetry(IServiceResponse data) => Operation<RetryStatus>.Canceled;
}
