/*
 * Lets a producer finish an Operation without a result by hand. The operation is created at its
 * first use, so a producer may complete it before any consumer reads it. The Set methods throw on
 * a completed operation, whereas the Try methods return false and leave its outcome alone.
 */
using System;

namespace Ardun;

/// <summary>The producer's side of an operation that no routine drives.</summary>
public sealed class OperationCompletionSource
{
    Operation? operation;

    public Operation Operation => operation ??= Operation.CreateForCompletionSource();

    /// <summary>
    /// Goes to the field because reading the property would create the operation.
    /// </summary>
    public bool IsCompleted() => operation is { IsCompleted: true };

    public void SetCompleted()
    {
        ThrowIfCompleted();
        Operation.SetCompleted();
    }

    /// <summary>A cancellation error cancels the operation, any other faults it.</summary>
    public void SetException(Exception exception)
    {
        ArgumentNullException.ThrowIfNull(exception);
        ThrowIfCompleted();
        Operation.SetFaulted(exception);
    }

    public bool TrySetCompleted()
    {
        if (IsCompleted()) return false;
        Operation.SetCompleted();
        return true;
    }

    public bool TrySetCanceled()
    {
        if (IsCompleted()) return false;
        Operation.SetCanceled();
        return true;
    }

    public void ThrowIfCompleted()
    {
        if (IsCompleted()) throw new InvalidOperationException("Operation is already completed.");
    }
}
