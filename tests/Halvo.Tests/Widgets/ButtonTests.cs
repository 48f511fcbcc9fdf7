using System.Collections.Generic;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class ButtonTests : WidgetTest
{
    readonly List<string> log = [];
    readonly ButtonBase first, second;

    public ButtonTests()
    {
        first = Button("first", -200);
        second = Button("second", 200);
        Frames(1);
    }

    ButtonBase Button(string name, float x, SceneObject? parent = null)
    {
        var button = Area(name, x, 0, parent: parent).Add<ButtonBase>();
        button.onClick.Add(() => log.Add(name));
        button.onLongPress.Add(() => log.Add(name + " long"));
        button.onLongPressRelease.Add(() => log.Add(name + " released"));
        return button;
    }

    void Expect(params string[] events)
    {
        Assert.Equal(events, log);
        log.Clear();
    }

    [Fact]
    public void Tap_counts_and_a_finger_that_slides_off_does_not()
    {
        Tap(first);
        Expect("first");
        Assert.Equal(["se_button_yellow"], BaseScene.instance!.soundManager!.clipStates.Select(clip => clip.name));
        Down(first.Object);
        Up(second.Object);
        Expect();
        Down(first.Object);
        Move(second.Object);
        Move(first.Object);
        Up(first.Object);
        Expect();
        Tap(first);
        Expect("first");
    }

    /// <summary>Held so long, and let go there: what is heard of it.</summary>
    [Theory]
    [InlineData(10, false, "first")]
    [InlineData(18, false, "first long,first released")]
    [InlineData(18, true, "first long")]
    public void Long_press_takes_the_place_of_the_tap(int frames, bool slidesOff, string expected)
    {
        first.isLongPressEnabled = true;
        Down(first.Object);
        Frames(frames);
        Up(slidesOff ? second.Object : first.Object);
        Assert.Equal(expected, string.Join(",", log));
        Assert.True(Buttons.IsNoPressingButtons());
    }

    [Fact]
    public void One_tap_counts_in_a_frame_and_none_with_two_fingers()
    {
        first.onClick.Add(second.InvokePointerClick);
        Host.Pointer.Tap(first);
        Host.Pointer.Tap(second);
        Frames(1);
        Expect("first");
        // The next frame is free again, also when the last tap has switched its button off.
        first.onClick.Add(() => first.Object.Active = false);
        Host.Pointer.Tap(first);
        Frames(1);
        Host.Pointer.Tap(second);
        Frames(1);
        Expect("first", "second");
        first.Object.Active = true;
        Frames(1);
        Down(first.Object, 0);
        Down(second.Object, 3);
        Up(first.Object, 0);
        Up(second.Object, 3);
        Expect("second");
    }

    [Fact]
    public void Button_that_cannot_be_used_is_silent_and_dark()
    {
        var picture = Area("picture", 0, 0, parent: first.Object).Get<Graphic>()!;
        first.isLongPressEnabled = true;
        Down(first.Object);
        first.SetInteractable(false);
        Assert.Equal(new Color(0.6f, 0.6f, 0.6f), picture.RendererColor);
        Frames(20);
        Up(first.Object);
        Expect();
        first.SetInteractable(true);
        Assert.Equal(Color.White, picture.RendererColor);
        Tap(first);
        Expect("first");
    }

    /// <summary>As lists and carousels do.</summary>
    sealed class Dragged : Component, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(Pointer pointer) => Buttons.Suspend();
        public void OnDrag(Pointer pointer) { }
        public void OnEndDrag(Pointer pointer) => Buttons.Resume();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Swipe_that_starts_on_a_button_is_no_tap_and_leaves_no_suspension(bool isDestroyed)
    {
        var list = Area("list", 0, 200, 600, 100);
        list.Add<Dragged>();
        var row = Button("row", 0, list);
        row.isLongPressEnabled = true;
        Frames(1);
        Down(row.Object);
        Move(row.Object, x: 20);
        Assert.True(Buttons.isSuspend);
        Frames(20);
        if (isDestroyed) list.Destroy();
        Up(row.Object);
        Assert.False(Buttons.isSuspend);
        Expect();
        Tap(first);
        Expect("first");
    }

    [Fact]
    public void Plate_sinks_under_the_finger_and_comes_back()
    {
        var plate = Make<PlateButton>("Widgets/GenericButton");
        var face = plate.Object.Find("face")!.Rect;
        Frames(1);
        Down(plate.Object);
        Frames(3);
        Assert.Equal((5, -5), (face.X, face.Y));
        Up(plate.Object);
        Frames(6);
        Assert.Equal((0, 0), (face.X, face.Y));
        plate.SetInteractable(false);
        Down(plate.Object);
        Frames(3);
        Assert.Equal(0, face.X);
        Up(plate.Object);
    }
}
