using System;
using System.Collections.Generic;

namespace Ardun.Runtime.Serialization;

/// <summary>Keeps values by registered property. What was never set has the default of its property.</summary>
public abstract class ProtocolObject
{
    Dictionary<ProtocolProperty, object?>? propertyValues;

    public object? GetValue(ProtocolProperty property)
    {
        ArgumentNullException.ThrowIfNull(property);
        return propertyValues != null && propertyValues.TryGetValue(property, out var value) ? value : property.Metadata.DefaultValue;
    }

    public void SetValue(ProtocolProperty property, object? value)
    {
        ArgumentNullException.ThrowIfNull(property);
        (propertyValues ??= [])[property] = value ?? ProtocolPropertyMetadata.GetDefaultValue(property.PropertyType);
    }

    /// <summary>Those of its class, then those of the classes that it builds on.</summary>
    public IReadOnlyList<ProtocolProperty> GetProperties() => ProtocolPropertyRegistry.GetProperties(GetType());

    public int GetPropertiesCount() => GetProperties().Count;
}
