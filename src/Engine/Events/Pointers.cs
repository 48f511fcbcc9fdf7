using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>All pointers: their state, the selected object, and ways to ask and to send by hand.</summary>
public static class Pointers
{
    internal const int StartThreshold = 6;

    static SceneObject? selected;

    /// <summary>A press becomes a drag when the pointer is farther away than this, in whole screen pixels.</summary>
    public static int DragThreshold { get; set; } = StartThreshold;

    /// <summary>
    /// Many people click twice out of habit. For so many seconds after a click the same place takes no press for anything else, which
    /// has only just come up there. 0: every press counts.
    /// </summary>
    public static float HabitPause { get; set; }

    /// <summary>The fingers on the screen, a held mouse button included, and those lifted in this frame.</summary>
    public static IReadOnlyList<Touch> Touches => PointerPart.Current.Touches;

    /// <summary>How many of them there are; right at any moment, also while events are being told.</summary>
    public static int Count => PointerPart.Current.CountOnScreen();

    /// <summary>Where the mouse or the first finger is or was last.</summary>
    public static Vector2 Position => PointerPart.Current.First.Pointer.Position;

    /// <summary>The left button or the first finger is held.</summary>
    public static bool IsHeld => PointerPart.Current.First.IsDown;

    /// <summary>The left button or the first finger went down in this frame.</summary>
    public static bool IsPressed => PointerPart.Current.FirstPressed;

    /// <summary>A selection is being changed: whoever is told must not change it again.</summary>
    public static bool IsSelecting { get; private set; }

    public static SceneObject? Selected
    {
        get => selected.OrNull();
        set
        {
            if (IsSelecting || selected == value) return;
            IsSelecting = true;
            var before = selected.OrNull();
            selected = value;
            TellSelection(before, false);
            TellSelection(value, true);
            IsSelecting = false;
        }
    }

    /// <summary>Everything touchable under a screen pixel, the topmost first. The list is emptied before.</summary>
    public static void RaycastAll(Vector2 point, List<PointerHit> into) => RayCaster.Cast(point, into);

    /// <summary>Sends one event as a pointer would: to the nearest object from the target upwards that handles its kind. Gives that object.</summary>
    public static SceneObject? Deliver(SceneObject target, PointerKind kind, Pointer pointer)
    {
        var taker = PointerDelivery.Find(target.OrNull(), kind);
        PointerDelivery.Tell(taker, kind, pointer);
        return taker;
    }

    /// <summary>A press selects the nearest object that can be selected, or deselects.</summary>
    internal static void SelectFor(SceneObject? top)
    {
        for (; top != null; top = top.Parent)
            if (HasSelectable(top)) break;
        Selected = top;
    }

    internal static void Reset()
    {
        selected = null;
        IsSelecting = false;
        DragThreshold = StartThreshold;
        HabitPause = 0;
    }

    static bool HasSelectable(SceneObject place)
    {
        for (var i = 0; i < place.Components.Count; i++)
            if (place.Components[i] is ISelectable && place.Components[i].IsActiveAndEnabled) return true;
        return false;
    }

    static void TellSelection(SceneObject? place, bool on)
    {
        if (place.IsGone()) return;
        for (var i = 0; i < place.Components.Count; i++)
        {
            if (place.Components[i] is not ISelectable selectable || on && !place.Components[i].IsActiveAndEnabled) continue;
            if (on) Guard.Run(static s => s.OnSelect(), selectable);
            else Guard.Run(static s => s.OnDeselect(), selectable);
        }
    }
}
