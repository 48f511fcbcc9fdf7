/*
 * Checks three kinds of scrolling: pages turned by buttons, flings that rest on a column, and two
 * fingers that scale the content. Make builds a view 400 wide over content of the width a test
 * asks for. Touches go through Down, Move and Up, and frames are then stepped until the view has
 * settled. ClearShield and Buttons.isSuspend are static and outlast a view, so the tests also
 * check that they are released.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Lists;

/// <summary>Scroll views with pages, and with two fingers.</summary>
public sealed class ScrollViewTests : WidgetTest
{
    /// <summary>1 and 2 are buttons of the mouse.</summary>
    const int Second = 3;

    [Theory]
    [InlineData(20, "1/3 False True", "3/3 True False")]
    [InlineData(5, "1/1 False False", "1/1 False False")]
    public void Pages_are_turned_by_buttons(int count, string atStart, string atEnd)
    {
        var (left, right) = (Area("left", -450, 0).Add<ButtonBase>(), Area("right", 450, 0).Add<ButtonBase>());
        var counter = new SceneObject("counter", Stage).Add<AutoNarrowText>();
        // 20 items at 8 per page give three pages, the last one half full; 5 give a single page,
        // and both buttons stay hidden.
        var view = Make<HorizontalPagerScrollRect>(count * 50, ("itemWidth", 50f), ("itemPerPage", 8), ("pageCount", counter), ("leftPagerButton", left), ("rightPagerButton", right));
        for (var i = 0; i < count; i++) new SceneObject($"{i}", view.Content!.Object).Rect.LocalPosition = new Vector3(i * 50, 0, 0);
        string State() => $"{counter.Value} {left.Object.Active} {right.Object.Active}";
        view.UpdatePagerStatus();
        Assert.Equal(atStart, State());
        var places = Places(view);
        for (var i = 0; i < 2; i++)
        {
            // The shield goes up at once, even when there is no further page, and the turn is over
            // when it has gone.
            view.OnTapNextButton();
            Assert.True(ClearShield.isDisplaying);
            Wait(() => !ClearShield.isDisplaying);
        }
        Assert.Equal(atEnd, State());
        Assert.Equal(places, Places(view));
        // A screen that goes in the middle of it leaves no shield.
        view.OnTapPrevButton();
        Frames(3);
        // No frame follows the destruction: the shield must go together with the view.
        view.Object.Destroy();
        Assert.False(ClearShield.isDisplaying);
    }

    [Fact]
    public void A_fling_comes_to_rest_on_a_column()
    {
        var view = Make<HorizontalFixedScrollRect>(2000, ("itemWidth", 90f));
        foreach (var way in new[] { -130f, -60, 100 })
        {
            Down(view.Object);
            Move(view.Object, x: way / 2);
            Move(view.Object, x: way);
            Up(view.Object, x: way);
            Wait(() => view.isFixed);
            Frames(15);
            // IEEERemainder measures to the nearest multiple, so -89.999 gives about 0 where %
            // would give -89.999.
            Assert.Equal(0, MathF.IEEERemainder(view.Content!.X, 90), 2);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_fingers_scale_and_one_taps(bool isView)
    {
        var view = isView ? Make<PinchScaleScrollRect>(1000) : Make<ScrollView>(1000);
        var (taps, scales) = (0, new List<float>());
        // PinchScaleScrollRect reports taps and scales itself; a plain ScrollView gets a trigger
        // beside it that is told its view. From here on both must behave alike.
        if (view is PinchScaleScrollRect pinch)
        {
            pinch.onPointerClick += _ => taps++;
            pinch.onScaleUpdate += scales.Add;
        }
        else
        {
            var trigger = view.Object.Add<ScrollRectPinchScaleEventTrigger>();
            LayoutPlan.Of(trigger.GetType()).Member("scrollRect")!.Set(trigger, view);
            trigger.onPointerClick += _ => taps++;
            trigger.onScaleUpdate += scales.Add;
        }
        var place = view.Object;
        Down(place);
        // A finger that strays by 5 still taps.
        Up(place, x: 5);
        Assert.Equal(1, taps);

        Down(place, 0, -20);
        Down(place, Second, 20);
        Frames(2);
        Assert.Equal(1, view.Content!.LocalScale.X, 3);
        // The fingers part from 40 to 240, six times as far, yet the scale must end at 1.5.
        for (var way = 25; way <= 120; way += 5)
        {
            Move(place, 0, -way);
            Move(place, Second, way);
        }
        Frames(2);
        Assert.Equal(1.5f, view.Content.LocalScale.X, 3);
        // Sorting changes nothing only if no reported scale is smaller than the one before.
        Assert.Equal(scales.Order(), scales);
        Up(place, 0, -120);
        Up(place, Second, 120);
        Frames(2);
        // Lifting two fingers after a pinch is no tap, so the count is still 1.
        Assert.Equal((1, false), (taps, Buttons.isSuspend));

        // One finger scrolls again.
        view.Movement = ScrollMovement.Unrestricted;
        var before = view.Content.X;
        Down(place);
        Move(place, x: 20);
        Move(place, x: 60);
        Up(place, x: 60);
        Assert.NotEqual(before, view.Content.X);
    }

    static string Places(ScrollView view)
    {
        var places = new List<float>();
        foreach (var child in view.Content!.Object.Children) places.Add(MathF.Round(child.Rect.LocalPosition.X));
        return string.Join(' ', places);
    }

    T Make<T>(float width, params (string Name, object Value)[] settings) where T : ScrollView, new() => SceneObject.Instantiate<T>(Template.Build("View", root =>
    {
        root.Rect.Size = new Vector2(400);
        root.Add<RaycastTarget2D>();
        var view = root.Add<T>();
        (view.Horizontal, view.Content) = (true, new SceneObject("Content", root).Rect);
        view.Content.AnchorMin = view.Content.AnchorMax = view.Content.Pivot = new Vector2(0, 1);
        view.Content.Size = new Vector2(width, 400);
        // Set on the prototype, before the instance is made from it.
        foreach (var (name, value) in settings) LayoutPlan.Of(typeof(T)).Member(name)!.Set(view, value);
    }), Stage);
}
