using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// Services that a phone offers under class names. Here a plain class stands behind each name; its public methods are the calls.
/// The package in front of a name does not count.
/// </summary>
public static class Phone
{
    static readonly Dictionary<string, Type?> classes = [];
    static readonly Dictionary<string, PhoneObject> statics = [];

    static Phone()
    {
        Register("PasteBoard", typeof(ClipboardService));
        Register("BatteryOverseer", typeof(BatteryService));
        Register("System", typeof(PropertyService));
        EngineHost.Reset += statics.Clear;
    }

    public static void Register(string className, Type type) => classes[ShortName(className)] = type;

    /// <summary>A service that does nothing here: its calls are only logged.</summary>
    public static void RegisterSilent(string className) => classes[ShortName(className)] = null;

    /// <summary>A new object of the service. Its constructor takes the arguments.</summary>
    public static PhoneObject Create(string className, params object?[] arguments)
    {
        var type = Find(className);
        return new PhoneObject(className, type == null ? null : Activator.CreateInstance(type, arguments));
    }

    /// <summary>The service itself, one and the same for all callers.</summary>
    public static PhoneObject Static(string className)
    {
        var name = ShortName(className);
        if (!statics.TryGetValue(name, out var found)) statics[name] = found = Create(className);
        return found;
    }

    static Type? Find(string className) =>
        classes.TryGetValue(ShortName(className), out var type) ? type : throw new InvalidOperationException($"There is no phone service {className}.");

    static string ShortName(string className) => className[(className.LastIndexOf('.') + 1)..];
}
