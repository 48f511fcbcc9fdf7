namespace Ardun;

public enum OperationStatus
{
    Created = 0,
    WaitingToRun = 1,
    Running = 2,

    /// <summary>Succeeded; the continuations are running.</summary>
    WaitingForChildrenToComplete = 3,
    RanToCompletion = 4,
    Canceled = 5,
    Faulted = 6,
}
