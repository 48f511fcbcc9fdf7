using System;
using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>
/// A routine that advances exactly when its owner says so. What it yields means the same as for the engine's routines, but a
/// dropped one is left where it stands: no clean-up runs.
/// </summary>
public sealed class UserCoroutine : IDisposable
{
    readonly Stack<IEnumerator> stack = new(4);
    IEnumerator? next;
    IWaitable? wait;
    WaitState waitState;

    public UserCoroutine() { }

    public UserCoroutine(IEnumerator root) => Start(root);

    public bool IsEmpty => stack.Count == 0;

    public bool IsDisposed { get; private set; }

    /// <summary>Runs the first step at once.</summary>
    public void Start(IEnumerator root)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        stack.Push(root);
        MoveNext();
    }

    /// <summary>What follows when everything before it has finished, within the same step.</summary>
    public void SetNext(IEnumerator root)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        if (IsEmpty) stack.Push(root);
        else next = root;
    }

    /// <summary>One step; false when nothing is left to run.</summary>
    public bool MoveNext()
    {
        if (wait != null)
        {
            if (!wait.IsOver(ref waitState)) return true;
            wait = null;
        }
        while (stack.Count > 0)
        {
            var top = stack.Peek();
            if (!top.MoveNext())
            {
                if (IsDisposed) return false;
                stack.Pop();
                if (stack.Count > 0 || next == null) continue;
                stack.Push(next);
                next = null;
            }
            else if (IsDisposed)
            {
                return false;
            }
            else if (top.Current is IEnumerator nested)
            {
                stack.Push(nested);
            }
            else
            {
                if (top.Current is IWaitable waitable) Begin(waitable);
                return true;
            }
        }
        return false;
    }

    /// <summary>Up to so many steps; false as soon as nothing is left to run.</summary>
    public bool MoveNext(int count)
    {
        for (var i = 0; i < count; i++)
        {
            if (!MoveNext()) return false;
        }
        return true;
    }

    public void Dispose()
    {
        IsDisposed = true;
        stack.Clear();
        next = null;
        wait = null;
    }

    /// <summary>Waits in game time.</summary>
    public static IEnumerator CoWait(float seconds)
    {
        var until = Time.Now + seconds;
        while (Time.Now < until) yield return null;
    }

    /// <summary>Runs the routines side by side until all have finished.</summary>
    public static IEnumerator CoWait(IEnumerable<IEnumerator?> enumerators)
    {
        var running = new List<UserCoroutine>();
        foreach (var enumerator in enumerators)
        {
            if (enumerator != null) running.Add(new UserCoroutine(enumerator));
        }
        while (true)
        {
            var isAnyLeft = false;
            foreach (var coroutine in running) isAnyLeft |= coroutine.MoveNext();
            if (!isAnyLeft) yield break;
            yield return null;
        }
    }

    void Begin(IWaitable waitable)
    {
        wait = waitable;
        waitState = default;
        waitable.Begin(ref waitState);
    }
}
