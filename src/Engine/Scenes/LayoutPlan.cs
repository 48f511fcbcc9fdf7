using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Reflection;

namespace Engine;

/// <summary>The members of a class that layouts may set, base classes first. Found once per class.</summary>
public sealed class LayoutPlan
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly ConcurrentDictionary<Type, LayoutPlan> known = new();

    readonly Dictionary<string, LayoutMember> byName = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, MethodInfo> methods = new(StringComparer.Ordinal);

    LayoutPlan(Type type)
    {
        var members = new List<LayoutMember>();
        var line = new Stack<Type>();
        for (var step = type; step != null && step != typeof(object); step = step.BaseType) line.Push(step);
        foreach (var step in line)
        {
            foreach (var field in step.GetFields(Own))
                if (field.GetCustomAttribute<LayoutAttribute>() is { } mark) Add(members, new LayoutMember(field, mark.Name));
            foreach (var property in step.GetProperties(Own))
                if (property.GetCustomAttribute<LayoutAttribute>() is { } mark) Add(members, new LayoutMember(property, mark.Name));
            foreach (var method in step.GetMethods(Own))
                if (method.GetCustomAttribute<LayoutAttribute>() is { } mark) methods[mark.Name ?? method.Name] = method;
        }
        Members = members;
    }

    public IReadOnlyList<LayoutMember> Members { get; }

    public static LayoutPlan Of(Type type) => known.GetOrAdd(type, static t => new LayoutPlan(t));

    public LayoutMember? Member(string name) => byName.GetValueOrDefault(name);

    public MethodInfo? Method(string name) => methods.GetValueOrDefault(name);

    void Add(List<LayoutMember> members, LayoutMember member)
    {
        if (byName.TryGetValue(member.Name, out var hidden)) members.Remove(hidden);
        byName[member.Name] = member;
        members.Add(member);
    }
}
