using System;

namespace Ardun.Practices.ServiceLocation;

/// <summary>Marks the constructor that the service locator uses when a class has several.</summary>
[AttributeUsage(AttributeTargets.Constructor)]
public sealed class PreferredConstructorAttribute : Attribute;
