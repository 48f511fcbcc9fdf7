using System;
using System.Collections.Generic;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Events;

/// <summary>A list with two buttons and a plain area beside it. Every event is written down: who, what.</summary>
public class PointerEventTests : HostTest
{
    readonly List<string> log = [];
    readonly SceneObject canvas = new("Canvas");
    readonly SceneObject list, first, second, other;

    abstract class Probe : Component
    {
        public List<string> Log = [];
        public Action<string>? On;

        protected void Note(string what)
        {
            Log.Add(Name + " " + what);
            On?.Invoke(what);
        }
    }

    sealed class Button : Probe, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerEnter(Pointer pointer) => Note("enter");
        public void OnPointerExit(Pointer pointer) => Note("exit");
        public void OnPointerDown(Pointer pointer) => Note("down");
        public void OnPointerUp(Pointer pointer) => Note("up");
        public void OnPointerClick(Pointer pointer) => Note(pointer.Dragging ? "click in drag" : "click");
    }

    sealed class Dragger : Probe, IBeginDrag, IDrag, IEndDrag
    {
        public Vector2 Way;
        public void OnBeginDrag(Pointer pointer) => Note("begin" + pointer.Id);
        public void OnDrag(Pointer pointer)
        {
            Way += pointer.Movement;
            Note("drag" + pointer.Id);
        }
        public void OnEndDrag(Pointer pointer) => Note("end" + pointer.Id);
    }

    sealed class Taker : Probe, IPointerUp, IDrop
    {
        public void OnPointerUp(Pointer pointer) => Note("up");
        public void OnDrop(Pointer pointer) => Note("drop");
    }

    public PointerEventTests()
    {
        canvas.Add<Canvas>();
        list = Box("List", canvas, 200, 300, 200, 400);
        list.Add<Dragger>().Log = log;
        list.Add<Taker>().Log = log;
        first = Box("First", list, 0, 100, 100, 100);
        second = Box("Second", list, 0, -100, 100, 100);
        other = Box("Other", canvas, 600, 300, 200, 400);
        foreach (var place in new[] { first, second, other }) place.Add<Button>().Log = log;
        Host.Step();
    }

    static SceneObject Box(string name, SceneObject parent, float x, float y, float width, float height)
    {
        var place = new SceneObject(name, parent);
        place.Add<Image>();
        if (parent.Parent == null) place.Rect.AnchorMin = place.Rect.AnchorMax = Vector2.Zero;
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.Size = new Vector2(width, height);
        return place;
    }

    /// <summary>Somebody clicks on everything twice: what comes up below a closed window is not meant.</summary>
    [Fact]
    public void Second_click_out_of_habit_reaches_nothing_new()
    {
        Pointers.HabitPause = 0.25f;
        other.Get<Button>()!.On = what => other.Active = what != "click";
        Box("Below", canvas, 600, 300, 300, 500).Add<Button>().Log = log;
        other.MoveToFront();
        Click(600);
        log.Clear();
        Click(600);
        Assert.DoesNotContain("Below click", log);
        for (var i = 0; i < 20; i++) Host.Step(1 / 60f);
        Click(600);
        Assert.Contains("Below click", log);
        log.Clear();
        Click(600);
        Assert.Contains("Below click", log);
    }

    [Fact]
    public void Quick_click_is_meant_for_a_neighbour_or_after_one_that_did_nothing()
    {
        Pointers.HabitPause = 0.25f;
        Box("Neighbour", canvas, 800, 300, 200, 400).Add<Button>().Log = log;
        Host.Step();
        Click(695);
        Click(705);
        Assert.Contains("Neighbour click", log);
        log.Clear();
        for (var i = 0; i < 20; i++) Host.Step(1 / 60f);
        var shield = Box("Shield", canvas, 600, 300, 300, 500);
        shield.Add<Refuser>();
        Host.Step();
        Click(600);
        shield.Active = false;
        Click(600);
        Assert.Contains("Other click", log);
    }

    /// <summary>What is pulled or held is no second click, wherever it begins.</summary>
    [Theory]
    [InlineData(40, 2, "List begin0")]
    [InlineData(0, 40, "First click")]
    public void Quick_press_is_taken_when_it_goes_on(float way, int frames, string expected)
    {
        Pointers.HabitPause = 0.25f;
        var window = Box("Window", canvas, 200, 300, 300, 500);
        window.Add<Button>().On = what => window.Active = what != "click";
        Host.Step();
        Click(200, 400);
        Host.Pointer.Down(0, 200, 400);
        Host.Step(1 / 60f);
        Assert.Empty(log);
        Host.Pointer.Move(0, 200 + way, 400);
        for (var i = 0; i < frames; i++) Host.Step(1 / 60f);
        Assert.Contains("First down", log);
        Host.Pointer.Up(0, 200 + way, 400);
        Host.Step(1 / 60f);
        Assert.Contains(expected, log);
    }

    /// <summary>A card is chosen by the press alone; what then lies in its place would put it back.</summary>
    [Fact]
    public void Second_click_out_of_habit_does_not_take_back_what_a_press_has_done()
    {
        Pointers.HabitPause = 0.25f;
        var card = Box("Card", canvas, 600, 300, 100, 100);
        card.Add<Presser>();
        Host.Step();
        Click(600);
        Assert.False(card.Active);
        Click(600);
        Assert.Empty(log);
        Click(650);
        Assert.Contains("Other click", log);
    }

    sealed class Presser : Component, IPointerDown, IPointerUp
    {
        public void OnPointerDown(Pointer pointer) { }
        public void OnPointerUp(Pointer pointer) => Object.Active = false;
    }

    sealed class Refuser : Component, IPointerClick
    {
        public void OnPointerClick(Pointer pointer) => pointer.IsInVain = true;
    }

    void Click(float x, float y = 300)
    {
        Host.Pointer.Down(0, x, y);
        Host.Step(1 / 60f);
        Host.Pointer.Up(0, x, y);
        Host.Step(1 / 60f);
    }

    void Expect(params string[] events)
    {
        Assert.Equal(events, log);
        log.Clear();
    }

    void Move(float x, float y, int id = 0)
    {
        Host.Pointer.Move(id, x, y);
        Host.Step();
    }

    void Down(float x, float y, int id = 0)
    {
        Host.Pointer.Down(id, x, y);
        Host.Step();
    }

    void Up(float x, float y, int id = 0)
    {
        Host.Pointer.Up(id, x, y);
        Host.Step();
    }

    void ATapWorks()
    {
        Host.Pointer.Tap(other);
        Host.Step();
        Expect("Other enter", "Other down", "Other up", "Other click");
    }

    [Fact]
    public void A_tap_and_a_finger_that_slides_off_and_back()
    {
        ATapWorks();
        Down(600, 300);
        Move(450, 300);
        Expect("Other enter", "Other down", "Other exit");
        Move(600, 310);
        Up(600, 310);
        Expect("Other enter", "Other up", "Other click");
        Down(600, 300);
        Up(450, 300);
        Expect("Other enter", "Other down", "Other exit", "Other up");
        ATapWorks();
    }

    [Fact]
    public void A_swipe_that_starts_on_a_button_of_a_list_moves_the_list()
    {
        Down(200, 400);
        Move(200, 404);
        Expect("First enter", "First down");
        // Several movements in a frame are one event.
        Host.Pointer.Move(0, 200, 380);
        Host.Pointer.Move(0, 200, 390);
        Host.Step();
        Expect("First up", "List begin0", "List drag0");
        Host.Step();
        Expect();
        Move(200, 200);
        Expect("First exit", "Second enter", "List drag0");
        Assert.Equal(new Vector2(0, -204), list.Get<Dragger>()!.Way);
        Up(200, 200);
        Expect("List up", "List drop", "List end0");
        ATapWorks();
    }

    [Fact]
    public void One_object_that_takes_presses_and_drags_is_clicked_after_the_drag_and_before_its_end()
    {
        other.Add<Dragger>().Log = log;
        Down(600, 300);
        Move(620, 300);
        Up(620, 300);
        Expect("Other enter", "Other down", "Other begin0", "Other drag0", "Other up", "Other click in drag", "Other end0");
    }

    [Fact]
    public void A_drag_goes_on_when_the_touched_area_goes_off()
    {
        Down(200, 400);
        Move(200, 380);
        log.Clear();
        list.Get<Image>()!.Touchable = false;
        first.Get<Image>()!.Enabled = false;
        Move(600, 300);
        Expect("First exit", "Other enter", "List drag0");
        Up(600, 300);
        Expect("List up", "List end0", "Other exit");
    }

    [Theory]
    [InlineData("destroy")]
    [InlineData("deactivate")]
    [InlineData("disable")]
    [InlineData("destroy component")]
    public void The_end_of_a_drag_is_told_before_its_object_goes(string how)
    {
        Down(200, 300);
        Move(200, 320);
        log.Clear();
        var dragger = list.Get<Dragger>()!;
        var told = false;
        dragger.On = _ => told = list.ActiveInHierarchy && dragger.Enabled && !dragger.IsGone();
        switch (how)
        {
            case "destroy": canvas.Destroy(); break;
            case "deactivate": canvas.Active = false; break;
            case "disable": dragger.Enabled = false; break;
            default: dragger.Destroy(); break;
        }
        Assert.Equal(["List end0"], log);
        Assert.True(told);
        log.Clear();
        Move(200, 340);
        Up(200, 340);
        Assert.DoesNotContain(log, entry => entry.Contains("end") || entry.Contains("drag"));
        log.Clear();
        if (how == "deactivate") canvas.Active = true;
        if (how != "destroy") ATapWorks();
    }

    [Fact]
    public void Two_fingers_press_and_drag_by_themselves()
    {
        Down(200, 400);
        Down(600, 300, 3);
        Move(200, 380);
        Move(600, 290, 3);
        Expect("First enter", "First down", "Other enter", "Other down", "First up", "List begin0", "List drag0");
        Up(600, 290, 3);
        Expect("Other up", "Other click");
        Assert.Single(Pointers.Touches, touch => touch.Phase != TouchPhase.Ended);
        Up(200, 380);
        Expect("List up", "List drop", "List end0");
        Host.Step();
        Assert.Empty(Pointers.Touches);
    }

    [Fact]
    public void A_finger_that_the_system_takes_away_clicks_nothing()
    {
        Down(600, 300);
        Host.SetPaused(true);
        Expect("Other enter", "Other down", "Other up");
        Host.SetPaused(false);
        ATapWorks();
        Down(600, 300);
        Host.Input.Post(new InputRecord(InputKind.FocusLost));
        Host.Step();
        Expect("Other enter", "Other down", "Other up");
        Up(600, 300);
        ATapWorks();
    }

    sealed class Pinched : Component, IPinchable, IPointerDown, IPointerUp, IDrag
    {
        public readonly Dictionary<int, Pointer> Fingers = [];
        public readonly List<float> Widths = [];
        public void OnPointerDown(Pointer pointer) => Fingers[pointer.Id] = pointer;
        public void OnPointerUp(Pointer pointer) => Fingers.Remove(pointer.Id);
        public void OnDrag(Pointer pointer)
        {
            var places = new List<Pointer>(Fingers.Values);
            if (places.Count == 2) Widths.Add(Vector2.Distance(places[0].Position, places[1].Position));
        }
    }

    [Fact]
    public void The_wheel_and_the_control_key_play_two_fingers()
    {
        var pinched = other.Add<Pinched>();
        Host.Pointer.Wheel(600, 300, 2);
        Frames(10);
        Assert.Empty(pinched.Fingers);
        Assert.Equal(160 * 1.25f * 1.25f, pinched.Widths[^1], 1f);
        pinched.Widths.Clear();
        Host.Input.Post(new InputRecord(InputKind.PointerDown) { Position = new Vector2(600, 300), Modifiers = KeyModifiers.Control });
        Host.Step();
        Move(620, 300);
        Move(640, 300);
        Assert.Equal(2, pinched.Fingers.Count);
        Assert.Equal(80, pinched.Widths[^1]);
        Up(640, 300);
        Assert.Empty(pinched.Fingers);
    }

    [Fact]
    public void Hits_follow_the_drawing_order_and_boxes_lie_behind_the_interface()
    {
        var viewer = new SceneObject("Camera").Add<Camera>();
        viewer.Placement.LocalPosition = new Vector3(0, 0, -10);
        Camera.Main = viewer;
        var front = new SceneObject("Front");
        front.Add<Canvas>().Order = 10;
        Box("Cover", front, 600, 300, 50, 50).Get<Image>()!.Color = Color.Clear;
        var near = new SceneObject("Near").Add<BoxCollider>();
        near.Size = new Vector3(5);
        var far = new SceneObject("Far").Add<BoxCollider>();
        far.Size = new Vector3(5);
        far.Placement.LocalPosition = new Vector3(0, 0, 20);
        var sprite = new SceneObject("Sprite").Add<SpriteRenderer>();
        sprite.Order = 5;
        sprite.Object.Add<CircleCollider2D>().Radius = 3;
        Host.Step();
        var hits = new List<PointerHit>();
        Pointers.RaycastAll(new Vector2(600, 300), hits);
        Assert.Equal(["Cover", "Sprite", "Other", "Near", "Far"], hits.ConvertAll(hit => hit.Object.Name));
        front.Get<Canvas>()!.Touchable = false;
        Pointers.RaycastAll(new Vector2(600, 300), hits);
        Assert.Equal("Sprite", hits[0].Object.Name);
        Assert.Equal((600 - 568) / 100f, hits[0].Position.X, .001f);
    }

    sealed class Field : Probe, ISelectable
    {
        public void OnSelect() => Note("select");
        public void OnDeselect() => Note("deselect");
    }

    [Fact]
    public void A_press_selects_and_a_press_elsewhere_deselects()
    {
        other.Add<Field>().Log = log;
        Host.Pointer.Tap(other);
        Host.Pointer.Tap(other);
        Host.Step();
        Host.Pointer.Tap(list);
        Host.Step();
        Assert.Equal(["Other select", "Other deselect"], log.FindAll(entry => entry.Contains("select")));
        Assert.Null(Pointers.Selected);
    }

    [Fact]
    public void A_moving_pointer_allocates_nothing()
    {
        list.Get<Dragger>()!.Destroy();
        for (var i = 0; i < 3; i++) ATapWorks();
        Down(600, 300);
        for (var i = 0; i < 30; i++) Move(600 + i, 300);
        log.Clear();
        Assert.Equal(0, Steady.Cost(() =>
        {
            for (var i = 0; i < 100; i++) Move(600 + i % 30, 300);
        }));
        Assert.Empty(log);
    }
}
