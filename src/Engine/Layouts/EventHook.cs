using System;
using System.Collections.Generic;
using System.Reflection;

namespace Engine;

/// <summary>
/// An event that layouts can bind to methods and code can listen to. Both lists bear changes while it is being raised.
/// </summary>
public class EventHook : ICopiedValue
{
    List<BoundCall>? bound;
    Action[] listeners = [];

    /// <summary>How many methods the layout has bound.</summary>
    public int BoundCount => bound?.Count ?? 0;

    public bool HasListeners => BoundCount > 0 || listeners.Length > 0;

    public void Add(Action listener) => listeners = [.. listeners, listener];

    public void Remove(Action listener)
    {
        var index = Array.LastIndexOf(listeners, listener);
        if (index >= 0) listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    /// <summary>Removes what code has added; what the layout binds stays.</summary>
    public virtual void Clear() => listeners = [];

    public void Raise()
    {
        RaiseBound(null);
        RaiseListeners();
    }

    internal void Bind(BoundCall call) => (bound ??= []).Add(call);

    protected void RaiseBound(object? handed)
    {
        if (bound == null) return;
        for (var i = 0; i < bound.Count; i++) bound[i].Invoke(handed);
    }

    protected void RaiseListeners()
    {
        foreach (var listener in listeners) Guard.Run(listener);
    }

    object ICopiedValue.CopyFor(Copier copier)
    {
        var copy = (EventHook)Activator.CreateInstance(GetType())!;
        if (bound != null)
            foreach (var call in bound) copy.Bind(call with { Target = (Component)copier.Map(call.Target)!, Argument = copier.Map(call.Argument) });
        return copy;
    }
}

/// <summary>An event that hands over a value; listeners may take it or leave it.</summary>
public sealed class EventHook<T> : EventHook
{
    Action<T>[] takers = [];

    public void Add(Action<T> listener) => takers = [.. takers, listener];

    public void Remove(Action<T> listener)
    {
        var index = Array.LastIndexOf(takers, listener);
        if (index >= 0) takers = [.. takers[..index], .. takers[(index + 1)..]];
    }

    public override void Clear()
    {
        base.Clear();
        takers = [];
    }

    public void Raise(T value)
    {
        if (BoundCount > 0) RaiseBound(value);
        foreach (var taker in takers) Guard.Run(taker, value);
        RaiseListeners();
    }
}

/// <summary>A method that a layout has bound to an event, with its constant argument if one is written.</summary>
internal sealed record BoundCall(Component Target, MethodInfo Method, bool HasConstant, object? Argument)
{
    readonly int parameters = Method.GetParameters().Length;

    public void Invoke(object? handed)
    {
        if (Target.IsGone()) return;
        try
        {
            Method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, parameters == 0 ? null : [HasConstant ? Argument : handed], null);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
