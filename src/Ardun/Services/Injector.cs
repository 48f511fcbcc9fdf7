using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Reflection;
using Engine;

namespace Ardun.Practices.ServiceLocation;

/// <summary>Fills the members of an object that are marked with <see cref="InjectAttribute"/> from the service locator.</summary>
public static class Injector
{
    static readonly ConcurrentDictionary<Type, Slot[]> SlotsByType = new();

    public static void InjectDependencies(object? target)
    {
        if (target == null) return;
        foreach (var slot in SlotsByType.GetOrAdd(target.GetType(), FindSlots))
        {
            if (slot.Get(target) == null) slot.Set(target, GetInstance(slot, target));
        }
    }

    static Slot[] FindSlots(Type type)
    {
        if (!type.IsDefined(typeof(InjectableAttribute), inherit: true))
        {
            throw new ArgumentException("Target object should be injectable (with InjectableAttribute).");
        }
        var slots = new List<Slot>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var member in MarkedMembers.Of(level, typeof(InjectAttribute)))
            {
                if (member is FieldInfo field) Add(field, field.FieldType, field.GetValue, field.SetValue);
                else if (member is PropertyInfo property && property.GetIndexParameters().Length == 0) Add(property, property.PropertyType, property.GetValue, property.SetValue);
            }
        }
        return [.. slots];

        void Add(MemberInfo member, Type memberType, Func<object, object?> get, Action<object, object?> set)
        {
            if (memberType.IsClass || memberType.IsInterface) slots.Add(new Slot(memberType, member.GetCustomAttribute<InjectAttribute>()!.Options, get, set));
        }
    }

    static object? GetInstance(Slot slot, object target)
    {
        var locator = ServiceLocator.Current;
        if (slot.Options == InjectOptions.CreateOrUseExisting || locator.ContainsInstance(slot.Type)) return locator.GetInstance(slot.Type);
        if (slot.Options == InjectOptions.WaitUntilAvailable)
        {
            var waiting = new WeakReference(target);
            locator.OnInstanceCreated(slot.Type, () =>
            {
                if (waiting.Target is { } alive) slot.Set(alive, locator.GetInstance(slot.Type));
            });
        }
        return null;
    }

    sealed record Slot(Type Type, InjectOptions Options, Func<object, object?> Get, Action<object, object?> Set);
}
