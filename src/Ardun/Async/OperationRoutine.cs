/*
 * Wraps a user routine in an enumerator that the engine can step, and reports to the operation.
 * Each MoveNext looks for a failed nested routine, then for cancellation, then advances the inner
 * routine once and interprets what it yielded. Succeed, Fail and the cancellation branch all leave
 * through End, which cleans up before it finishes the operation.
 */
using System;
using System.Collections;
using Engine;

namespace Ardun;

/// <summary>Drives one operation: advances its routine and turns every outcome into the operation's end.</summary>
internal sealed class OperationRoutine(
    Operation operation, IEnumerator inner, CancellationToken cancellationToken, Func<object, bool>? returnChecker) : IEnumerator, IDisposable
{
    /// <summary>
    /// Set only for a plain routine that was yielded; its error ends this routine at the next step.
    /// A yielded Operation is not kept here, so its failure has to be checked by the inner routine,
    /// as Await does.
    /// </summary>
    Operation? nested;
    bool suppressErrorLog;

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        Current = null;
        if (nested is { Exception: { } nestedError })
        {
            nested = null;
            return Fail(nestedError);
        }
        nested = null;

        if (cancellationToken.IsCancellationRequested)
        {
            operation.Fail(new OperationCanceledException());
            return End();
        }

        operation.Status = OperationStatus.Running;
        try
        {
            if (!inner.MoveNext()) return Succeed();
        }
        catch (Exception error)
        {
            return Fail(error);
        }

        operation.Status = OperationStatus.WaitingToRun;
        var yielded = inner.Current;
        var examined = yielded;
        if (yielded is Progress report)
        {
            operation.Progress = report.Value;
            examined = report.Current;
            // Emptied so that a Progress object yielded a second time does not present its old
            // value again.
            report.Current = null;
        }
        else if (yielded == Operation.SuppressErrorLog)
        {
            suppressErrorLog = true;
            examined = null;
        }

        // Asked before nesting, so a yielded routine that the checker accepts ends this one
        // instead of being run.
        if (examined != null && returnChecker?.Invoke(examined) == true) return Succeed();
        if (examined is IEnumerator routine and not Operation) Current = nested = ScriptRunner.Run(routine);
        else Current = yielded;
        return true;
    }

    /// <summary>Runs the clean-up of a routine that ends before its time: named locks and shields depend on it.</summary>
    public void Dispose()
    {
        try
        {
            (inner as IDisposable)?.Dispose();
        }
        catch (Exception error)
        {
            Log.Warning(error);
        }
    }

    public void Reset() => throw new NotSupportedException();

    bool Succeed()
    {
        operation.Status = OperationStatus.WaitingForChildrenToComplete;
        return End();
    }

    bool Fail(Exception error)
    {
        // An aggregate, such as WaitAllImpl or ThrowIfFailed throws, shrinks to its first inner
        // error and is not logged here.
        if (error is AggregateException { InnerException: { } first })
        {
            error = first;
        }
        else if (error is not OperationCanceledException)
        {
            Log.Warning($"Coroutine Failed: {inner.GetType().Name}");
            if (!suppressErrorLog) Log.Warning(error);
        }
        operation.Fail(error);
        return End();
    }

    bool End()
    {
        // The inner finally blocks run before the operation finishes. Dispose only logs their
        // errors, so Finish is still reached.
        Dispose();
        operation.Finish();
        return false;
    }
}
