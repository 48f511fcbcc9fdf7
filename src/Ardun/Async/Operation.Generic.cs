/*
 * Adds a typed value to Operation. StartNew gives the driver a checker that stores the first
 * fitting value through Return, while a completion source stores it through SetCompleted; both do
 * so before the continuations run. A routine that ends without a fitting value still succeeds and
 * leaves Result at its default. The typed ContinueWith and OnCompleted only wrap the action for
 * the base class.
 */
using System;
using System.Collections;
using Engine;

namespace Ardun;

/// <summary>An operation that ends with a value: the first yielded <typeparamref name="TResult"/> that its checker accepts.</summary>
public class Operation<TResult> : Operation
{
    TResult? result;

    public Operation() { }

    public Operation(Exception? promiseError, TResult? result) : base(promiseError) => this.result = result;

    public static new Operation<TResult> Completed => new(null, default);

    public static new Operation<TResult> Faulted => new(new Exception("Operation failed."), default);

    public static new Operation<TResult> Canceled => new(new OperationCanceledException(), default);

    public TResult Result
    {
        get
        {
            if (Exception is OperationCanceledException) throw Exception;
            // Wrapped, yet a routine that reads it still fails with the original error, because
            // the driver takes out the first inner one.
            if (Exception != null) throw new AggregateException(Exception);
            // Success already holds while continuations run, so they may read the value.
            if (!Success) throw new InvalidOperationException("The operation is not completed.");
            return result!;
        }
    }

    public static Operation<TResult> Complete(TResult result) => new(null, result);

    public static new Operation<TResult> Fault(Exception error)
    {
        ArgumentNullException.ThrowIfNull(error);
        return new Operation<TResult>(error, default);
    }

    public static Operation<TResult> StartNew(Component behaviour, IEnumerator routine, CancellationToken cancellationToken, Func<TResult, bool> returnChecker)
    {
        var operation = new Operation<TResult>();
        // The lambda needs the operation, so it is created before the routine starts.
        operation.Start(behaviour, routine, cancellationToken, current => operation.Return(current, returnChecker));
        return operation;
    }

    public Operation<TResult> ContinueWith(Action<Operation<TResult>> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        base.ContinueWith(operation => action((Operation<TResult>)operation));
        return this;
    }

    public Operation<TResult> OnCompleted(Action<Operation<TResult>> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        base.OnCompleted(operation => action((Operation<TResult>)operation));
        return this;
    }

    internal void SetCompleted(TResult result)
    {
        this.result = result;
        SetCompleted();
    }

    bool Return(object current, Func<TResult, bool> returnChecker)
    {
        // With TResult string, a yielded 5 is refused and the routine goes on.
        if (current is not TResult value || !returnChecker(value)) return false;
        result = value;
        return true;
    }
}
