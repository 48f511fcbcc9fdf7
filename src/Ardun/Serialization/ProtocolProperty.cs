/*
 * Gives each registered property of a protocol object an identity, which ProtocolObject uses as
 * the key of its values. Register checks the arguments, builds the property, lets the metadata
 * settle its default against the property type, and then enters the property in
 * ProtocolPropertyRegistry.
 */
using System;
using System.Threading;

namespace Ardun.Runtime.Serialization;

/// <summary>A property that a class of protocol objects registers when it is first used.</summary>
public sealed class ProtocolProperty : IComparable<ProtocolProperty>
{
    static int lastIndex;

    ProtocolPropertyMetadata metadata = null!;

    ProtocolProperty(string name, Type ownerType, Type propertyType)
    {
        (Name, OwnerType, PropertyType) = (name, ownerType, propertyType);
        // The increment comes first, so the first index is 1 and 0 is left for the null case of
        // CompareTo.
        GlobalIndex = Interlocked.Increment(ref lastIndex);
    }

    public string Name { get; }

    public Type OwnerType { get; }

    public Type PropertyType { get; }

    /// <summary>Unique, in the order of registration.</summary>
    public int GlobalIndex { get; }

    public ProtocolPropertyMetadata Metadata
    {
        get => metadata;
        set
        {
            metadata = value;
            // Applying needs PropertyType, which the constructor has set before the initializer in
            // Register assigns the metadata.
            value.ApplyToProperty(this);
        }
    }

    public static ProtocolProperty Register(string name, Type ownerType, Type propertyType, ProtocolPropertyMetadata? metadata = null)
    {
        if (string.IsNullOrEmpty(name)) throw new ArgumentException("Name cannot be empty.");
        ArgumentNullException.ThrowIfNull(ownerType);
        ArgumentNullException.ThrowIfNull(propertyType);
        if (!ownerType.IsSubclassOf(typeof(ProtocolObject))) throw new ArgumentException("ownerType needs to be a subclass of type ProtocolObject.");
        var property = new ProtocolProperty(name, ownerType, propertyType) { Metadata = metadata ?? new ProtocolPropertyMetadata() };
        ProtocolPropertyRegistry.Register(property);
        return property;
    }

    /// <summary>
    /// Sorts by order of registration; null counts as 0 and so comes before the registered ones.
    /// </summary>
    public int CompareTo(ProtocolProperty? other) => GlobalIndex.CompareTo(other?.GlobalIndex ?? 0);
}
