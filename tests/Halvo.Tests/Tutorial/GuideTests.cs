using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;
using Tag = Halvo.TutorialManager.TagName;

namespace Halvo.Tests.Tutorial;

public sealed class GuideTests : WidgetTest
{
    static TutorialManager Guide => Managers.Get<TutorialManager>();

    static bool AnyShield => Enum.GetValues<ShieldObject.Type>().Any(ShieldObject.IsEnabled);

    static bool IsTouchable(SceneObject place) => place.Get<RaycastTarget2D>()!.Touchable;

    [Fact]
    public void Touches_come_back_to_what_had_them()
    {
        var (first, second, off, gone) = (Area("first", 0, 0), Area("second", 0, 100), Area("off", 0, -100), Area("gone", 200, 0));
        off.Get<RaycastTarget2D>()!.Touchable = false;
        TutorialUtil.SetTag(Tag.Tutorial1, first);
        TutorialUtil.SetTag(Tag.Tutorial2, second);
        Guide.DisableRaycasts(Tag.Tutorial1);
        Assert.Equal([true, false, false, false], new[] { first, second, off, gone }.Select(IsTouchable));
        // Another one is shown without a word in between.
        Guide.DisableRaycasts(Tag.Tutorial2);
        Assert.Equal([false, true, false, false], new[] { first, second, off, gone }.Select(IsTouchable));
        gone.Destroy();
        Frames(1);
        Guide.EnableRaycasts();
        Assert.Equal([true, true, false], new[] { first, second, off }.Select(IsTouchable));
        Assert.Null(Guide.lastWithoutDisableTagName);
    }

    [Fact]
    public void Closed_buttons_lie_in_the_shade_and_shine_again_wherever_they_were_meanwhile()
    {
        var buttons = new[] { Area("open", 0, 0), Area("closed", 0, 100), Area("away", 0, -100) }.Select(static place => place.Add<ButtonBase>()).ToArray();
        TutorialUtil.SetTag(Tag.Tutorial1, buttons[0].Object);
        Guide.DisableRaycasts(Tag.Tutorial1);
        Frames(30);
        Assert.Equal([1, 0.5f, 0.5f], buttons.Select(static button => button.light));
        buttons[2].Object.Active = false;
        Guide.EnableRaycasts();
        Frames(30);
        buttons[2].Object.Active = true;
        Frames(1);
        Assert.Equal([1, 1, 1], buttons.Select(static button => button.light));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_spotlight_put_away_while_it_opens_leaves_no_hand_and_no_shield(bool immediately)
    {
        var target = Area("target", 0, 0);
        var opened = 0;
        Guide.SpotlightShow(Tag.Tutorial1, target.Rect, () => opened++, TutorialHand.Direction.DownRight);
        Frames(3);
        if (immediately) Guide.SpotlightHideImmediately();
        else Guide.SpotlightHide();
        Frames(90);
        Assert.Equal((1, false, false, false), (opened, Guide.isHandDisplayed, Guide.isSpotlightDisplayed, AnyShield));

        // Light and hand hang from a corner as well as from the middle.
        target.Rect.Pivot = new(1, 0);
        Guide.SpotlightShow(Tag.Tutorial1, target.Rect, handDirection: TutorialHand.Direction.DownRight);
        Frames(60);
        Assert.Equal((true, true, false), (Guide.isHandDisplayed, Guide.isSpotlightDisplayed, AnyShield));
        Assert.InRange(System.Numerics.Vector3.Distance(new(-50, 30, 0), target.Rect.ToLocal(Guide.spothand.Rect.Position) with { Z = 0 }), 0, 0.01f);
    }

    [Fact]
    public void Whoever_changes_his_mind_goes_on_learning()
    {
        Frames(2);
        var (opening, cancelled) = (0, 0);
        Guide.SetupTutorialSkip(() => opening++, () => cancelled++, null);
        for (var round = 1; round < 3; round++)
        {
            Guide.SkipTutorial();
            Guide.SkipTutorial();
            Frames(40);
            Assert.True(Guide.isSkipWindowOpen && Guide.isProgressTutorialSkip);
            Guide.tutorialSkipWindow.OnClickCancelButton();
            Guide.tutorialSkipWindow.OnClickCancelButton();
            Frames(40);
            Assert.Equal((round, round, false, false, false), (opening, cancelled, Guide.isSkipWindowOpen, Guide.isProgressTutorialSkip, AnyShield));
        }
    }
}
