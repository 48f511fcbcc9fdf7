using System;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>One object of a phone service.</summary>
public sealed class PhoneObject : IDisposable
{
    const BindingFlags Calls = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.InvokeMethod | BindingFlags.DoNotWrapExceptions;

    readonly string name;

    internal PhoneObject(string name, object? target)
    {
        this.name = name;
        Target = target;
    }

    /// <summary>The object behind the name; null for a service that only logs.</summary>
    public object? Target { get; }

    public void Call(string method, params object?[] arguments) => Invoke(method, arguments);

    /// <summary>Null answers give the default value; numbers are converted.</summary>
    public T? Call<T>(string method, params object?[] arguments) => Invoke(method, arguments) switch
    {
        null => default,
        T result => result,
        var other => (T)Convert.ChangeType(other, typeof(T), CultureInfo.InvariantCulture),
    };

    public void Dispose() => (Target as IDisposable)?.Dispose();

    object? Invoke(string method, object?[] arguments)
    {
        if (Target != null) return Target.GetType().InvokeMember(method, Calls, null, Target, arguments, CultureInfo.InvariantCulture);
        Log.Info($"{name}.{method}({string.Join(", ", arguments)})");
        return null;
    }
}
