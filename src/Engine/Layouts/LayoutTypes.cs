using System;
using System.Collections.Generic;
using System.Reflection;

namespace Engine;

/// <summary>The component classes that layouts and links may name, by short or full name.</summary>
public static class LayoutTypes
{
    static readonly Dictionary<string, Type?> byName = [];
    static readonly HashSet<Assembly> known = [];

    static LayoutTypes() => Register(typeof(LayoutTypes).Assembly);

    /// <summary>Opens all component classes of an assembly to layouts.</summary>
    public static void Register(Assembly assembly)
    {
        if (!known.Add(assembly)) return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || type.IsGenericTypeDefinition || !type.IsSubclassOf(typeof(Component))) continue;
            byName[type.FullName!.Replace('+', '.')] = type;
            // A short name that two classes share must be written in full.
            if (!byName.TryAdd(type.Name, type) && byName[type.Name] != type) byName[type.Name] = null;
        }
    }

    public static Type? Find(string name) => byName.GetValueOrDefault(name);

    public static bool IsAmbiguous(string name) => byName.TryGetValue(name, out var type) && type == null;
}
