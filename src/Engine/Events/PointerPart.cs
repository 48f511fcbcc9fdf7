using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Turns what the platform reports into pointer events, once a frame.</summary>
sealed class PointerPart : FramePart
{
    readonly List<PointerTracker> trackers = [new(0)];
    readonly List<Touch> touches = [];
    readonly Pointer wheel = new() { Id = -1 };
    readonly SecondFinger secondFinger;
    readonly PinchGesture pinch;

    public PointerPart() : base(FramePhase.Input)
    {
        Current = this;
        secondFinger = new SecondFinger(this);
        pinch = new PinchGesture(this);
        Pointers.Reset();
        Keyboard.Reset();
        TextSession.Reset();
        TouchKeyboard.Reset();
        Collider.Reset();
        SceneObject.Leaving += (place, component) =>
        {
            for (var i = 0; i < trackers.Count; i++) trackers[i].WillLeave(place, component);
        };
    }

    public static PointerPart Current { get; private set; } = null!;

    public IReadOnlyList<Touch> Touches => touches;

    public PointerTracker First => trackers[0];

    public bool FirstPressed { get; private set; }

    public int CountOnScreen()
    {
        var count = 0;
        for (var i = 0; i < trackers.Count; i++)
            if (trackers[i].IsOnScreen) count++;
        return count;
    }

    public override void Step(EngineHost host)
    {
        touches.Clear();
        FirstPressed = false;
        Keyboard.BeginFrame();
        foreach (var tracker in trackers) tracker.BeginFrame();
        pinch.Step();
        var records = host.Input.Records;
        for (var i = 0; i < records.Count; i++) Take(records[i]);
        for (var i = 0; i < trackers.Count; i++)
        {
            var tracker = trackers[i];
            var wasDown = tracker.IsDown;
            tracker.TellMoved();
            if (!wasDown) NotePress(tracker);
            if (!tracker.IsDown || IsListed(tracker.Pointer.Id)) continue;
            Note(tracker, tracker.Pointer.Movement != Vector2.Zero ? TouchPhase.Moved : TouchPhase.Resting);
        }
    }

    public override void Pause(bool paused)
    {
        if (paused) LetGo();
    }

    /// <summary>Nobody tells what happens to fingers, keys and unfinished words while another window has them.</summary>
    void LetGo()
    {
        for (var i = 0; i < trackers.Count; i++) trackers[i].Release(lost: true);
        Keyboard.ReleaseAll();
        TextSession.Active?.KeepComposition();
    }

    public PointerTracker Tracker(int id)
    {
        foreach (var tracker in trackers)
            if (tracker.Pointer.Id == id) return tracker;
        trackers.Add(new PointerTracker(id));
        return trackers[^1];
    }

    void Take(in InputRecord record)
    {
        switch (record.Kind)
        {
            case InputKind.Wheel:
                Turn(record);
                return;
            case InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp or InputKind.PointerLost:
                // The other buttons of the mouse have no meaning.
                if (record.Pointer is 1 or 2) return;
                Point(record, Tracker(record.Pointer));
                return;
            case InputKind.FocusLost:
                LetGo();
                return;
            default:
                Keyboard.Take(record);
                if (TextSession.Active?.Take(record) == true) Keyboard.Use(record.Key);
                return;
        }
    }

    void Point(in InputRecord record, PointerTracker tracker)
    {
        switch (record.Kind)
        {
            case InputKind.PointerDown:
                tracker.Press(record.Position);
                NotePress(tracker);
                break;
            case InputKind.PointerMove:
                tracker.MoveTo(record.Position);
                break;
            default:
                var wasDown = tracker.IsDown;
                tracker.MoveTo(record.Position);
                tracker.Release(record.Kind == InputKind.PointerLost);
                if (!wasDown) return;
                Note(tracker, TouchPhase.Ended);
                break;
        }
        if (record.Pointer == 0) secondFinger.Follow(record, tracker);
    }

    void Turn(in InputRecord record)
    {
        wheel.Position = record.Position;
        RayCaster.Cast(record.Position, wheel.Hits);
        for (var place = wheel.Top; place != null; place = place.Parent)
        {
            for (var i = 0; i < place.Components.Count; i++)
            {
                var component = place.Components[i];
                if (!component.IsActiveAndEnabled) continue;
                if (component is IPinchable) pinch.Turn(component, record.Position, record.Wheel.Y);
                else if (component is IWheel taker) Tell(taker, record.Wheel);
                else continue;
                return;
            }
        }
    }

    void Tell(IWheel taker, Vector2 notches)
    {
        try
        {
            taker.OnWheel(wheel, notches);
        }
        catch (System.Exception error)
        {
            Log.Exception(error);
        }
    }

    void NotePress(PointerTracker tracker)
    {
        if (!tracker.IsDown) return;
        if (tracker.Pointer.Id == 0) FirstPressed = true;
        Note(tracker, TouchPhase.Began);
    }

    void Note(PointerTracker tracker, TouchPhase phase) =>
        touches.Add(new Touch(tracker.Pointer.Id, phase, tracker.Pointer.Position));

    bool IsListed(int id)
    {
        foreach (var touch in touches)
            if (touch.Id == id && touch.Phase == TouchPhase.Began) return true;
        return false;
    }
}
