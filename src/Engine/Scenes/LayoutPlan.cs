/*
 * Collects the members and methods of a class that carry LayoutAttribute, for lookup by name or in
 * order. The constructor walks from the topmost base class down to the class itself, and Of caches
 * the finished plan per type. Field and property names are matched without regard to case, method
 * names exactly.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Reflection;

namespace Engine;

/// <summary>The members of a class that layouts may set, base classes first. Found once per class.</summary>
public sealed class LayoutPlan
{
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
            foreach (var member in MarkedMembers.Of(step, typeof(LayoutAttribute)))
            {
                var name = member.GetCustomAttribute<LayoutAttribute>()!.Name;
                // A method marked with the same name further down the line overwrites the
                // inherited entry.
                if (member is MethodInfo method) methods[name ?? method.Name] = method;
                else Add(members, new LayoutMember(member, name));
            }
        }
        Members = members;
    }

    public IReadOnlyList<LayoutMember> Members { get; }

    public static LayoutPlan Of(Type type) => known.GetOrAdd(type, static t => new LayoutPlan(t));

    public LayoutMember? Member(string name) => byName.GetValueOrDefault(name);

    public MethodInfo? Method(string name) => methods.GetValueOrDefault(name);

    void Add(List<LayoutMember> members, LayoutMember member)
    {
        // A derived member replaces an inherited one of the same name, so Members holds each name
        // once, at the position of the derived one.
        if (byName.TryGetValue(member.Name, out var hidden)) members.Remove(hidden);
        byName[member.Name] = member;
        members.Add(member);
    }
}
