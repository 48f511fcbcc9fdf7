using System;
using System.Collections;
using System.Threading;
using Engine;

namespace Ardun.Threading;

/// <summary>Turns work on pool threads, and the engine's own requests, into operations. The work must not touch engine objects.</summary>
public static class AsyncHelper
{
    public static Operation RunAsOperation(Action action) => RunAsOperation(_ => action(), null);

    public static Operation RunAsOperation(Action<object?> action, object? state)
    {
        ArgumentNullException.ThrowIfNull(action);
        return RunAsOperation<object?>(
            argument =>
            {
                action(argument);
                return null;
            },
            state);
    }

    public static Operation<TResult> RunAsOperation<TResult>(Func<TResult> func) => RunAsOperation(_ => func(), null);

    public static Operation<TResult> RunAsOperation<TResult>(Func<object?, TResult> func, object? state)
    {
        ArgumentNullException.ThrowIfNull(func);
        var work = new Work<TResult>(func, state);
        var operation = work.Operation;
        ThreadPool.UnsafeQueueUserWorkItem(work, preferLocal: false);
        return operation;
    }

    public static Operation<TRequest> AsOperation<TRequest>(this TRequest request) where TRequest : Request =>
        request.AsOperation(CancellationToken.None);

    public static Operation<TRequest> AsOperation<TRequest>(this TRequest request, CancellationToken cancellationToken) where TRequest : Request =>
        request.AsOperation(static finished => finished, cancellationToken);

    public static Operation<TResult> AsOperation<TRequest, TResult>(
        this TRequest operation, Func<TRequest, TResult> resultSelector, CancellationToken cancellationToken) where TRequest : Request
    {
        ArgumentNullException.ThrowIfNull(operation);
        ArgumentNullException.ThrowIfNull(resultSelector);
        if (cancellationToken.IsCancellationRequested) return Operation<TResult>.Canceled;
        return operation.Done
            ? Operation<TResult>.Complete(resultSelector(operation))
            : ScriptRunner.Run<TResult>(WaitForRequest(operation, resultSelector, cancellationToken));
    }

    static IEnumerator WaitForRequest<TRequest, TResult>(
        TRequest request, Func<TRequest, TResult> resultSelector, CancellationToken cancellationToken) where TRequest : Request
    {
        while (true)
        {
            cancellationToken.ThrowIfCancellationRequested();
            if (request.Done) break;
            yield return Operation.ReportProgress(request.Progress);
        }
        yield return resultSelector(request);
    }

    sealed class Work<TResult>(Func<object?, TResult> func, object? state) : IThreadPoolWorkItem
    {
        readonly OperationCompletionSource<TResult> source = new();
        readonly EngineHost host = EngineHost.Current;

        public Operation<TResult> Operation => source.Operation;

        public void Execute()
        {
            try
            {
                var result = func(state);
                Finish(() => source.SetResult(result));
            }
            catch (Exception error)
            {
                Finish(() => source.SetException(error));
            }
        }

        /// <summary>A program that has ended meanwhile is told nothing, nor is the next one.</summary>
        void Finish(Action tell) => MainThread.Post(() =>
        {
            if (EngineHost.Current == host) tell();
        });
    }
}
