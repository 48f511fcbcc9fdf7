/*
 * Holds the default value of a property and, once assigned to one, replaces a null default by that
 * of the property type: 0 for int, still null for string.
 */
using System;

namespace Ardun.Runtime.Serialization;

public class ProtocolPropertyMetadata(object? defaultValue = null)
{
    public object? DefaultValue { get; set; } = defaultValue;

    public void ApplyToProperty(ProtocolProperty property) => OnApply(property);

    protected virtual void OnApply(ProtocolProperty property) => DefaultValue ??= GetDefaultValue(property.PropertyType);

    internal static object? GetDefaultValue(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;
}
