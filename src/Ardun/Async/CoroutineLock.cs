using System;
using System.Collections.Generic;
using Engine;

namespace Ardun;

/// <summary>
/// A named lock between routines of the main thread: ask for it once a frame until it is given, release it in the clean-up.
/// </summary>
public readonly struct CoroutineLock
{
    static readonly Dictionary<string, CoroutineLock> ObtainedLocks = [];
    static int nextId = 1;
    readonly int id;

    static CoroutineLock() => EngineHost.Reset += ObtainedLocks.Clear;

    CoroutineLock(int id) => this.id = id;

    public static bool TryObtain(string name, out CoroutineLock coroutineLock)
    {
        if (string.IsNullOrEmpty(name)) throw new ArgumentException("name cannot be empty.");
        coroutineLock = default;
        if (ObtainedLocks.ContainsKey(name)) return false;
        coroutineLock = new CoroutineLock(nextId++);
        ObtainedLocks.Add(name, coroutineLock);
        return true;
    }

    public void Release()
    {
        foreach (var (name, obtained) in ObtainedLocks)
        {
            if (obtained.id != id) continue;
            ObtainedLocks.Remove(name);
            return;
        }
    }
}
