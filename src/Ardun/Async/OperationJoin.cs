/*
 * Joins many operations into one that ends when the last of them has ended. WaitAll first takes a
 * status over the set and starts a waiting routine only if something is still unfinished; that
 * routine takes the status again at the end. A fault outranks a cancellation, and a cancellation
 * outranks success.
 */
using System;
using System.Collections;
using System.Collections.Generic;

namespace Ardun;

/// <summary>One operation for a set of operations.</summary>
internal static class OperationJoin
{
    /// <summary>
    /// An empty set counts as completed. The waiting routine gets a copy, so later changes to the
    /// caller's collection do not alter what is awaited.
    /// </summary>
    public static Operation WaitAll(IEnumerable<Operation> operations) => GetOperationStatus(operations, out var error) switch
    {
        OperationStatus.RanToCompletion => Operation.Completed,
        OperationStatus.Canceled => Operation.Canceled,
        OperationStatus.Faulted => Operation.Fault(error!),
        _ => ScriptRunner.Run(WaitAllImpl([.. operations])),
    };

    static IEnumerator WaitAllImpl(List<Operation> operations)
    {
        while (!operations.TrueForAll(operation => operation.IsCompleted)) yield return null;

        switch (GetOperationStatus(operations, out var error))
        {
            case OperationStatus.Faulted: throw error!;
            case OperationStatus.Canceled: throw new OperationCanceledException();
        }
    }

    /// <summary>
    /// The first unfinished operation decides for Running and drops errors gathered so far. For a
    /// finished set of one cancelled and two faulted operations the answer is Faulted, with both
    /// errors in the aggregate.
    /// </summary>
    static OperationStatus GetOperationStatus(IEnumerable<Operation> operations, out AggregateException? error)
    {
        error = null;
        List<Exception>? errors = null;
        var status = OperationStatus.RanToCompletion;
        foreach (var operation in operations)
        {
            if (operation == null) throw new ArgumentException("Operation list contains null reference.", nameof(operations));
            if (!operation.IsCompleted) return OperationStatus.Running;
            if (operation.Status == OperationStatus.Faulted) (errors ??= []).Add(operation.Exception!);
            else if (operation.IsCanceled) status = OperationStatus.Canceled;
        }
        if (errors == null) return status;
        error = new AggregateException(errors);
        return OperationStatus.Faulted;
    }
}
