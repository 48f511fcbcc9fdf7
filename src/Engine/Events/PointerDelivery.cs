using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Finds the handlers of pointer events and calls them.</summary>
static class PointerDelivery
{
    static readonly List<Component> handlers = [];

    public static bool Handles(Component component, PointerKind kind) => component.IsActiveAndEnabled && kind switch
    {
        PointerKind.Enter => component is IPointerEnter,
        PointerKind.Exit => component is IPointerExit,
        PointerKind.Down => component is IPointerDown,
        PointerKind.Up => component is IPointerUp,
        PointerKind.Click => component is IPointerClick,
        PointerKind.DragReady => component is IDragReady,
        PointerKind.BeginDrag => component is IBeginDrag,
        PointerKind.Drag => component is IDrag,
        PointerKind.EndDrag => component is IEndDrag,
        PointerKind.Drop => component is IDrop,
        _ => false,
    };

    /// <summary>The nearest object from here upwards that handles the kind.</summary>
    public static SceneObject? Find(SceneObject? place, PointerKind kind)
    {
        for (; place != null; place = place.Parent)
            if (HasHandler(place, kind)) return place;
        return null;
    }

    /// <summary>The nearest object that takes part in drags in any way.</summary>
    public static SceneObject? FindDrag(SceneObject? place)
    {
        for (; place != null; place = place.Parent)
            if (HasHandler(place, PointerKind.Drag) || HasHandler(place, PointerKind.BeginDrag) || HasHandler(place, PointerKind.EndDrag)) return place;
        return null;
    }

    /// <summary>Tells all handlers on the object itself.</summary>
    public static void Tell(SceneObject? place, PointerKind kind, Pointer pointer, List<Component>? except = null)
    {
        if (place.IsGone()) return;
        var from = handlers.Count;
        for (var i = 0; i < place.Components.Count; i++) handlers.Add(place.Components[i]);
        var to = handlers.Count;
        for (var i = from; i < to; i++)
            if (Handles(handlers[i], kind) && except?.Contains(handlers[i]) != true) Call(handlers[i], kind, pointer);
        handlers.RemoveRange(from, handlers.Count - from);
    }

    public static void Call(Component component, PointerKind kind, Pointer pointer)
    {
        try
        {
            switch (kind)
            {
                case PointerKind.Enter: ((IPointerEnter)component).OnPointerEnter(pointer); break;
                case PointerKind.Exit: ((IPointerExit)component).OnPointerExit(pointer); break;
                case PointerKind.Down: ((IPointerDown)component).OnPointerDown(pointer); break;
                case PointerKind.Up: ((IPointerUp)component).OnPointerUp(pointer); break;
                case PointerKind.Click: ((IPointerClick)component).OnPointerClick(pointer); break;
                case PointerKind.DragReady: ((IDragReady)component).OnDragReady(pointer); break;
                case PointerKind.BeginDrag: ((IBeginDrag)component).OnBeginDrag(pointer); break;
                case PointerKind.Drag: ((IDrag)component).OnDrag(pointer); break;
                case PointerKind.EndDrag: ((IEndDrag)component).OnEndDrag(pointer); break;
                case PointerKind.Drop: ((IDrop)component).OnDrop(pointer); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    static bool HasHandler(SceneObject place, PointerKind kind)
    {
        for (var i = 0; i < place.Components.Count; i++)
            if (Handles(place.Components[i], kind)) return true;
        return false;
    }
}
