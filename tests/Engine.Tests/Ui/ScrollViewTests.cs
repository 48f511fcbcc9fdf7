using System;
using System.Collections.Generic;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

/// <summary>A window of 400 units at the bottom left, and a content of 1,000 rows hanging from its top.</summary>
public class ScrollViewTests : HostTest
{
    readonly ScrollView view;
    readonly UiRect content;
    readonly List<Vector2> told = [];

    public ScrollViewTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var window = new SceneObject("View", canvas);
        window.Add<Image>();
        window.Add<RectMask>();
        Place(window.Rect, new Vector2(200, 400), new Vector2(300, 400));
        window.Rect.AnchorMin = window.Rect.AnchorMax = Vector2.Zero;
        content = new SceneObject("Content", window).Rect;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        content.SizeDelta = new Vector2(0, 20000);
        for (var i = 0; i < 1000; i++)
        {
            var row = new SceneObject("Row", content.Object);
            row.Add<Image>().Plain = true;
            row.Rect.AnchorMin = row.Rect.AnchorMax = new Vector2(0.5f, 1);
            Place(row.Rect, new Vector2(0, -10 - 20 * i), new Vector2(280, 18));
        }
        view = window.Add<ScrollView>();
        view.Content = content;
        Host.Step();
        view.OnValueChanged.Add(told.Add);
    }

    static void Place(UiRect rect, Vector2 position, Vector2 size) => (rect.AnchoredPosition, rect.Size) = (position, size);

    /// <summary>Moves the finger a way within a number of frames.</summary>
    void Drag(float from, float way, int frames)
    {
        Host.Pointer.Down(0, 200, from);
        for (var i = 1; i <= frames; i++)
        {
            Host.Pointer.Move(0, 200, from + way * i / frames);
            Host.Step();
        }
    }

    [Fact]
    public void A_folded_window_keeps_its_place()
    {
        content.Y = 300;
        view.Rect.LocalScale = Vector3.Zero;
        for (var i = 0; i < 5; i++) Host.Step();
        Assert.Equal(300, content.Y, 0.01f);
        view.VerticalPosition = 1;
        Assert.Equal(0, content.Y, 0.01f);
    }

    [Fact]
    public void The_content_follows_the_finger_and_can_be_pulled_far_past_its_edge()
    {
        Drag(300, 100, 5);
        Assert.Equal(100, content.Y, 1f);
        Assert.Equal(1 - 100 / 19600f, view.VerticalPosition, .0001f);
        Host.Pointer.Up(0, 200, 400);
        view.StopMovement();
        Host.Step();
        view.VerticalPosition = 1;
        Drag(590, -500, 20);
        Assert.InRange(content.Y, -300, -201);
        Assert.True(view.VerticalPosition > 1);
        for (var i = 0; i < 10; i++) Host.Step();
        Assert.InRange(content.Y, -300, -201);
        Host.Pointer.Up(0, 200, 90);
        for (var i = 0; i < 9; i++) Host.Step();
        Assert.InRange(content.Y, -20, 0);
        Frames(10);
        Assert.Equal(1, view.VerticalPosition);
        Assert.Equal(Vector2.Zero, view.Velocity);
    }

    [Fact]
    public void A_flick_goes_on_slows_down_and_is_caught_by_a_press()
    {
        Drag(300, 200, 4);
        Host.Pointer.Up(0, 200, 500);
        Host.Step();
        var start = view.Velocity.Y;
        Assert.InRange(start, 500, 1600);
        Frames(30);
        Assert.Equal(start * .135f, view.Velocity.Y, start * .02f);
        Host.Pointer.Down(0, 200, 300);
        Host.Step();
        Assert.Equal(0, view.Velocity.Y);
    }

    [Fact]
    public void Movements_by_code_are_told_once_also_while_disabled_and_a_handler_may_move_on()
    {
        Host.Step();
        Assert.Empty(told);
        view.Enabled = false;
        view.VerticalPosition = .5f;
        Assert.Equal(9800, content.Y, 1f);
        Host.Step();
        Assert.Equal(.5f, Assert.Single(told).Y, .001f);
        view.Enabled = true;
        view.OnValueChanged.Add(_ => view.VerticalPosition = .25f);
        content.Y = 100;
        Frames(3);
        Assert.Equal(2, told.Count);
        Assert.Equal(.25f, view.VerticalPosition, .001f);
    }

    [Fact]
    public void A_short_content_rests_at_its_pivot()
    {
        content.SizeDelta = new Vector2(0, 100);
        content.Y = 50;
        Frames(20);
        Assert.Equal(0, content.Y, .1f);
        Assert.Equal(new Vector2(0, 1), view.Normalized);
        view.Movement = ScrollMovement.Clamped;
        content.Y = -70;
        Host.Step();
        Assert.Equal(0, content.Y, .1f);
        view.Movement = ScrollMovement.Unrestricted;
        content.Y = -70;
        Frames(5);
        Assert.Equal(-70, content.Y);
    }

    [Fact]
    public void Limits_follow_the_scale_of_the_content()
    {
        view.Horizontal = true;
        content.LocalScale = new Vector3(2, 2, 0);
        view.VerticalPosition = 0;
        Assert.Equal(40000 - 400, content.Y, 1f);
        view.HorizontalPosition = 1;
        Frames(10);
        Assert.Equal(-150, content.X, 1f);
    }

    [Fact]
    public void The_wheel_scrolls_and_pulls_at_the_edge()
    {
        Host.Pointer.Wheel(200, 400, -1);
        Frames(30);
        Assert.Equal(80, content.Y, 1f);
        Host.Pointer.Wheel(200, 400, 5);
        var farthest = 0f;
        for (var i = 0; i < 60; i++)
        {
            Host.Step();
            farthest = MathF.Min(farthest, content.Y);
        }
        Assert.InRange(farthest, -260, -201);
        Assert.Equal(0, content.Y, .1f);
    }

    [Fact]
    public void A_scroll_bar_shows_and_sets_the_place()
    {
        var bar = new SceneObject("Bar", view.Object.Parent).Add<ScrollBar>();
        bar.Handle = new SceneObject("Handle", bar.Object).Rect;
        view.VerticalBar = bar;
        view.VerticalPosition = .5f;
        Host.Step();
        Assert.Equal(.5f, bar.Value, .001f);
        Assert.Equal(.5f, (bar.Handle.AnchorMin.Y + bar.Handle.AnchorMax.Y) / 2, .001f);
        bar.Value = 0;
        Assert.Equal(19600, content.Y, 1f);
    }

    [Fact]
    public void Scrolling_a_thousand_rows_allocates_nothing()
    {
        told.Capacity = 1000;
        Assert.Equal(0, Steady.Cost(() =>
        {
            view.VerticalPosition = 1;
            Frames(3);
            view.Velocity = new Vector2(0, 3000);
            Frames(60);
        }));
        Assert.True(told.Count > 100);
    }
}
