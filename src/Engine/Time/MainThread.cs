using System;
using System.Collections.Concurrent;
using System.Threading;

namespace Engine;

/// <summary>The thread that owns scenes, interface and game code. Workers hand their results over with <see cref="Post"/>.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> queue = new();
    static Thread? owner;

    public static bool IsCurrent => owner == null || owner == Thread.CurrentThread;

    /// <summary>Runs the action in the input phase of the next frame. May be called from any thread.</summary>
    public static void Post(Action action) => queue.Enqueue(action);

    internal static void Claim()
    {
        owner = Thread.CurrentThread;
        queue.Clear();
    }

    internal static void Require(Type type)
    {
        if (!IsCurrent) throw new InvalidOperationException($"{type.Name} can only be created on the main thread.");
    }

    internal static void RunPosted()
    {
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var action); left--) Guard.Run(action);
    }
}
