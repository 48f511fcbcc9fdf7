using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Follows one pointer from the press to the release and tells whoever is concerned.</summary>
sealed class PointerTracker(int id)
{
    const float HabitReach = 12;

    static readonly List<PointerHit> hitsBefore = [];

    readonly List<SceneObject> entered = [];
    readonly List<Component> dragEnded = [];
    SceneObject? clicked;
    (SceneObject Target, Vector2 Place, double Time)? lastClick;
    SceneObject? dragTarget;
    Component? captive;
    Vector2 way;
    bool hasMoved;
    bool movedLately;
    bool wasLifted;
    bool isWithheld;

    public Pointer Pointer { get; } = new() { Id = id };

    public bool IsDown { get; private set; }

    /// <summary>Down, or lifted in this frame.</summary>
    public bool IsOnScreen => IsDown || wasLifted;

    /// <summary>Presses where the pointer is, on what lies there or on a given component alone.</summary>
    public void Press(Vector2 position, Component? only = null)
    {
        if (IsDown) Release(lost: true);
        captive = only;
        (way, hasMoved) = (Vector2.Zero, false);
        Pointer.Position = Pointer.PressPosition = position;
        Pointer.Movement = Vector2.Zero;
        Look();
        isWithheld = IsHabit(position);
        if (!isWithheld) Begin();
    }

    void Begin()
    {
        IsDown = true;
        Pointer.PressCamera = Pointer.Hits.Count > 0 ? Pointer.Hits[0].Camera : null;
        var top = Pointer.Top;
        Pointers.SelectFor(top);
        Enter(top);
        clicked = PointerDelivery.Find(top, PointerKind.Click);
        dragTarget = PointerDelivery.FindDrag(top);
        var holder = PointerDelivery.Find(top, PointerKind.Down);
        Pointer.Pressed = holder ?? clicked;
        PointerDelivery.Tell(dragTarget, PointerKind.DragReady, Pointer);
        PointerDelivery.Tell(holder, PointerKind.Down, Pointer);
    }

    bool IsHabit(Vector2 position) =>
        captive == null && lastClick is { } last && Time.UnscaledNow - last.Time < Pointers.HabitPause
        && Vector2.Distance(position, last.Place) <= HabitReach && FindTaker(Pointer.Top) != last.Target
        && !IsStillThere(last.Target, last.Place);

    /// <summary>Some do with the press and its end what others do with a click.</summary>
    static SceneObject? FindTaker(SceneObject? top) => PointerDelivery.Find(top, PointerKind.Click) ?? PointerDelivery.Find(top, PointerKind.Down);

    /// <summary>Then a neighbour is meant, which has been there all the time.</summary>
    static bool IsStillThere(SceneObject target, Vector2 place)
    {
        RayCaster.Cast(place, hitsBefore);
        var isThere = hitsBefore.Count > 0 && FindTaker(hitsBefore[0].Object.OrNull()) == target;
        hitsBefore.Clear();
        return isThere;
    }

    /// <summary>Whoever pulls or rests means it.</summary>
    void EndWithholding()
    {
        var place = Pointer.Position;
        if (Vector2.Distance(place, Pointer.PressPosition) <= Pointers.DragThreshold && Time.UnscaledNow - lastClick!.Value.Time < 2 * Pointers.HabitPause) return;
        isWithheld = false;
        (way, Pointer.Position) = (Vector2.Zero, Pointer.PressPosition);
        Look();
        Begin();
        MoveTo(place);
    }

    public void MoveTo(Vector2 position)
    {
        if (position == Pointer.Position) return;
        way += position - Pointer.Position;
        Pointer.Position = position;
        hasMoved = true;
    }

    /// <summary>Tells of all movement since the last time.</summary>
    public void TellMoved()
    {
        if (isWithheld) EndWithholding();
        if (!hasMoved) return;
        hasMoved = false;
        movedLately = true;
        Pointer.Movement = way;
        way = Vector2.Zero;
        if (!IsDown) return;
        Look();
        Enter(Pointer.Top);
        if (!Pointer.Dragging && !dragTarget.IsGone() && Vector2.Distance(Pointer.Position, Pointer.PressPosition) > Pointers.DragThreshold) BeginDrag();
        if (Pointer.Dragging) PointerDelivery.Tell(Pointer.Dragged, PointerKind.Drag, Pointer, dragEnded);
    }

