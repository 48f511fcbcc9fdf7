using System;
using System.Collections;
using System.Collections.Generic;

namespace Halvo;

/// <summary>Advances a set of routines together. Steps may start and stop routines of their own executor.</summary>
public sealed class UserCoroutineExecutor : IPerFrameUpdatable
{
    static readonly Predicate<UserCoroutine> HasEnded = coroutine => coroutine.IsDisposed;

    readonly List<UserCoroutine> coroutines = [];

    public bool IsDisposed { get; private set; }

    /// <summary>Runs the first step at once; the next comes with the next pass.</summary>
    public UserCoroutine Start(IEnumerator enumerator)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        var coroutine = new UserCoroutine(enumerator);
        coroutines.Add(coroutine);
        return coroutine;
    }

    public void Stop(UserCoroutine coroutine)
    {
        if (coroutines.Contains(coroutine)) coroutine.Dispose();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        var count = coroutines.Count;
        for (var i = 0; i < count && !IsDisposed; i++)
        {
            var coroutine = coroutines[i];
            if (!coroutine.IsDisposed && !coroutine.MoveNext()) coroutine.Dispose();
        }
        coroutines.RemoveAll(HasEnded);
    }

    /// <summary>Runs one pass a step until every routine has finished.</summary>
    public IEnumerator CoWaitAll()
    {
        while (true)
        {
            UpdatePerFrame(0);
            if (coroutines.Count == 0) yield break;
            yield return null;
        }
    }

    public void Dispose()
    {
        IsDisposed = true;
        foreach (var coroutine in coroutines) coroutine.Dispose();
    }
}
