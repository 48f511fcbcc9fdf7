using System;

namespace Engine;

/// <summary>Options of a class and its subclasses. Without it every public property that can be set and every public field is mapped under its own name.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class JsonObjectAttribute(JsonNames names = JsonNames.AsDeclared) : Attribute
{
    public JsonNames Names { get; } = names;

    /// <summary>Map only members that carry a <see cref="JsonKeyAttribute"/>.</summary>
    public bool OptIn { get; init; }

    /// <summary>A member whose declared type allows no null is required, as if its <see cref="JsonKeyAttribute"/> said so.</summary>
    public bool Strict { get; init; }
}
