using System;
using System.Collections;
using System.Collections.Generic;

namespace Engine;

/// <summary>Loads and unloads whole screens: layouts named after the class of their root component.</summary>
public static class Screens
{
    static readonly Dictionary<string, List<SceneObject>> loaded = [];

    /// <summary>Finds the layout of a screen by its name; null for an unknown one.</summary>
    public static Func<string, Template?> Source { get; set; } = static _ => null;

    /// <summary>The screen that was active at the start.</summary>
    public static string First { get; set; } = "";

    public static IReadOnlyCollection<string> Loaded => loaded.Keys;

    public static bool IsLoaded(string name) => loaded.ContainsKey(name);

    public static IReadOnlyList<SceneObject> Roots(string name) => loaded.TryGetValue(name, out var roots) ? roots : [];

    /// <summary>Loads a screen at once. Its root sleeps until it is first switched on; the first screen starts active.</summary>
    /// <param name="name">Of its layout.</param>
    /// <param name="isNext">It will be switched on at once: its pictures are read meanwhile.</param>
    public static bool Load(string name, bool isNext = true)
    {
        if (IsLoaded(name)) return true;
        if (Source(name) is not { } template)
        {
            // What is wrong with a broken one has been logged where it was read.
            if (!Layouts.HasScreen(name)) Log.Error($"There is no screen \"{name}\".");
            return false;
        }
        var root = Copier.Copy(template.Prototype);
        root.Name = template.Prototype.Name;
        root.Screen = name;
        root.IsScreenRoot = true;
        World.Add(root);
        loaded[name] = [root];
        var first = First.Length == 0;
        if (first) First = name;
        root.Active = first;
        if (isNext) ReadAhead(root, isHidden: false);
        return true;
    }

    /// <summary>Until the screen shows itself, other threads read its pictures.</summary>
    /// <param name="part">The screen's root, or what lies below.</param>
    /// <param name="isHidden">It was open before, and its canvases are still switched off; else nobody will see what lies on such a canvas.</param>
    public static void ReadAhead(SceneObject part, bool isHidden)
    {
        if (!isHidden && part.Get<Canvas>() is { Enabled: false }) return;
        foreach (var component in part.Components) (component as Graphic)?.MainTexture?.ReadAhead();
        foreach (var child in part.Children)
            if (child.Active) ReadAhead(child, isHidden);
    }

    /// <summary>Loads a screen in the background of the frame loop; done after one frame at the earliest.</summary>
    public static Request LoadAsync(string name, bool isNext = true)
    {
        var request = new Request();
        Routines.Start(LoadLater(name, isNext, request));
        return request;
    }

    static IEnumerator LoadLater(string name, bool isNext, Request request)
    {
        yield return null;
        try
        {
            Load(name, isNext);
        }
        finally
        {
            request.Complete();
        }
    }

    /// <summary>Destroys the objects of a screen in the next frame.</summary>
    public static Request Unload(string name)
    {
        var request = new Request();
        // It goes at once from the picture, in which its successor stands already.
        foreach (var root in Roots(name))
            foreach (var drawn in root.GetAllBelow<Renderable>()) drawn.Enabled = false;
        Routines.Start(UnloadLater(name, request));
        return request;
    }

    static IEnumerator UnloadLater(string name, Request request)
    {
        yield return null;
        if (loaded.Remove(name, out var roots))
            foreach (var root in roots)
                if (root.Screen == name) root.Destroy();
        request.Complete();
    }

    internal static void Reset()
    {
        loaded.Clear();
        First = "";
    }
}
