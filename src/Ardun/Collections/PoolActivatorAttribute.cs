using System;

namespace Ardun.Collections;

/// <summary>Names the class whose constructor initialises the pool of a type declared in the same assembly.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class PoolActivatorAttribute(Type activator, Type target) : Attribute
{
    public Type Activator { get; } = activator;

    public Type Target { get; } = target;
}
