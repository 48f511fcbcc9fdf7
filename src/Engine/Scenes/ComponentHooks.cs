/*
 * Finds by reflection which hooks a component class overrides and caches the answer per class, so
 * that callers can skip the empty ones.
 */
using System;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

internal enum Hook
{
    Create,
    Enable,
    Start,
    Update,
    LateUpdate,
    Disable,
    Destroy,
    Pause,
    Quit,
    LowMemory,
    CanvasChanged,
}

/// <summary>Which hooks a component class really has, found once per class.</summary>
internal sealed class ComponentHooks
{
    static readonly ConcurrentDictionary<Type, ComponentHooks> known = new();

    readonly bool[] has = new bool[Enum.GetValues<Hook>().Length];

    ComponentHooks(Type type)
    {
        foreach (var hook in Enum.GetValues<Hook>())
        {
            // The method name is "On" plus the enum name, so a hook renamed on one side only would
            // count as absent. A method still declared by Component is the empty default.
            var method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public,
                hook == Hook.Pause ? [typeof(bool)] : Type.EmptyTypes);
            has[(int)hook] = method != null && method.DeclaringType != typeof(Component);
        }
    }

    public bool Has(Hook hook) => has[(int)hook];

    public static ComponentHooks Of(Type type) => known.GetOrAdd(type, static t => new ComponentHooks(t));
}
