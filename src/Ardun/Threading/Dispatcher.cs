using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Threading;
using Engine;

namespace Ardun.Threading;

/// <summary>
/// A queue of work bound to one thread. The first one made on the main thread is pumped once a frame; other threads hand
/// their work to it.
/// </summary>
public sealed class Dispatcher
{
    const int MaxMillisecondsPerPass = 8;

    [ThreadStatic] static Dispatcher? ofThread;
    static Dispatcher? main;

    readonly Stopwatch timer = new();
    readonly Queue<DispatcherItem> executionQueue = new();

    static Dispatcher() => EngineHost.Reset += () => main = null;

    Dispatcher() => DispatcherStore.Add(this);

    public enum DelegateType
    {
        Action = 0,

        /// <summary>With the state as its argument.</summary>
        ActionState = 1,
    }

    public Thread Thread { get; } = Thread.CurrentThread;

    public static Dispatcher Current
    {
        get
        {
            ofThread ??= new Dispatcher();
            RunMain(ofThread);
            return ofThread;
        }
    }

    public static Dispatcher RunMain() => Current;

    /// <summary>Has the dispatcher pumped from now on, unless another one is already.</summary>
    public static void RunMain(Dispatcher dispatcher)
    {
        if (main != null) return;
        main = dispatcher;
        try
        {
            new DispatcherUpdateManager().MainLoopUpdate += dispatcher.MainLoopUpdate;
            SynchronizationContext.SetSynchronizationContext(new DispatcherSynchronizationContext(dispatcher));
        }
        catch (Exception)
        {
            main = null; // not the engine's thread: the next asker tries again
        }
    }

    public bool CheckAccess() => Thread.CurrentThread == Thread;

    public void VerifyAccess()
    {
        if (!CheckAccess()) throw new InvalidOperationException("Do not have access to the Dispatcher.");
    }

    /// <summary>Callable from any thread; the operation ends when the action has run.</summary>
    public Operation InvokeAsync(Action<object?> action, object? state)
    {
        ArgumentNullException.ThrowIfNull(action);
        var source = new OperationCompletionSource();
        var operation = source.Operation;
        EnqueueOperation(action, DelegateType.ActionState, state, source);
        return operation;
    }

    /// <summary>Callable from any thread; the source is finished when the action has run.</summary>
    public DispatcherItem EnqueueOperation(Delegate action, DelegateType type, object? state, OperationCompletionSource source)
    {
        var item = new DispatcherItem(action, type, state, source);
        lock (executionQueue) executionQueue.Enqueue(item);
        return item;
    }

    /// <summary>Runs queued work until the queue is empty or the frame's share of time is spent.</summary>
    internal void MainLoopUpdate()
    {
        timer.Restart();
        while (ExecuteOne() && timer.ElapsedMilliseconds <= MaxMillisecondsPerPass) { }
        timer.Stop();
    }

    bool ExecuteOne()
    {
        DispatcherItem? item;
        lock (executionQueue)
        {
            if (!executionQueue.TryDequeue(out item)) return false;
        }
        try
        {
            if (item.Type == DelegateType.Action) ((Action)item.Delegate)();
            else ((Action<object?>)item.Delegate)(item.State);
        }
        catch (Exception error)
        {
            item.Source.SetException(error);
            return true;
        }
        item.Source.SetCompleted();
        return true;
    }

    public sealed record DispatcherItem(Delegate Delegate, DelegateType Type, object? State, OperationCompletionSource Source);
}
