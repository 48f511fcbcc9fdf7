using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.Tests.Widgets;

public sealed class PressEffectTests : WidgetTest
{
    T Effect<T>() where T : PressEffect, new()
    {
        var place = Area("button", 0, 0);
        place.Add<ButtonBase>();
        var effect = place.Add<T>();
        Frames(1);
        return effect;
    }

    float[] Values(int frames, Func<float> read) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        Frames(1);
        return MathF.Round(read(), 3);
    })];

    [Fact]
    public void Sizes_follow_the_finger_from_frame_to_frame()
    {
        var effect = Effect<CommonButtonEffect>();
        effect.Rect.LocalScale *= 1;
        var told = new List<string>();
        effect.didOnPointerDownTween += () => told.Add("down");
        effect.didOnPointerUpTween += () => told.Add("up");
        float Scale() => effect.Rect.LocalScale.X;

        Down(effect.Object);
        Assert.Equal([1.3f, 1.3f], Values(2, Scale));
        Up(effect.Object);
        Assert.Equal(0.7f, Scale(), 3);
        Assert.Equal(1.1f, Values(2, Scale)[1]);
        Assert.Equal([1, 1], Values(2, Scale));
        Assert.Equal(["down", "up"], told);

        // Slides off before the press is through.
        Down(effect.Object);
        Move(effect.Object, x: 300);
        Assert.Equal(1, Values(5, Scale)[^1]);
        Assert.Equal(["down", "up"], told);
        Up(effect.Object, x: 300);
    }

    [Fact]
    public void Lights_go_out_and_the_flash_is_hidden()
    {
        var place = Area("button", 0, 0);
        place.Add<ButtonBase>();
        var template = Template.Build("Flash", root =>
        {
            root.Add<ButtonBase>();
            root.Add<RaycastTarget2D>();
            var flash = new SceneObject("flash", root).Add<Image>();
            flash.Touchable = false;
            var effect = root.Add<GenericFlashButtonEffect>();
            LayoutPlan.Of(typeof(GenericFlashButtonEffect)).Member("flashEffectImage")!.Set(effect, flash);
        });
        var made = SceneObject.Instantiate<GenericFlashButtonEffect>(template, Stage);
        var light = made.Object.Find("flash")!;
        Frames(1);
        Assert.False(light.Active);
        Down(made.Object);
        Frames(2);
        Assert.Equal((true, 0.6f), (light.Active, made.alpha));
        Up(made.Object);
        Frames(5);
        Assert.Equal((false, 0), (light.Active, made.alpha));

        made.Get<ButtonBase>()!.SetInteractable(false);
        Down(made.Object);
        Frames(2);
        Assert.Equal(0.6f, made.alpha);
        Up(made.Object);
        Frames(2);
        Assert.Equal((false, 0), (light.Active, made.alpha));
    }

    [Fact]
    public void Opacity_returns_when_the_button_goes_off_under_the_finger()
    {
        var effect = Effect<AlphaButtonEffect>();
        var group = effect.Get<CanvasGroup>()!;
        Down(effect.Object);
        Frames(3);
        Assert.Equal(0.4f, group.Alpha, 3);
        effect.Object.Active = false;
        Assert.Equal(1, group.Alpha);
    }

    [Fact]
    public void Effects_move_on_wish_while_the_game_stands_still()
    {
        var effect = Effect<CommonButtonEffect>();
        LayoutPlan.Of(typeof(CommonButtonEffect)).Member("ignoreTimeScale")!.Set(effect, true);
        Time.Scale = 0;
        Down(effect.Object);
        Frames(2);
        Assert.Equal(1.3f, effect.Rect.LocalScale.X, 3);
        Up(effect.Object);
    }
}
