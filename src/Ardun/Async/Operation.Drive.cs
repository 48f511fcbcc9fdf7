/*
 * Runs a routine on behalf of an operation. Start hands Drive to the component; Drive moves the
 * inner routine one step at a time through Advance, looks at what it yields, and leaves on
 * cancellation, an accepted value, an error or the routine's own end. Each of these sets the
 * status first, then the inner routine is disposed, and Finish runs the callbacks last.
 */
using System;
using System.Collections;
using Engine;

namespace Ardun;

public partial class Operation
{
    protected void Start(Component behaviour, IEnumerator routine, CancellationToken cancellationToken, Func<object, bool>? returnChecker)
    {
        behaviour.StartRoutine(Drive(routine, cancellationToken, returnChecker));
        // Drive may already have ended inside StartRoutine, and its final status must stand.
        if (!IsCompleted) Status = OperationStatus.WaitingToRun;
    }

    /// <summary>Advances the routine and turns each of its ends into the operation's end.</summary>
    IEnumerator Drive(IEnumerator inner, CancellationToken cancellationToken, Func<object, bool>? returnChecker)
    {
        try
        {
            var suppressErrorLog = false;
            while (true)
            {
                // The token is looked at only between steps and is not handed to a nested routine.
                if (cancellationToken.IsCancellationRequested)
                {
                    Fail(new OperationCanceledException());
                    break;
                }
                Status = OperationStatus.Running;
                if (!Advance(inner, suppressErrorLog)) break;
                Status = OperationStatus.WaitingToRun;

                var yielded = inner.Current;
                var examined = yielded;
                if (yielded is Progress report)
                {
                    // ReportProgress fills one shared instance, so its values are taken before
                    // another routine can overwrite them.
                    Progress = report.Value;
                    examined = report.Current;
                    report.Current = null;
                }
                else if (yielded == SuppressErrorLog)
                {
                    suppressErrorLog = true;
                    examined = null;
                }

                if (examined != null && returnChecker?.Invoke(examined) == true)
                {
                    Status = OperationStatus.WaitingForChildrenToComplete;
                    break;
                }
                // Reads as (not IEnumerator) or Operation: an operation is an enumerator too, but
                // is waited for, not run.
                if (examined is not IEnumerator or Operation)
                {
                    yield return yielded;
                    continue;
                }
                var nested = ScriptRunner.Run((IEnumerator)examined);
                yield return nested;
                if (nested.Exception != null)
                {
                    Fail(inner, nested.Exception, suppressErrorLog);
                    break;
                }
            }
        }
        finally
        {
            // A routine that ends before its time still cleans up: named locks and shields depend on it.
            if (inner is IDisposable disposable) Guard.Run(disposable.Dispose);
        }
        Finish();
    }

    /// <summary>False when the routine has ended, well or not; the status then says how.</summary>
    bool Advance(IEnumerator inner, bool suppressErrorLog)
    {
        // C# forbids yield return inside a try with a catch, so the catching step lives apart from
        // Drive.
        try
        {
            if (inner.MoveNext()) return true;
            Status = OperationStatus.WaitingForChildrenToComplete;
        }
        catch (Exception error)
        {
            Fail(inner, error, suppressErrorLog);
        }
        return false;
    }

    void Fail(IEnumerator inner, Exception error, bool suppressErrorLog)
    {
        // Reading Result of a failed operation throws an aggregate; its first error is passed on
        // without a log entry here.
        if (error is AggregateException { InnerException: { } first })
        {
            error = first;
        }
        else if (error is not OperationCanceledException)
        {
            Log.Warning($"Coroutine Failed: {inner.GetType()}");
            if (!suppressErrorLog) Log.Warning(error.ToString());
        }
        Fail(error);
    }
}
