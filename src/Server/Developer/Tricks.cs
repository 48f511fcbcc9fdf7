using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>The tricks that wait for their request, by path.</summary>
sealed class Tricks
{
    public sealed record Waiting(Trick Trick, int Value)
    {
        public int Times { get; set; }

        /// <returns>Null when the request is to be carried out.</returns>
        public Reply? Reply(long time) => Trick switch
        {
            Trick.Error => Server.Reply.Failure(time, Value),
            Trick.Retry => Server.Reply.Failure(time, Error.Busy),
            Trick.Status => Server.Reply.Failure(time, Error.Fault, status: Value),
            _ => null,
        };
    }

    /// <summary>Stands for whichever request comes next.</summary>
    public const string Any = "*";

    readonly Dictionary<string, Queue<Waiting>> waiting = [];

    public void Add(string path, Trick trick, int value, int times)
    {
        lock (waiting)
        {
            if (!waiting.TryGetValue(path, out var queue)) waiting[path] = queue = new();
            queue.Enqueue(new Waiting(trick, value) { Times = times });
        }
    }

    /// <summary>Told the path of each call, on the thread that answers it.</summary>
    public event Action<string>? Called;

    public Waiting? Next(string path)
    {
        Called?.Invoke(path);
        lock (waiting) return Take(path) ?? Take(Any);
    }

    Waiting? Take(string path)
    {
        if (!waiting.TryGetValue(path, out var queue) || !queue.TryPeek(out var next)) return null;
        if (--next.Times <= 0) queue.Dequeue();
        return next;
    }

    /// <summary>False once the last one of the path has met its request.</summary>
    public bool IsWaiting(string path)
    {
        lock (waiting) return waiting.TryGetValue(path, out var queue) && queue.Count > 0;
    }

    public void Clear()
    {
        lock (waiting) waiting.Clear();
    }
}
