using System;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Tests.App;
using Xunit;
using static Halvo.GeneralPopupManager.PopupDesign;

namespace Halvo.Tests.Widgets;

public sealed class PopupTests : WidgetTest
{
    readonly List<string> log = [];

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    static SceneObject Outside => Popups.underShieldTrans;

    GeneralPopup Notice(string tag = "") => Popups.Create(tag, Circle).SetTitle("題").SetMessage("文")
        .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
        .OnOpen(() => log.Add("open")).OnClose(() => log.Add("close"))
        .OnClickOkButton(() => log.Add("ok")).OnClickCancelButton(() => log.Add("cancel"));

    GeneralPopup Opened(string tag = "")
    {
        var popup = Notice(tag).Open();
        Wait(() => log.Contains("open"));
        log.Clear();
        return popup;
    }

    void Expect(params string[] events)
    {
        Frames(10);
        Assert.Equal(events, log);
        Assert.False(ClearShield.isDisplaying);
        Assert.False(Buttons.isSuspend);
        log.Clear();
    }

    [Fact]
    public void Quick_taps_give_one_answer()
    {
        foreach (var aboveShields in new[] { false, true })
        {
            var popup = Opened();
            if (aboveShields) popup.SetParent(GeneralPopupParent.OverShield);
            Frames(1);
            Tap(popup.okButton);
            Tap(popup.okButton);
            Tap(popup.cancelButton);
            Expect("ok", "close");
            Assert.Equal(0, Popups.popupCount);
        }
    }

    [Fact]
    public void Finger_that_slides_off_or_swipes_answers_nothing()
    {
        var popup = Opened();
        Down(popup.okButton.Object);
        Frames(20);
        Move(popup.okButton.Object, x: 200);
        Up(popup.okButton.Object, x: 200);
        Down(popup.okButton.Object);
        Up(popup.cancelButton.Object);
        Expect();
        Down(popup.okButton.Object);
        Frames(30);
        Up(popup.okButton.Object);
        Expect("ok", "close");
    }

    [Fact]
    public void Handler_may_ask_again_under_the_same_tag()
    {
        var first = Opened("retry");
        Assert.Same(first, Popups.Create("retry", Circle));
        GeneralPopup? second = null;
        first.OnClickOkButton(() => second = Notice("retry").Open());
        Tap(first.okButton);
        Wait(() => log.Contains("open") && log.Contains("close"));
        Assert.Same(second, Popups.tailPopup);
        Assert.Equal(1, Popups.popupCount);
        second!.Close();
        Wait(() => Popups.popupCount == 0);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(30)]
    public void Popup_can_be_closed_twice_or_destroyed_in_any_state(int frames)
    {
        var closed = Notice().Open();
        Frames(frames);
        closed.Close();
        Popups.CloseAll();
        Frames(10);
        Assert.Equal("close", log[^1]);
        Assert.Single(log, "close");
        log.Clear();

        var destroyed = Notice().Open();
        Frames(frames);
        destroyed.Destroy();
        Frames(10);
        Assert.DoesNotContain("close", log);
        log.Clear();

        var closing = Opened();
        closing.Close();
        Frames(1);
        closing.Destroy();
        Expect();
        Assert.Equal(0, Popups.popupCount);
    }

    [Fact]
    public void Buttons_stand_as_the_setting_says()
    {
        var popup = Notice();
        foreach (var (setting, expected) in new[]
        {
            (GeneralPopupButtonSetting.OnlyOk, (false, true, false, 0f)),
            (GeneralPopupButtonSetting.OkAndCancel, (true, true, false, 126)),
            (GeneralPopupButtonSetting.OkAndTopRightClose, (false, true, true, 0)),
            (GeneralPopupButtonSetting.None, (false, false, false, 0)),
            (GeneralPopupButtonSetting.OnlyTopRightClose, (false, false, true, 0)),
        })
        {
            popup.SetButtonSetting(setting);
            Assert.Equal(expected, (popup.IsCancelButtonActive(), popup.IsOkButtonActive(), popup.Object.Find("Frame/CloseButton")!.Active, popup.okButton.Rect.LocalPosition.X));
        }
        popup.Destroy();
    }

    sealed class StreetScreen : SceneRoot;

    sealed class AlleyScreen : SceneRoot;

    [Fact]
    public void Only_errors_and_what_belongs_to_the_new_screen_survive_a_change()
    {
        BareScreens.Use();
        var scenes = Managers.Get<SceneManager>();
        scenes.ChangeScene<StreetScreen>();
        Wait(() => !scenes.isChanging);
        Notice("old").Open();
        Notice().Open();
        Notice(Const.PopupTagErrorMaintenance).Open();
        scenes.ChangeScene<AlleyScreen>();
        Frames(1);
        Notice("new").Open();
        Wait(() => !scenes.isChanging);
        Assert.Equal((false, true, true, 2), (Popups.Contains("old"), Popups.Contains("new"), Popups.Contains(Const.PopupTagErrorMaintenance), Popups.popupCount));
        Assert.DoesNotContain("close", log);
        Wait(() => !ClearShield.isDisplaying);
    }

    /// <summary>A content that is ready when the test says so.</summary>
    sealed class Slow : PopupCustomContentBase<GeneralPopup>
    {
        public static Action<bool>? Ready;

        public override void InitAsync(Action<bool> onComplete) => Ready = onComplete;
    }

    [Fact]
    public void Content_is_waited_for_and_a_failed_one_leaves_the_screen_free()
    {
        var template = new SceneObject("Slow").Add<Slow>();
        var popup = Notice().SetCustomContent(template).Open();
        Frames(5);
        Assert.True(ClearShield.isDisplaying);
        Slow.Ready!(true);
        Expect("open");
        Assert.NotNull(popup.GetCustomContent());
        popup.Close();
        Expect("close");

        popup = Notice().SetCustomContent(template).Open();
        Slow.Ready!(false);
        Expect();
        Assert.Equal(1, Popups.popupCount);
        var hits = new List<Graphic>();
        Outside.Get<Canvas>()!.FindHits(PointerScript.PlaceOf(Stage), hits);
        Assert.Empty(hits);
        popup.Close();
        Expect("close");
    }

    sealed class Broken : PopupCustomContentBase<GeneralPopup>
    {
        public override void InitAsync(Action<bool> onComplete) => throw new FormatException("broken");
    }

    [Fact]
    public void Content_that_fails_with_an_error_leaves_the_screen_free_too()
    {
        Notice().SetCustomContent(new SceneObject("Broken").Add<Broken>()).Open();
        Expect();
        Assert.Contains("broken", Assert.Single(Errors), StringComparison.Ordinal);
        Errors.Clear();
    }
}
