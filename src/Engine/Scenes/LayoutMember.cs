/*
 * Gives one marked field or property a layout name, a type and a uniform way to read and write it.
 * The constructor decides once how the value is reached: through a field, which for an automatic
 * property is its backing field, or else through the accessors. Get and Set then follow that
 * choice.
 */
using System;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One field or property that layouts may set.</summary>
public sealed class LayoutMember
{
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    internal LayoutMember(MemberInfo member, string? name)
    {
        (Member, Name) = (member, name ?? NameOf(member.Name));
        property = member as PropertyInfo;
        // A get-only property is refused when the member is described, not later at the first
        // write.
        if (property is { SetMethod: null }) throw new InvalidOperationException($"{property.DeclaringType}.{property.Name} is marked for layouts but cannot be set.");
        field = property == null ? (FieldInfo)member : FieldOf(property);
        Type = property?.PropertyType ?? field!.FieldType;
    }

    public string Name { get; }

    public Type Type { get; }

    internal MemberInfo Member { get; }

    public object? Get(object target) => field != null ? field.GetValue(target) : property!.GetValue(target);

    public void Set(object target, object? value)
    {
        if (field != null) field.SetValue(target, value);
        else property!.SetValue(target, value);
    }

    public bool AllowsNull(NullabilityInfoContext context) =>
        (property != null ? context.Create(property) : context.Create(field!)).WriteState != NullabilityState.NotNull;

    /// <summary>An automatic property is its field, which is reached without compiling its accessors.</summary>
    static FieldInfo? FieldOf(PropertyInfo property) => IsAutomatic(property.GetMethod) && IsAutomatic(property.SetMethod)
        ? property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)
        : null;

    /// <summary>
    /// An accessor that can still be overridden does not count, because going to the field would
    /// bypass the override.
    /// </summary>
    static bool IsAutomatic(MethodInfo? accessor) => accessor is not (null or { IsVirtual: true, IsFinal: false }) && accessor.IsDefined(typeof(CompilerGeneratedAttribute));

    /// <summary>
    /// For example, _MaxSpeed becomes maxSpeed.
    /// </summary>
    static string NameOf(string name)
    {
        name = name.TrimStart('_');
        return char.ToLowerInvariant(name[0]) + name[1..];
    }
}
