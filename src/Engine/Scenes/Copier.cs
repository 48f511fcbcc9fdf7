/*
 * Copies a scene object with its children, components and layout values. It takes two passes:
 * CopyTree builds the objects and components and notes each pair in copies, then CopyWithPartners
 * fills the component fields. Map translates the values on the way and needs the finished table to
 * turn a reference to a later sibling into its partner. Placements are the exception, as their
 * fields are copied during the first pass.
 */
using System;
using System.Collections;
using System.Collections.Generic;

namespace Engine;

/// <summary>A value in a layout field that knows how to copy itself, such as bound events.</summary>
public interface ICopiedValue
{
    object CopyFor(Copier copier);
}

/// <summary>Copies object trees with their layout fields; references inside the tree point into the copy.</summary>
public sealed class Copier
{
    readonly Dictionary<EngineObject, EngineObject> copies = new(ReferenceEqualityComparer.Instance);
    readonly SceneObject root;

    Copier(SceneObject root) => this.root = root;

    internal static SceneObject Copy(SceneObject source) => CopyWithPartners(source).Copy;

    internal static (SceneObject Copy, IReadOnlyDictionary<EngineObject, EngineObject> Partners) CopyWithPartners(SceneObject source)
    {
        var copier = new Copier(source);
        var copy = copier.CopyTree(source, null);
        foreach (var (from, to) in copier.copies)
        {
            if (from is not Component component || from is Placement) continue;
            copier.CopyFields(from, to);
            ((Component)to).FinishCopy(component);
        }
        return (copy, copier.copies);
    }

    /// <summary>The partner of an object, component or value in the copy; what lies outside is shared.</summary>
    public object? Map(object? value)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject item:
                // An object outside the tree has no entry and is returned itself.
                return copies.GetValueOrDefault(item, item);
            case ICopiedValue own:
                return own.CopyFor(this);
            case Array list:
                // Primitive elements hold no references, so a plain clone is enough; other arrays
                // are mapped element by element.
                return list.GetType().GetElementType()!.IsPrimitive ? list.Clone() : MapArray(list);
            case IList list when value.GetType().IsGenericType:
                var copy = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list) copy.Add(Map(item));
                return copy;
        }
        var type = value.GetType();
        // Value types and classes without layout members are handed over as they are, so an
        // instance of such a class is shared between source and copy.
        if (type.IsValueType || LayoutPlan.Of(type).Members.Count == 0) return value;
        var nested = Activator.CreateInstance(type, nonPublic: true)!;
        CopyFields(value, nested);
        return nested;
    }

    Array MapArray(Array source)
    {
        var copy = (Array)source.Clone();
        for (var i = 0; i < copy.Length; i++) copy.SetValue(Map(source.GetValue(i)), i);
        return copy;
    }

    SceneObject CopyTree(SceneObject source, SceneObject? parent)
    {
        var copy = new SceneObject(source.Name, parent, asleep: true)
        {
            Tag = source.Tag,
            MadeBy = null,
        };
        copy.CopyOwn(source);
        copies[source] = copy;
        foreach (var component in source.Components)
        {
            if (component is Placement)
            {
                CopyPlacement(component, copy);
                continue;
            }
            if (IsMadeByCopy(component.MadeBy)) continue;
            var partner = copy.Add(component.GetType());
            partner.MadeBy = null;
            copies[component] = partner;
        }
        foreach (var child in source.Children)
            if (!IsMadeByCopy(child.MadeBy)) CopyTree(child, copy);
        return copy;
    }

    void CopyPlacement(Component source, SceneObject copy)
    {
        // Placements are not added like other components: the copy is asked for its own, and
        // asking for Rect gives it a rectangle where the source has one.
        var partner = source is UiRect ? copy.Rect : copy.Placement;
        copies[source] = partner;
        CopyFields(source, partner);
        // LocalPosition of a plain placement carries no layout mark, so CopyFields passes over it.
        if (source is not UiRect) partner.LocalPosition = ((Placement)source).LocalPosition;
    }

    /// <summary>What a creation hook inside the copied tree has made is made again by the hook of the copy.</summary>
    bool IsMadeByCopy(SceneObject? maker)
    {
        // Walks up from the maker: one anywhere below the root counts, while something made by an
        // object above the root is copied like the rest.
        for (; maker != null; maker = maker.Parent)
            if (maker == root) return true;
        return false;
    }

    void CopyFields(object from, object to)
    {
        foreach (var member in LayoutPlan.Of(from.GetType()).Members) member.Set(to, Map(member.Get(from)));
    }
}
