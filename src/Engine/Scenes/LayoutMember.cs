using System;
using System.Reflection;

namespace Engine;

/// <summary>One field or property that layouts may set.</summary>
public sealed class LayoutMember
{
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    internal LayoutMember(FieldInfo field, string? name) : this(name ?? NameOf(field.Name), field.FieldType) => this.field = field;

    internal LayoutMember(PropertyInfo property, string? name) : this(name ?? NameOf(property.Name), property.PropertyType)
    {
        if (property.SetMethod == null) throw new InvalidOperationException($"{property.DeclaringType}.{property.Name} is marked for layouts but cannot be set.");
        this.property = property;
    }

    LayoutMember(string name, Type type) => (Name, Type) = (name, type);

    public string Name { get; }

    public Type Type { get; }

    internal MemberInfo Member => (MemberInfo?)this.field ?? property!;

    public object? Get(object target) => field != null ? field.GetValue(target) : property!.GetValue(target);

    public void Set(object target, object? value)
    {
        if (field != null) field.SetValue(target, value);
        else property!.SetValue(target, value);
    }

    public bool AllowsNull(NullabilityInfoContext context) =>
        (field != null ? context.Create(field) : context.Create(property!)).WriteState != NullabilityState.NotNull;

    static string NameOf(string name)
    {
        name = name.TrimStart('_');
        return char.ToLowerInvariant(name[0]) + name[1..];
    }
}
