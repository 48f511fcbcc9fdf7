using System;
using System.Collections.Generic;

namespace Ardun.Scene;

/// <summary>The state objects of the screens, one of each type.</summary>
public sealed partial class SceneManager
{
    readonly Dictionary<Type, StateBase> states = [];

    /// <summary>Takes the place of a state of the same type.</summary>
    public void RegisterState<T>(T state) where T : StateBase
    {
        UnregisterState<T>();
        states[typeof(T)] = state;
    }

    public void UnregisterState<T>() where T : StateBase
    {
        if (states.Remove(typeof(T), out var state)) state.Dispose();
    }

    public void UnregisterStateAll()
    {
        foreach (var state in states.Values) state.Dispose();
        states.Clear();
    }

    public T GetState<T>() where T : StateBase =>
        states.TryGetValue(typeof(T), out var state) ? (T)state : throw new ArgumentException($"Not regesitered '{typeof(T)}'");

    public bool IsStateRegistered<T>() where T : StateBase => states.ContainsKey(typeof(T));
}
