/*
 * Drives real scene changes and looks at the header, the back button and the shields around them.
 * The constructor starts the root scene and goes to MyPageScene, so each test begins at home. Go
 * and Open change scenes, Shop is a screen that opens, and Refusing is one that sets its own bar
 * and then cancels its loading. Chrome takes a picture of the bar to compare before and after.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.App;
using Xunit;

namespace Halvo.Tests.Root;

/// <summary>The bar, the back button and the transitions while screens change.</summary>
public class ChromeTests : HostTest
{
    readonly BaseScene root;
    readonly SceneManager scenes;
    readonly GeneralHeader header;
    readonly GeneralBackButton back;

    public ChromeTests()
    {
        // Layouts and bare screens are set up before the root scene starts, and the managers are
        // fetched only after it.
        GameLayouts.Open();
        BareScreens.Use();
        root = BaseScene.Start();
        scenes = Managers.Get<SceneManager>();
        header = Managers.Get<GeneralHeader>();
        back = Managers.Get<GeneralBackButton>();
        Go<MyPageScene>();
    }

    [Fact]
    public void WayHomeIsTakenOnceAndCoversTheScreenUntilHomeIsThere()
    {
        Go<Shop>();
        Assert.True(header.isShowing() && back.IsShowing());
        // The handler's operation stays open until the test completes it, which holds the way home
        // back.
        var saving = new OperationCompletionSource();
        var asked = 0;
        header.SetOnClickHeaderBackButtonOnce(() =>
        {
            asked++;
            return saving.Operation;
        });
        // Three taps, but the handler runs once, and the scene is still Shop because the saving is
        // not done.
        for (var i = 0; i < 3; i++)
        {
            Host.Pointer.Tap(header.headerBackButton.Object);
            Frames(2);
        }
        Assert.Equal((1, typeof(Shop)), (asked, scenes.currentMainScene));
        saving.SetCompleted();
        Wait(() => header.backButtonTransition.isDisplayedRtoL);
        // Someone sets the bar up while the transition already covers the screen; at home it must
        // be hidden all the same.
        header.Setup("late", GeneralHeader.DisplayType.Description);
        Wait(() => scenes.currentMainScene == typeof(MyPageScene) && !scenes.isChanging);
        Assert.False(header.isShowing() || back.IsShowing());
        Wait(NoShield);
        Assert.False(header.backButtonTransition.isDisplayedRtoL);
    }

    [Fact]
    public void WayHomeThatComesTooLateUncoversWhateverOpenedInstead()
    {
        Go<Shop>();
        Host.Pointer.Tap(header.headerBackButton.Object);
        Wait(() => header.backButtonTransition.isDisplayedRtoL);
        // Scene starts are held up, so the change to Refusing gets in while the way home is
        // already covering the screen. Refusing cancels itself, and the player must end in an
        // uncovered Shop.
        scenes.WaitStartScene();
        scenes.ChangeScene<Refusing>();
        Frames(30);
        scenes.CancelWaitStartScene();
        Wait(() => !scenes.isChanging);
        Wait(() => !header.backButtonTransition.isDisplayedRtoL && NoShield());
        Assert.Equal(typeof(Shop), scenes.currentMainScene);
    }

    [Fact]
    public void WayHomeThatIsRefusedLeavesTheWayBack()
    {
        Go<Shop>();
        // Kept in a variable so that the very same delegate can be removed again below.
        Func<Type, bool> refuse = _ => false;
        scenes.AddOnValidateChangeScene(refuse);
        Host.Pointer.Tap(header.headerBackButton.Object);
        Wait(() => header.backButtonTransition.isDisplayedRtoL);
        Wait(() => !header.backButtonTransition.isDisplayedRtoL && NoShield());
        scenes.RemoveOnValidateChangeScene(refuse);
        // The refused way home must not have used up the history: going back still works.
        Assert.True(scenes.BackScene());
    }

    [Fact]
    public void CancelledOpeningBringsBarAndButtonBack()
    {
        // Refused from home, where there was no bar, so none may remain; the second time, from
        // Shop, the bar of Shop must return.
        Open<Refusing>();
        Assert.False(header.isShowing() || back.IsShowing());
        Go<Shop>();
        var before = Chrome();
        Open<Refusing>();
        Assert.Equal(typeof(Shop), scenes.currentMainScene);
        Assert.Equal(before, Chrome());
        Wait(NoShield);
        // Refusing had put a throwing handler on this button, so reaching home shows that the
        // earlier one is back.
        Host.Pointer.Tap(back.backButtonArrow.Object);
        Wait(() => scenes.currentMainScene == typeof(MyPageScene));
    }

    [Fact]
    public void TitlePlateRestsWhereItWasHoweverOftenItSlidesIn()
    {
        Go<Shop>();
        var plate = World.FindObject("title")!.Rect;
        var place = plate.X;
        // Each slide starts five frames after the last, before the plate has arrived. If a slide
        // took the present place for the resting place, the plate would end further left each
        // time.
        for (var i = 0; i < 3; i++)
        {
            header.ShowTitleWithAnimation("街マップ");
            Frames(5);
        }
        Assert.True(plate.X < place);
        Frames(60);
        Assert.Equal(place, plate.X);
    }

    /// <summary>A game that was put aside while a battle loads asks for the plain look above the tip.</summary>
    [Fact]
    public void LoadingShieldShowsTheLookThatWasAskedForLast()
    {
        UniqueDataExtensions.CreateTable(new List<TipMasterData> { new() { id = 1, explanation = "first", path = "" }, new() { id = 2, explanation = "second", path = "" } });
        var shield = root.shield.loadingShield;
        var tip = shield.Object.GetAllBelow<LoadingTip>()[0];
        // The look changes both ways without a Hide in between, so each Display must also take the
        // other look away.
        foreach (var useTip in new[] { false, true, false })
        {
            shield.Display(useTip);
            Frames(30);
            var plain = shield.Object.GetAllBelow<PopupCommonEffect>()[0];
            Assert.Equal((!useTip, useTip), (plain.Object.ActiveInHierarchy, tip.Object.ActiveInHierarchy));
            if (useTip) Assert.Equal(new Color32(254, 246, 223, 255), (Color32)tip.Object.GetAllBelow<Image>()[0].Color);
            else Assert.Equal(Vector3.One, plain.targetTransform.LocalScale);
        }
        for (var i = 0; i < 3; i++) shield.Hide();
        Assert.False(shield.Object.Active);
    }

    /// <summary>What a parameter's loading may come to, and where the player is then.</summary>
    [Theory]
    [InlineData("at once", typeof(Shop))]
    [InlineData("later", typeof(Shop))]
    [InlineData("fails", typeof(MyPageScene))]
    public void TransitionEndsHoweverTheLoadingDoes(string load, Type expected)
    {
        var transition = Managers.Get<ComicTransition>();
        var source = new OperationCompletionSource();
        var ended = 0;
        transition.onTransitionCompleteOnce = () => ended++;
        transition.Transition<Shop>(() => load == "at once" ? Operation.Completed : source.Operation, () => 5);
        // The second call comes while the first is running and must be ignored: the player never
        // lands in Refusing, and the end is told only once.
        transition.Transition<Refusing>();
        Frames(20);
        // After twenty frames only the load that was done at once has let the scene change begin;
        // the other two still wait for the source.
        Assert.Equal((true, load == "at once"), (transition.isExecute, scenes.currentMainScene == typeof(Shop) || scenes.isChanging));
        if (load == "later") source.SetCompleted();
        if (load == "fails") source.SetException(new InvalidOperationException("no way"));
        Wait(() => !transition.isExecute);
        // A failed load leaves the player at home, but the transition still ends and tells so.
        Assert.Equal((expected, 1), (scenes.currentMainScene, ended));
        Wait(NoShield);
    }

    /// <summary>
    /// For screens that are expected to open; it also waits until nothing covers the screen, so
    /// that a tap can follow.
    /// </summary>
    void Go<T>() where T : SceneRootBase
    {
        Open<T>();
        Assert.Equal(typeof(T), scenes.currentMainScene);
        Wait(NoShield);
    }

    /// <summary>
    /// Waits only for the change to end, wherever it ends, which is why it also serves for
    /// Refusing.
    /// </summary>
    void Open<T>() where T : SceneRootBase
    {
        scenes.ChangeScene<T>();
        Wait(() => !scenes.isChanging);
    }

    (bool, bool, bool, GeneralHeader.DisplayType, string, string, string, bool, bool) Chrome()
    {
        // Tuples compare by value, so one assertion covers all nine parts of the bar.
        var bar = header.GetSetting();
        return (header.isShowing(), back.IsShowing(), header.headerBackButton.Object.ActiveInHierarchy,
            bar.displayType, bar.setupKey, header.contentKey, bar.headerTitle, bar.headerTitleDispley, bar.headerButtonDisplay);
    }

    bool NoShield() => !root.shield.clearShield.isDisplaying && !root.shield.networkingShield.isDisplaying && !root.shield.loadingShield.isDisplaying;
}
