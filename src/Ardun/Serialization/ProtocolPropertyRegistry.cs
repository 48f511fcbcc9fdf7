/*
 * Keeps the registered properties by owner class, and gathers those of a type by walking up its
 * base classes, running each static constructor first so that the registrations exist.
 */
using System;
using System.Collections.Generic;
using System.Runtime.CompilerServices;

namespace Ardun.Runtime.Serialization;

static class ProtocolPropertyRegistry
{
    static readonly Dictionary<Type, List<ProtocolProperty>> Properties = [];

    public static void Register(ProtocolProperty property)
    {
        if (!Properties.TryGetValue(property.OwnerType, out var own)) Properties.Add(property.OwnerType, own = []);
        own.Add(property);
    }

    public static List<ProtocolProperty> GetProperties(Type type)
    {
        var found = new List<ProtocolProperty>();
        // The type must be ProtocolObject or derive from it, for the walk ends only there;
        // ProtocolObject itself gives an empty list.
        for (var owner = type; owner != typeof(ProtocolObject); owner = owner.BaseType!)
        {
            // Its static fields are its registrations.
            RuntimeHelpers.RunClassConstructor(owner.TypeHandle);
            if (Properties.TryGetValue(owner, out var own)) found.AddRange(own);
        }
        return found;
    }
}
