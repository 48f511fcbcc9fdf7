/*
 * Serves all typed pools: it collects their shutdown actions and finds the activator that sets up
 * a pool.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;

namespace Ardun.Collections;

public static class ObjectPool
{
    static readonly List<Action> ShutdownList = [];

    public static void RegisterShutdown(Action shutdown)
    {
        lock (ShutdownList) ShutdownList.Add(shutdown);
    }

    /// <summary>Empties every pool that was ever used; a pool starts anew at its next use.</summary>
    public static void ShutdownAll()
    {
        Action[] actions;
        // Copied so that the actions, which take the pools' own locks, run without this one held.
        lock (ShutdownList) actions = [.. ShutdownList];
        foreach (var shutdown in actions) shutdown();
    }

    internal static void InitializePool<T>()
    {
        // The last matching attribute wins; without one nothing happens and the calling pool
        // throws.
        var entry = typeof(T).Assembly.GetCustomAttributes<PoolActivatorAttribute>().LastOrDefault(a => a.Target == typeof(T));
        if (entry != null) Activator.CreateInstance(entry.Activator, nonPublic: true);
    }
}
