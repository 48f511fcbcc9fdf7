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

    readonly Thread thread = Thread.CurrentThread;
    readonly Stopwatch timer = new();
    readonly Queue<Item> executionQueue = new();

    static Dispatcher() => EngineHost.Reset += () => main = null;

    Dispatcher() { }

    public static Dispatcher Current
    {
        get
        {
            ofThread ??= new Dispatcher();
            if (main == null) RunMain(ofThread);
            return ofThread;
        }
    }

    public bool CheckAccess() => Thread.CurrentThread == thread;

    public void VerifyAccess()
    {
        if (!CheckAccess()) throw new InvalidOperationException("Do not have access to the Dispatcher.");
    }

    /// <summary>Callable from any thread; the operation ends when the action has run.</summary>
    public Operation InvokeAsync(Action<object?> action, object? state)
    {
        ArgumentNullException.ThrowIfNull(action);
        var item = new Item(action, state, new OperationCompletionSource());
        var operation = item.Source.Operation;
        lock (executionQueue) executionQueue.Enqueue(item);
        return operation;
    }

    /// <summary>Runs queued work until the queue is empty or the frame's share of time is spent.</summary>
    internal void MainLoopUpdate()
    {
        timer.Restart();
        while (ExecuteOne() && timer.ElapsedMilliseconds <= MaxMillisecondsPerPass) { }
        timer.Stop();
    }

    static void RunMain(Dispatcher dispatcher)
    {
        main = dispatcher;
        try
        {
            new CoreComponent().GameUpdated += dispatcher.MainLoopUpdate;
            SynchronizationContext.SetSynchronizationContext(new DispatcherSynchronizationContext(dispatcher));
        }
        catch (Exception)
        {
            main = null; // not the engine's thread: the next asker tries again
        }
    }

    bool ExecuteOne()
    {
        Item item;
        lock (executionQueue)
        {
            if (!executionQueue.TryDequeue(out item)) return false;
        }
        try
        {
            item.Action(item.State);
        }
        catch (Exception error)
        {
            item.Source.SetException(error);
            return true;
        }
        item.Source.SetCompleted();
        return true;
    }

    readonly record struct Item(Action<object?> Action, object? State, OperationCompletionSource Source);
}
