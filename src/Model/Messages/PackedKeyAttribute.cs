using System;

namespace Halvo.Models.Data;

/// <summary>Under this number pushed messages hold the property. It never changes, and goes to no other one.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class PackedKeyAttribute(int key) : Attribute
{
    public int Key { get; } = key;
}
