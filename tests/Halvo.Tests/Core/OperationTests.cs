/*
 * Pins down how operations end, by result, failure or cancellation, and in what order those who
 * wait hear of it. Completion sources end an operation by hand, ScriptRunner drives one from an
 * iterator, and work crosses threads through AsyncHelper and the dispatcher. Frames lets the host
 * go on, so the frame counts are part of what is expected: an outcome read without it must be
 * there at once. Warnings holds what was logged meanwhile.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Threading;
using Ardun;
using Ardun.Threading;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class OperationTests : HostTest
{
    [Fact]
    public void FailingContinuationEndsTheOthersButEveryCallbackRuns()
    {
        // Two delegates throw, C2 and K1, and two warnings are expected. The throw in C2 turns the
        // result 7 into Faulted: C3 and the continuation that C1 added are dropped, while K2 still
        // runs after the throw in K1 and sees the final status.
        var steps = new List<string>();
        var source = new OperationCompletionSource<int>();
        var operation = source.Operation;
        operation.ContinueWith(o =>
        {
            // Continuations run before the operation is final, so the status still waits for
            // children although the result can be read.
            steps.Add($"C1 {o.Status} {o.Result}");
            o.ContinueWith(_ => steps.Add("late"));
        });
        operation.ContinueWith(_ => throw new IOException("C2"));
        operation.ContinueWith(_ => steps.Add("C3"));
        operation.OnCompleted(o => throw new IOException($"K1 {o.Status}"));
        operation.OnCompleted(o => steps.Add($"K2 {o.Status} {o.Exception!.Message}"));

        source.SetResult(7);

        Assert.Equal(["C1 WaitingForChildrenToComplete 7", "K2 Faulted C2"], steps);
        Assert.Equal(2, Warnings.Count);
        Assert.Equal("Operation is already completed.", Assert.Throws<InvalidOperationException>(() => source.SetResult(8)).Message);
    }

    [Fact]
    public void ContinuationAddedByAContinuationRuns()
    {
        var steps = new List<string>();
        var source = new OperationCompletionSource();
        source.Operation.ContinueWith(o => o.ContinueWith(_ => steps.Add("inner")));
        // No frame passes before the check, so this call itself must run the inner continuation,
        // which is added while the outer one runs.
        source.SetCompleted();
        Assert.Equal(["inner"], steps);
    }

    [Fact]
    public void CancelledHolderGivesItsNamedLockBack()
    {
        var token = new CancellationToken();
        var holder = ScriptRunner.Run(Hold(), token);
        // Run has already gone to the first yield of Hold; otherwise the lock would still be free
        // here.
        Assert.False(CoroutineLock.TryObtain("bundle", out _));
        Frames(2);
        token.Cancel();
        Frames(1);
        Assert.Equal(OperationStatus.Canceled, holder.Status);
        Assert.True(CoroutineLock.TryObtain("bundle", out _));

        static IEnumerator Hold()
        {
            CoroutineLock.TryObtain("bundle", out var name);
            try
            {
                while (true) yield return null;
            }
            finally
            {
                // Hold loops without end, so this is reached by disposing of the iterator.
                // Cancelling has to do that, or the second TryObtain would fail.
                name.Release();
            }
        }
    }

    [Fact]
    public void FirstAcceptedValueEndsTheRoutine()
    {
        var reached = 0;
        var operation = ScriptRunner.Run<int>(Steps());
        Assert.Equal("The operation is not completed.", Assert.Throws<InvalidOperationException>(() => operation.Result).Message);
        // The first step runs inside of Run, so the progress is there before a frame passes.
        Assert.Equal(0.5f, operation.Progress);
        Frames(3);
        Assert.Equal((7, 1f, 2), (operation.Result, operation.Progress, reached));

        IEnumerator Steps()
        {
            yield return Operation.ReportProgress(0.5f, "no number");
            reached = 1;
            yield return null;
            reached = 2;
            // For an int operation a progress report or null is a mere step, and an int is the
            // result. The 7 ends the routine here: reached stays 2 and the progress goes from 0.5
            // to 1.
            yield return 7;
            reached = 3;
            yield return 8;
        }
    }

    /// <summary>
    /// A nested failure becomes the parent's own outcome. Of an aggregate the first inner exception
    /// is taken, for a cancellation no message is compared, and yielding SuppressErrorLog brings
    /// the warnings from 4 down to 3.
    /// </summary>
    [Theory]
    [InlineData("plain", OperationStatus.Faulted, "broken", 4)]
    [InlineData("quiet", OperationStatus.Faulted, "broken", 3)]
    [InlineData("aggregate", OperationStatus.Faulted, "inner", 2)]
    [InlineData("cancel", OperationStatus.Canceled, null, 0)]
    public void FailureOfANestedRoutineEndsItsParent(string kind, OperationStatus status, string? message, int warnings)
    {
        var operation = ScriptRunner.Run(Parent());
        Frames(3);
        Assert.Equal(status, operation.Status);
        if (message != null) Assert.Equal(message, operation.Exception!.Message);
        Assert.Equal(warnings, Warnings.Count);

        IEnumerator Parent()
        {
            yield return Child();
            // If the parent were resumed, this exception would take the place of the child's, and
            // the status or the message would no longer match.
            Assert.Fail("the parent went on");
        }

        IEnumerator Child()
        {
            // Puts the throw into a later frame, outside of the call to Run.
            yield return null;
            if (kind == "quiet") yield return Operation.SuppressErrorLog;
            throw kind switch
            {
                "aggregate" => new AggregateException(new IOException("inner"), new IOException("second")),
                "cancel" => new OperationCanceledException(),
                _ => new IOException("broken"),
            };
        }
    }

    [Fact]
    public void AwaitedOperationsFailureIsLeftToTheWaiter()
    {
        var failed = Operation.Fault(new IOException("x"));
        var seen = ScriptRunner.Run<string>(Wait());
        Frames(1);
        Assert.Equal("Faulted", seen.Result);

        IEnumerator Wait()
        {
            // A yielded operation, unlike a yielded iterator, does not pass its failure on: the
            // routine resumes and can look at the status, here to make its string result of it.
            yield return failed;
            yield return failed.Status.ToString();
        }
    }

    [Fact]
    public void JoinTakesTheWorstOutcome()
    {
        // Joins of finished operations need no frame, and without a fault they give the shared
        // instances back. Faults outweigh a cancellation: of the three operations below, the
        // errors a and b land in the aggregate.
        Assert.Same(Operation.Completed, Operation.WaitAll([]));
        Assert.Same(Operation.Canceled, Operation.WaitAll([Operation.Completed, Operation.Canceled]));
        var finished = Operation.WaitAll([Operation.Canceled, Operation.Fault(new IOException("a")), Operation.Fault(new IOException("b"))]);
        Assert.Equal("One or more errors occurred. (a) (b)", Assert.IsType<AggregateException>(finished.Exception).Message);

        var first = new OperationCompletionSource<int>();
        var second = new OperationCompletionSource();
        var joined = Operation.WaitAll([first.Operation, second.Operation]);
        first.SetException(new IOException("late"));
        Frames(2);
        // The first has failed, yet the join goes on waiting for the second. Its single error then
        // comes out with its own message, without an aggregate around it.
        Assert.Equal(OperationStatus.WaitingToRun, joined.Status);
        second.TrySetCanceled();
        Frames(1);
        Assert.Equal((OperationStatus.Faulted, "late"), (joined.Status, joined.Exception!.Message));
        Assert.Empty(Warnings);
    }

    [Fact]
    public void ChainedStepsPassFailuresThroughUnlessTheyLookAtThem()
    {
        Assert.Equal(6, Operation<int>.Complete(3).Select(o => o.Result * 2).Result);

        var source = new OperationCompletionSource<int>();
        // Reading Result of a failed operation passes the same exception instance on. The other
        // two selectors do not read it and so decide the outcome themselves: -1 and cancelled. An
        // operation that a selector returns is unwrapped.
        var value = source.Operation.Select(o => o.Result * 2);
        var rescued = source.Operation.Select(o => o.Success ? o : Operation<int>.Complete(-1));
        var cancelled = source.Operation.Select(_ => Operation.Canceled);
        var error = new IOException("gone");
        source.SetException(error);
        Frames(2);
        Assert.Same(error, value.Exception);
        Assert.Equal(-1, rescued.Result);
        Assert.True(cancelled.IsCanceled);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void WorkersOutcomeArrivesUnchangedAndUnlogged()
    {
        var main = Environment.CurrentManagedThreadId;
        var error = new IOException("worker");
        var value = AsyncHelper.RunAsOperation(() => Environment.CurrentManagedThreadId);
        var nothing = AsyncHelper.RunAsOperation<string?>(() => null);
        // A lambda that does nothing but throw gives no type to infer, so this takes the overload
        // without a result.
        var failed = AsyncHelper.RunAsOperation(() => throw error);
        var cancelled = AsyncHelper.RunAsOperation<int>(() => throw new OperationCanceledException());
        Wait(() => value.IsCompleted && nothing.IsCompleted && failed.IsCompleted && cancelled.IsCompleted);
        Assert.NotEqual(main, value.Result);
        Assert.Null(nothing.Result);
        Assert.Same(error, failed.Exception);
        Assert.True(cancelled.IsCanceled);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void LongChainOfOperationsCostsFewFrames()
    {
        var source = new OperationCompletionSource<int>();
        var last = source.Operation;
        for (var i = 0; i < 8; i++) last = last.Select(o => o);
        Frames(1);
        source.SetResult(1);
        // One frame has to carry the result through eight links; at a frame per link, reading
        // Result would throw because the operation is not completed.
        Frames(1);
        Assert.Equal(1, last.Result);
    }

    [Fact]
    public void MainThreadTakesWorkFromOthersWithinItsShareOfAFrame()
    {
        var dispatcher = Dispatcher.Current;
        var done = 0;
        Operation? last = null;
        var other = new Thread(() =>
        {
            for (var i = 0; i < 3; i++)
            {
                last = dispatcher.InvokeAsync(
                    _ =>
                    {
                        dispatcher.VerifyAccess();
                        Thread.Sleep(5);
                        done++;
                    },
                    null);
            }
            Assert.Throws<InvalidOperationException>(dispatcher.VerifyAccess);
        });
        other.Start();
        // InvokeAsync has to return without waiting, as the main thread is blocked here and runs
        // nothing. After Join, last can be read without a race.
        other.Join();
        Frames(1);
        // Three pieces of 5 ms are too much for one frame: it does at least one and leaves at
        // least one. Even at one per frame, two more frames finish the three.
        Assert.InRange(done, 1, 2);
        Frames(2);
        Assert.Equal((3, OperationStatus.RanToCompletion), (done, last!.Status));
    }
}
