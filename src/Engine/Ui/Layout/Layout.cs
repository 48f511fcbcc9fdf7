using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Places what layout groups and size fitters rule: marked trees once a frame, or one tree at once.</summary>
public static class Layout
{
    const int Passes = 8;

    static List<UiRect> marked = [];
    static List<UiRect> running = [];

    /// <summary>Something about this rectangle's wishes or children has changed: the groups and fitters above lay out again in this frame.</summary>
    public static void Mark(UiRect rect)
    {
        UiRect? top = null;
        for (var place = rect.Object; place is { HasRect: true }; place = place.Parent)
        {
            if (IsRuled(place)) top = place.Rect;
            else if (place != rect.Object) break;
        }
        if (top == null || top.LayoutMarked) return;
        top.LayoutMarked = true;
        marked.Add(top);
    }

    /// <summary>Lays out everything below a rectangle before it returns, also on inactive objects.</summary>
    public static void Now(UiRect rect)
    {
        Arrange(rect.Object, vertical: false);
        Arrange(rect.Object, vertical: true);
    }

    /// <summary>Lays out what was marked, until nothing changes any more.</summary>
    internal static void Run()
    {
        for (var pass = 0; pass < Passes; pass++)
        {
            var groups = LayoutGroup.Placing;
            for (var i = 0; i < groups.Count; i++)
                if (groups[i].HasChanged()) Mark(groups[i].Rect);
            if (marked.Count == 0) return;
            (marked, running) = (running, marked);
            foreach (var rect in running)
            {
                rect.LayoutMarked = false;
                if (rect.IsGone() || !rect.Object.ActiveInHierarchy) continue;
                try
                {
                    Now(rect);
                }
                catch (Exception error)
                {
                    Log.Exception(error);
                }
            }
            running.Clear();
        }
    }

    internal static void Reset()
    {
        marked.Clear();
        running.Clear();
        LayoutGroup.Placing.Clear();
    }

    static bool IsRuled(SceneObject place) =>
        place.Get<LayoutGroup>() is { Enabled: true } || place.Get<SizeFitter>() is { Enabled: true };

    static void Arrange(SceneObject place, bool vertical)
    {
        if (!place.HasRect) return;
        var rect = place.Rect;
        if (SizeFitter.Fits(place, vertical))
        {
            var size = LayoutSizes.Preferred(place, vertical);
            if (vertical) rect.Height = size;
            else rect.Width = size;
        }
        if (place.Get<LayoutGroup>() is { Enabled: true } group)
        {
            group.Arrange(vertical);
            if (vertical) group.Remember();
        }
        foreach (var child in place.Children)
            if (child.Active) Arrange(child, vertical);
    }
}
