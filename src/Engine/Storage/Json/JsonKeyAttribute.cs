using System;

namespace Engine;

/// <summary>Maps a member, also a private one or one that can only be read, under the given key or, without one, under its name.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class JsonKeyAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;

    /// <summary>Writing null, and reading an object in which the key is missing or null, is an error.</summary>
    public bool Required { get; init; }
}
