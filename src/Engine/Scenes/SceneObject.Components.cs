using System;
using System.Collections.Generic;

namespace Engine;

public sealed partial class SceneObject
{
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type)
    {
        if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract) throw new ArgumentException($"{type} is no component class.");
        return Add((Component)Activator.CreateInstance(type, nonPublic: true)!);
    }

    Component Add(Component component)
    {
        if (component is UiRect rect) return Replace(rect);
        Attach(component);
        component.MadeBy = Lifecycle.Maker;
        if (component is IUiComponent && !HasRect) MakeRect();
        if (Asleep) return component;
        Lifecycle.Create(component);
        Lifecycle.Refresh(component);
        return component;
    }

    T Attach<T>(T component) where T : Component
    {
        component.Object = this;
        component.Hooks = ComponentHooks.Of(component.GetType());
        components.Add(component);
        return component;
    }

    internal void Detach(Component component) => components.Remove(component);

    UiRect MakeRect() => Replace(new UiRect());

    UiRect Replace(UiRect rect)
    {
        if (Placement is UiRect present) return present;
        var before = Placement;
        components.Remove(before);
        before.MarkGone();
        Attach(rect);
        components.Remove(rect);
        components.Insert(0, rect);
        (rect.Above, rect.HasChildren) = (before.Above, before.HasChildren);
        rect.Take(before);
        Placement = rect;
        OrderVersion++;
        foreach (var child in Children)
        {
            child.Placement.Above = rect;
            child.Placement.MarkChanged();
        }
        return rect;
    }

    /// <summary>By class, base class or interface, on this object.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        for (var i = 0; i < components.Count; i++)
            if (type.IsInstanceOfType(components[i])) return components[i];
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public void GetAll<T>(List<T> into) where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found) into.Add(found);
    }

    /// <summary>The first on this object or below it, in tree order.</summary>
    public T? GetBelow<T>(bool inactive = true) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Children)
            if (child.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    public void GetAllBelow<T>(List<T> into, bool inactive = true) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return;
        GetAll(into);
        foreach (var child in Children) child.GetAllBelow(into, inactive);
    }

    public List<T> GetAllBelow<T>(bool inactive = true) where T : class
    {
        var list = new List<T>();
        GetAllBelow(list, inactive);
        return list;
    }

    /// <summary>The nearest on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var place = this; place != null; place = place.Parent)
            if (place.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by name or path ("Panel/Icon"), inactive ones too.</summary>
    public SceneObject? Find(string path)
    {
        var place = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in place.Children)
            {
                if (!path.AsSpan()[part].SequenceEqual(child.Name)) continue;
                next = child;
                break;
            }
            if (next == null) return null;
            place = next;
        }
        return place;
    }
}
