using System;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls by name, for services that only know names.</summary>
public static class Messages
{
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> methods = new();
    static readonly Func<(Type, string), MethodInfo?> find = Find;

    /// <summary>Calls a public method on the components of a named object in the next input phase. Unknown targets are ignored. Any thread.</summary>
    public static void Send(string objectName, string method, string text = "") =>
        MainThread.Post(() => Deliver(objectName, method, text));

    static void Deliver(string objectName, string method, string text)
    {
        if (World.FindObject(objectName) is not { } target) return;
        foreach (var component in new System.Collections.Generic.List<Component>(target.Components)) Call(component, method, text);
    }

    /// <summary>Calls a public method with a text, or without argument if it takes none. False if there is no such method.</summary>
    public static bool Call(Component component, string method, string text)
    {
        if (methods.GetOrAdd((component.GetType(), method), find) is not { } target) return false;
        Invoke(component, target, text);
        return true;
    }

    static void Invoke(Component component, MethodInfo target, string text) =>
        Guard.Run(() => target.Invoke(component, BindingFlags.DoNotWrapExceptions, null, target.GetParameters().Length == 0 ? null : [text], null));

    static MethodInfo? Find((Type Type, string Method) wanted)
    {
        const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
        return wanted.Type.GetMethod(wanted.Method, Public, [typeof(string)]) ?? wanted.Type.GetMethod(wanted.Method, Public, Type.EmptyTypes);
    }
}
