using System;

namespace Engine;

/// <summary>
/// Opens a field or property to layout files, clips and copies; a method to be named by events of layouts.
/// The name in files is the member's own in camelCase, without a leading underscore, or the one given here.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class LayoutAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;
}
