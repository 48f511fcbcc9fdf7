using System.Collections.Generic;

namespace Engine;

/// <summary>All objects without a parent, and the searches over everything that is loaded.</summary>
public static class World
{
    static readonly List<SceneObject> roots = [];

    public static IReadOnlyList<SceneObject> Roots => roots;

    internal static void Add(SceneObject root) => roots.Add(root);

    internal static void Remove(SceneObject root) => roots.Remove(root);

    internal static int IndexOf(SceneObject root) => roots.IndexOf(root);

    internal static void Reset() => roots.Clear();

    internal static void Collect<T>(List<T> into) where T : class
    {
        foreach (var root in roots.ToArray())
            if (!root.Asleep) root.GetAllBelow(into);
    }

    /// <summary>The first component of a kind in everything that is loaded.</summary>
    public static T? Find<T>(bool inactive = false) where T : class
    {
        foreach (var root in roots.ToArray())
            if (!root.Asleep && root.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var list = new List<T>();
        foreach (var root in roots.ToArray())
            if (!root.Asleep) root.GetAllBelow(list, inactive);
        return list;
    }

    /// <summary>Like <see cref="FindAll{T}"/>, with sleeping screens; prototypes of templates stay hidden.</summary>
    public static List<T> FindInMemory<T>() where T : class
    {
        var list = new List<T>();
        foreach (var root in roots.ToArray())
            if (!root.Asleep || root.Screen != null) root.GetAllBelow(list);
        return list;
    }

    public static SceneObject? FindObject(string name)
    {
        foreach (var root in roots.ToArray())
        {
            if (root.Asleep) continue;
            if (root.Name == name) return root;
            if (FindBelow(root, name) is { } found) return found;
        }
        return null;
    }

    static SceneObject? FindBelow(SceneObject parent, string name)
    {
        foreach (var child in parent.Children)
        {
            if (child.Name == name) return child;
            if (FindBelow(child, name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The tree survives every change of screens.</summary>
    public static void KeepAlive(SceneObject root)
    {
        root = root.Top;
        root.KeptAlive = true;
        root.Screen = null;
    }
}
