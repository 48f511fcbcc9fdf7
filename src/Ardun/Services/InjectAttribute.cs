using System;

namespace Ardun.Practices.ServiceLocation;

/// <summary>Marks a field or property that the injector fills from the service locator.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute
{
    public InjectOptions Options { get; set; } = InjectOptions.CreateOrUseExisting;
}
