namespace Ardun;

/// <summary>What the application was doing when it was last heard of.</summary>
public enum ApplicationExecutionState
{
    NotRunning = 0,
    Running = 1,
    Suspended = 2,

    /// <summary>It went to the background and never came back.</summary>
    Terminated = 3,
}
