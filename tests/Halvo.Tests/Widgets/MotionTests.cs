/*
 * Checks movements that run over frames: showing and hiding a panel, preset slides and bounces, a
 * shared breathing rhythm, and the shield that is up meanwhile. Tests start a movement, advance a
 * set number of frames and compare position, alpha and activity. The shield is static and counts
 * its requests, so each movement that raises it must also release it, even when it is cut short.
 */
using System.Numerics;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class MotionTests : WidgetTest
{
    /// <summary>
    /// The fields are set inside the template, so the tween already has them when the panel is
    /// instantiated.
    /// </summary>
    ShowHideTween Panel(params (string Field, object Value)[] fields) => SceneObject.Instantiate<ShowHideTween>(Template.Build("Panel", root =>
    {
        root.Rect.AnchoredPosition = new Vector2(10, 20);
        root.Add<CanvasGroup>();
        var tween = root.Add<ShowHideTween>();
        foreach (var (field, value) in fields) LayoutPlan.Of(typeof(ShowHideTween)).Member(field)!.Set(tween, value);
    }), Stage);

    [Fact]
    public void Last_request_decides_and_every_shield_comes_down()
    {
        var panel = Panel(("hidePosition", new Vector2(0, -40)), ("hideAlpha", 0f), ("displayShieldType", ShowHideTween.DisplayShieldType.DisplayShield),
            ("onShowHideAction", ShowHideTween.OnShowHideAction.SetActiveInactive));
        // The hide position is an offset from the layout's place: (10, 20) plus (0, -40) gives
        // (10, -20). The panel begins hidden without any call.
        Assert.Equal((new Vector2(10, -20), 0f, false), (panel.Rect.AnchoredPosition, panel.alphaGroup!.Alpha, panel.Object.Active));
        // Three requests in one frame: the last one wins, and the replaced ones must not leave
        // their shields counted.
        panel.Show();
        panel.Hide();
        panel.Show();
        Frames(2);
        Assert.True(ClearShield.isDisplaying);
        Frames(4);
        Assert.Equal((new Vector2(10, 20), 1f, true), (panel.Rect.AnchoredPosition, panel.alphaGroup.Alpha, panel.Object.Active));
        Assert.False(ClearShield.isDisplaying);

        panel.Hide();
        Frames(1);
        panel.ShowImmediately();
        Assert.Equal((1f, true), (panel.alphaGroup.Alpha, panel.Object.Active));
        panel.Hide();
        Frames(2);
        // Destroyed in the middle of hiding. The last assertion covers this shield as well as that
        // of the killed tween below.
        panel.Object.Destroy();
        panel = Panel(("displayShieldType", ShowHideTween.DisplayShieldType.DisplayShield));
        var stopped = panel.Show();
        Frames(2);
        stopped.Kill();
        Frames(10);
        Assert.False(ClearShield.isDisplaying);
    }

    [Fact]
    public void Presets_start_and_end_where_the_layout_has_put_the_element()
    {
        var place = new SceneObject("Card", Stage);
        place.Rect.AnchoredPosition = new Vector2(50, 0);
        place.Rect.Size = new Vector2(300, 100);
        var preset = place.Add<TweenPreset>();
        var ended = 0;
        preset.SlideInFromLeftAnimation(() => ended++);
        // No frame has passed, so the call itself moves the card to its start, one width to the
        // left: 50 - 300 = -250.
        Assert.Equal(-250, place.Rect.X);
        Frames(6);
        Assert.Equal((50, 1), (place.Rect.X, ended));
        preset.BoundLoop();
        Frames(100);
        // Switching the object off in mid-bounce must end the tween and put the card back at its
        // height.
        place.Active = false;
        Assert.Equal(0, place.Rect.Y, 3);
        Assert.False(Tweens.IsActive(place));
    }

    [Fact]
    public void Marks_breathe_together_as_long_as_somebody_breathes()
    {
        var first = new SceneObject("First", Stage).Add<AnimationGuideFactor>();
        var second = new SceneObject("Second", Stage).Add<AnimationGuideFactor>();
        Frames(1);
        Assert.Same(second, AnimationGuideFactor.instance);
        first.Object.Active = false;
        // With the frame above this makes 60, the time for one rise from 0 to 1; the next 60 lead
        // down again. The first mark going off does not disturb this, since the second is the
        // instance.
        Frames(59);
        Assert.Equal(1, second.animationGuideFactor, 2);
        Frames(60);
        Assert.Equal(0, second.animationGuideFactor, 2);
        second.Object.Active = false;
        Assert.Null(AnimationGuideFactor.instance);
    }

    [Fact]
    public void Shield_counts()
    {
        ClearShield.Display();
        ClearShield.Display();
        ClearShield.Hide();
        Assert.True(ClearShield.isDisplaying && ClearShield.Object.Active);
        Assert.True(ClearShield.TryHide());
        Assert.False(ClearShield.TryHide());
        Assert.False(ClearShield.Object.Active);
        // A hide with nothing to hide must not push the count below zero, or the single Display
        // that follows would not bring the shield up.
        ClearShield.Hide();
        ClearShield.Display();
        Assert.True(ClearShield.isDisplaying);
    }
}
