using System;
using System.Collections;

namespace Ardun;

/// <summary>Chains one step after an operation: a value made from it, or a further operation.</summary>
public static class OperationSequenceExtensions
{
    /// <summary>The value form: a failed or cancelled source passes through, the selector then never runs.</summary>
    public static Operation<TResult> Select<TOperation, TResult>(this TOperation operation, Func<TOperation, TResult> selector)
        where TOperation : Operation
    {
        Check(operation, selector, nameof(selector));
        return operation.IsCompleted
            ? Map(operation)
            : ScriptRunner.Run<TResult>(SingleReduce(operation, Map));

        Operation<TResult> Map(TOperation source) =>
            source.Success ? Operation<TResult>.Complete(selector(source)) : Operation<TResult>.Fault(source.Exception!);
    }

    /// <summary>The operation form: the step gets the finished source whatever its outcome.</summary>
    public static Operation<TResult> Select<TOperation, TResult>(this TOperation operation, Func<TOperation, Operation<TResult>?> selector)
        where TOperation : Operation
    {
        Check(operation, selector, nameof(selector));
        return ScriptRunner.Run<TResult>(SingleReduce(operation, selector));
    }

    public static Operation Select<TOperation>(this TOperation operation, Func<TOperation, Operation?> reducer)
        where TOperation : Operation
    {
        Check(operation, reducer, nameof(reducer));
        return ScriptRunner.Run(SingleReduce(operation, reducer));
    }

    /// <summary>Yielded instead of the operation itself, it ends the waiting routine when the operation fails.</summary>
    public static IEnumerator Await(this Operation operation)
    {
        yield return operation;
        ThrowIfFailed(operation);
    }

    public static IEnumerator SingleReduce<TOperation, TResult>(TOperation operation, Func<TOperation, Operation<TResult>?> reducer)
        where TOperation : Operation
    {
        yield return operation;
        var next = reducer(operation);
        if (next == null) yield break;
        if (next != (Operation)operation) yield return next;
        ThrowIfFailed(next);
        if (next.Success && next.Result is { } result) yield return result;
    }

    public static IEnumerator SingleReduce<TOperation>(TOperation operation, Func<TOperation, Operation?> reducer)
        where TOperation : Operation
    {
        yield return operation;
        var next = reducer(operation);
        if (next == null) yield break;
        if (next != operation) yield return next;
        ThrowIfFailed(next);
    }

    static void ThrowIfFailed(Operation operation)
    {
        if (operation.Status == OperationStatus.Faulted) throw new AggregateException(operation.Exception!);
        if (operation.IsCanceled) throw new OperationCanceledException();
    }

    static void Check(Operation operation, Delegate step, string name)
    {
        ArgumentNullException.ThrowIfNull(operation);
        ArgumentNullException.ThrowIfNull(step, name);
    }
}
