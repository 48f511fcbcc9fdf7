/*
 * Lets a producer finish an Operation<TResult> by hand. The operation is made at the first read of
 * the property, whether by a consumer or by a Set method. The Set methods throw once it has
 * completed, while TrySetCanceled answers false instead.
 */
using System;

namespace Ardun;

/// <summary>The producer's side of an operation with a result.</summary>
public sealed class OperationCompletionSource<TResult>
{
    Operation<TResult>? operation;

    public Operation<TResult> Operation => operation ??= Ardun.Operation.CreateForCompletionSource<TResult>();

    /// <summary>
    /// Reads the field, not the property, so asking creates nothing: an operation nobody has
    /// requested yet counts as not completed.
    /// </summary>
    public bool IsCompleted() => operation is { IsCompleted: true };

    public void SetResult(TResult result)
    {
        ThrowIfCompleted();
        Operation.SetCompleted(result);
    }

    public void SetCanceled()
    {
        ThrowIfCompleted();
        Operation.SetCanceled();
    }

    /// <summary>A cancellation error cancels the operation, any other faults it.</summary>
    public void SetException(Exception exception)
    {
        ArgumentNullException.ThrowIfNull(exception);
        ThrowIfCompleted();
        Operation.SetFaulted(exception);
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
