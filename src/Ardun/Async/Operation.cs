/*
 * Holds the state, outcome and callbacks of one asynchronous result. The driver or the internal
 * setters put the outcome into Status and Exception and then call Finish, which runs the
 * continuations on success and afterwards the completion actions, whatever happened. Waiting works
 * by polling: as an enumerator, the operation reports more to come until its status is final.
 * Callback lists are borrowed from a pool on first need and given back at the end.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Ardun.Collections;
using Engine;

namespace Ardun;

/// <summary>
/// The asynchronous result of everything that cannot answer at once. A routine drives it, a completion source
/// finishes it, or it is born finished. Routines wait for it by yielding it. Main thread only.
/// </summary>
public partial class Operation : IEnumerator
{
    /// <summary>
    /// One instance serves every report, which spares an allocation; its values last only until the
    /// next report.
    /// </summary>
    static readonly Progress SharedProgress = new(0f);

    ReusableList? continueList;
    ReusableList? completionList;

    public Operation() { }

    public Operation(Exception? promiseError)
    {
        Exception = promiseError;
        Status = promiseError == null ? OperationStatus.RanToCompletion : FailureStatus(promiseError);
    }

    public static Operation Completed { get; } = new((Exception?)null);

    public static Operation Faulted { get; } = new(new Exception("Operation failed."));

    public static Operation Canceled { get; } = new(new OperationCanceledException());

    /// <summary>Yielded by a routine whose later failure is not worth an error text in the log.</summary>
    public static object SuppressErrorLog { get; } = new();

    public OperationStatus Status { get; internal set; }

    public float Progress { get; internal set; }

    public Exception? Exception { get; private set; }

    /// <summary>
    /// WaitingForChildrenToComplete does not count: the outcome is known, but continuations still
    /// run and may turn it into a fault.
    /// </summary>
    public bool IsCompleted => Status is OperationStatus.RanToCompletion or OperationStatus.Canceled or OperationStatus.Faulted;

    public bool IsCanceled => Status == OperationStatus.Canceled;

    public bool Success => Status is OperationStatus.WaitingForChildrenToComplete or OperationStatus.RanToCompletion;

    object? IEnumerator.Current => null;

    public static Operation Fault(Exception error)
    {
        ArgumentNullException.ThrowIfNull(error);
        return new Operation(error);
    }

    /// <summary>The shared report filled with these values, to be yielded at once.</summary>
    public static Progress ReportProgress(float progress, object? yield = null)
    {
        SharedProgress.Value = progress;
        SharedProgress.Current = yield;
        return SharedProgress;
    }

    public static Operation StartNew(Component behaviour, IEnumerator routine, CancellationToken cancellationToken, Func<object, bool>? returnChecker)
    {
        var operation = new Operation();
        operation.Start(behaviour, routine, cancellationToken, returnChecker);
        return operation;
    }

    public static Operation WaitAll(IEnumerable<Operation> operations) => OperationJoin.WaitAll(operations);

    /// <summary>Runs the action once the operation has succeeded; never after a failure.</summary>
    public Operation ContinueWith(Action<Operation> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        // An action added while continuations run joins the list being walked and still gets its
        // turn, as the loop reads Count afresh.
        if (Status == OperationStatus.RanToCompletion) action(this);
        else (continueList ??= ObjectPool<ReusableList>.Obtain()).Add(action);
        return this;
    }

    /// <summary>Runs the action once the operation has ended, whatever its outcome.</summary>
    public Operation OnCompleted(Action<Operation> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        if (IsCompleted) action(this);
        else (completionList ??= ObjectPool<ReusableList>.Obtain()).Add(action);
        return this;
    }

    /// <summary>
    /// Only reads the status, so several routines may wait for one operation.
    /// </summary>
    bool IEnumerator.MoveNext() => !IsCompleted;

    void IEnumerator.Reset() { }

    internal static Operation CreateForCompletionSource() => new() { Status = OperationStatus.Running };

    internal static Operation<TResult> CreateForCompletionSource<TResult>() => new() { Status = OperationStatus.Running };

    internal void SetCompleted()
    {
        // Finish runs continuations only in this state; setting RanToCompletion here would skip
        // them.
        Status = OperationStatus.WaitingForChildrenToComplete;
        Finish();
    }

    internal void SetCanceled() => SetFaulted(new OperationCanceledException());

    internal void SetFaulted(Exception error)
    {
        ArgumentNullException.ThrowIfNull(error);
        Fail(error);
        Finish();
    }

    void Fail(Exception error)
    {
        Exception = error;
        Status = FailureStatus(error);
    }

    /// <summary>Runs what waits for the end; the status says which end it is.</summary>
    void Finish()
    {
        if (Status == OperationStatus.WaitingForChildrenToComplete)
        {
            Progress = 1f;
            ExecuteContinuation();
            // A continuation that threw has set Faulted, which must not be overwritten; Progress
            // stays at 1 even so.
            if (Status == OperationStatus.WaitingForChildrenToComplete) Status = OperationStatus.RanToCompletion;
        }
        ExecuteCompletion();
    }

    static OperationStatus FailureStatus(Exception error) =>
        error is OperationCanceledException ? OperationStatus.Canceled : OperationStatus.Faulted;

    void ExecuteContinuation()
    {
        if (continueList == null) return;
        try
        {
            // The first action that throws ends the loop: if the second of three fails, the third
            // is dropped.
            for (var i = 0; i < continueList.Count; i++) ((Action<Operation>)continueList[i])(this);
        }
        catch (Exception error)
        {
            // An aggregate, such as Result throws, gives up its first error and is not logged.
            if (error is AggregateException { InnerException: { } inner }) error = inner;
            else Log.Warning(error.ToString());
            Exception = error;
            Status = OperationStatus.Faulted;
        }
        Release(ref continueList);
    }

    void ExecuteCompletion()
    {
        if (completionList != null)
        {
            for (var i = 0; i < completionList.Count; i++)
            {
                // Caught one by one: a failing action neither stops the others nor changes the
                // outcome.
                try
                {
                    ((Action<Operation>)completionList[i])(this);
                }
                catch (Exception error)
                {
                    Log.Warning(error.ToString());
                }
            }
        }
        Release(ref completionList);
        // Already null after a success; after a failure this drops the continuations that never
        // ran.
        Release(ref continueList);
    }

    static void Release(ref ReusableList? list)
    {
        // Clearing the field by reference keeps a list from being returned to the pool twice.
        if (list != null) ObjectPool<ReusableList>.Return(list);
        list = null;
    }
}