    /// <summary>The last movement is forgotten when a whole frame has passed without any.</summary>
    public void BeginFrame()
    {
        if (!movedLately) Pointer.Movement = Vector2.Zero;
        movedLately = false;
        wasLifted = false;
    }

    void BeginDrag()
    {
        if (Pointer.Pressed != dragTarget)
        {
            PointerDelivery.Tell(Pointer.Pressed, PointerKind.Up, Pointer);
            Pointer.Pressed = dragTarget;
        }
        if (clicked != dragTarget) clicked = null;
        if (dragTarget.IsGone() || !dragTarget.ActiveInHierarchy) return;
        dragEnded.Clear();
        Pointer.Dragged = dragTarget;
        Pointer.Dragging = true;
        PointerDelivery.Tell(dragTarget, PointerKind.BeginDrag, Pointer);
    }

    /// <param name="lost">The system took the pointer away: nothing is clicked or dropped.</param>
    public void Release(bool lost = false)
    {
        isWithheld = false;
        if (!IsDown) return;
        TellMoved();
        IsDown = false;
        wasLifted = true;
        var top = Pointer.Top;
        var target = lost || Pointer.Dragging ? null : FindTaker(top);
        var isTaken = target != null && target == (clicked ?? Pointer.Pressed);
        Pointer.IsInVain = false;
        PointerDelivery.Tell(Pointer.Pressed, PointerKind.Up, Pointer);
        if (!lost && clicked != null && PointerDelivery.Find(top, PointerKind.Click) == clicked) PointerDelivery.Tell(clicked, PointerKind.Click, Pointer);
        if (isTaken && !Pointer.IsInVain) lastClick = (target!, Pointer.Position, Time.UnscaledNow);
        if (!lost && Pointer.Dragging && PointerDelivery.Find(top.OrNull(), PointerKind.Drop) is { } taker) PointerDelivery.Tell(taker, PointerKind.Drop, Pointer);
        EndDrag();
        Leave();
        Pointer.Pressed = null;
        clicked = dragTarget = null;
        captive = null;
    }

    public void EndDrag()
    {
        if (!Pointer.Dragging) return;
        PointerDelivery.Tell(Pointer.Dragged, PointerKind.EndDrag, Pointer, dragEnded);
        Pointer.Dragging = false;
        Pointer.Dragged = null;
    }

    /// <summary>An object or one component goes off: its drag ends before.</summary>
    public void WillLeave(SceneObject place, Component? component)
    {
        if (!Pointer.Dragging || Pointer.Dragged is not { } dragged) return;
        if (component == null)
        {
            if (!dragged.IsWithin(place)) return;
            dragTarget = clicked = null;
            EndDrag();
        }
        else if (component.Object == dragged && PointerDelivery.Handles(component, PointerKind.EndDrag) && !dragEnded.Contains(component))
        {
            dragEnded.Add(component);
            PointerDelivery.Call(component, PointerKind.EndDrag, Pointer);
        }
    }

    void Look()
    {
        if (captive == null) RayCaster.Cast(Pointer.Position, Pointer.Hits);
        else
        {
            Pointer.Hits.Clear();
            if (!captive.IsGone()) Pointer.Hits.Add(new PointerHit(captive, captive.Placement.Position, captive.Object.GetAbove<Canvas>()?.EventCamera ?? Camera.Main));
        }
    }

    /// <summary>Tells what was left and what was entered, from the topmost object up to the root.</summary>
    void Enter(SceneObject? top)
    {
        for (var i = 0; i < entered.Count; i++)
        {
            var place = entered[i];
            if (!place.IsGone() && top != null && top.IsWithin(place)) continue;
            entered.RemoveAt(i--);
            PointerDelivery.Tell(place, PointerKind.Exit, Pointer);
        }
        for (var place = top; place != null; place = place.Parent)
        {
            if (entered.Contains(place)) break;
            entered.Add(place);
            PointerDelivery.Tell(place, PointerKind.Enter, Pointer);
        }
    }

    /// <summary>What holds the press, and its relatives, have been told of the release already.</summary>
    void Leave()
    {
        for (var i = 0; i < entered.Count; i++)
        {
            var place = entered[i];
            if (place.IsGone() || Pointer.Pressed is { } holder && (place.IsWithin(holder) || holder.IsWithin(place))) continue;
            PointerDelivery.Tell(place, PointerKind.Exit, Pointer);
        }
        entered.Clear();
    }
}
