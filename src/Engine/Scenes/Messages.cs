using System;
using System.Reflection;

namespace Engine;

/// <summary>Calls by name, for services that only know names.</summary>
public static class Messages
{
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
        const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
        var type = component.GetType();
        var target = type.GetMethod(method, Public, [typeof(string)]) ?? type.GetMethod(method, Public, Type.EmptyTypes);
        if (target == null) return false;
        Guard.Run(() => target.Invoke(component, BindingFlags.DoNotWrapExceptions, null, target.GetParameters().Length == 0 ? null : [text], null));
        return true;
    }
}
