using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The event is over: whoever is not at home is brought there.</summary>
static class StoryTermEnd
{
    public static void Tell()
    {
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        var isHome = scenes.lastMainScene == typeof(MyPageScene);
        PopupUtil.ShowAlert(HalvoSceneChanger.Ended, ErrorData.Get((int)ErrorData.ErrorId.EventOutOfDate, "").message + (isHome ? "" : "\nマイページに戻ります。")).OnClose(() =>
        {
            if (!isHome) scenes.ChangeScene<MyPageScene>();
        });
    }
}
