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

    /// <summary>The type of what is handed over; null if nothing is.</summary>
    internal virtual Type? Handed => null;

    /// <summary>How many methods the layout has bound.</summary>
    public int BoundCount => bound?.Count ?? 0;

    public bool HasListeners => BoundCount > 0 || Listeners.Length > 0;

    /// <summary>What code has added, in that order.</summary>
    private protected Delegate[] Listeners { get; private set; } = [];

    public void Add(Action listener) => AddListener(listener);

    public void Remove(Action listener) => RemoveListener(listener);

    /// <summary>Removes what code has added; what the layout binds stays.</summary>
    public void Clear() => Listeners = [];

    public void Raise()
    {
        RaiseBound(null);
        foreach (var listener in Listeners) Tell(listener);
    }

    internal void Bind(BoundCall call) => (bound ??= []).Add(call);

    private protected void AddListener(Delegate listener) => Listeners = [.. Listeners, listener];

    private protected void RemoveListener(Delegate listener)
    {
        var index = Array.LastIndexOf(Listeners, listener);
        if (index >= 0) Listeners = [.. Listeners[..index], .. Listeners[(index + 1)..]];
    }

    private protected void RaiseBound(object? handed)
    {
        if (bound == null) return;
        for (var i = 0; i < bound.Count; i++) bound[i].Invoke(handed);
    }

    private protected virtual void Tell(Delegate listener) => Guard.Run((Action)listener);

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
    internal override Type? Handed => typeof(T);

    public void Add(Action<T> listener) => AddListener(listener);

    public void Remove(Action<T> listener) => RemoveListener(listener);

    public void Raise(T value)
    {
        if (BoundCount > 0) RaiseBound(value);
        foreach (var listener in Listeners) Tell(listener, value);
    }

    private protected override void Tell(Delegate listener) => Tell(listener, default!);

    static void Tell(Delegate listener, T value)
    {
        if (listener is Action<T> taker) Guard.Run(taker, value);
        else Guard.Run((Action)listener);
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
