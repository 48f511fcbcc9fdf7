using Ardun.Practices.ServiceLocation;
using Xunit;

namespace Halvo.Tests.App;

public sealed class BackKeyTests : HostTest
{
    readonly SceneManager scenes;
    int backs;

    public BackKeyTests()
    {
        GameLayouts.Open();
        BareScreens.Use();
        BaseScene.Start();
        scenes = Managers.Get<SceneManager>();
        Frames(3);
        scenes.ChangeScene<Crossroads>();
        Wait(() => scenes.currentMainScene == typeof(Crossroads) && !scenes.isChanging);
        Managers.Get<GeneralBackButton>().Setup(GeneralBackButton.BackButtonBackgroundType.None, () => backs++);
    }

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    [Fact]
    public void PopupGoesFirstThenTheScreen()
    {
        OpenPopup("");
        Press();
        Assert.Equal((0, 0), (Popups.popupCount, backs));
        Press();
        Assert.Equal(1, backs);
    }

    [Fact]
    public void NothingHappensBehindAShieldExceptThatErrorsCanBePutAway()
    {
        using (new ShieldObject(ShieldObject.Type.Network))
        {
            OpenPopup("");
            OpenPopup(Const.PopupTagErrorActionTypeUserRetry);
            Press();
            Press();
            Assert.Equal(1, Popups.popupCount);
        }
        Press();
        Assert.Equal((0, 0), (Popups.popupCount, backs));
    }

    [Fact]
    public void FingerOnTheScreenHoldsTheKeyBack()
    {
        Host.Pointer.Down(0, 10, 10);
        Frames(1);
        Press();
        Assert.Equal(0, backs);
    }

    void OpenPopup(string tag)
    {
        PopupUtil.ShowAlert(tag, "title", "message");
        Frames(15);
    }

    void Press()
    {
        BackKeyManager.OnClickBackKey();
        Frames(15);
    }
}
