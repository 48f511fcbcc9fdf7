using System;

namespace Ardun.Practices.ServiceLocation;

/// <summary>Marks a class, with its subclasses, whose members the injector may fill.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InjectableAttribute : Attribute;
