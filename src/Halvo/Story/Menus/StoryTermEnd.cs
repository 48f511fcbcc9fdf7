using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The event is over: whoever is not at home is brought there.</summary>
static class StoryTermEnd
{
    const int Over = (int)ErrorData.ErrorId.EventOutOfDate;

    /// <param name="error">Another reason, perhaps.</param>
    public static void Tell(ErrorData? error = null)
    {
        var title = error == null || error.id == Over ? HalvoSceneChanger.Ended : "エラー";
        error ??= ErrorData.Get(Over, "");
        var scenes = Managers.Get<SceneManager>();
        var isHome = scenes.lastMainScene == typeof(MyPageScene);
        PopupUtil.ShowAlert(title, error.message + (isHome ? "" : "\nマイページに戻ります。")).OnClose(() =>
        {
            if (!isHome) scenes.ChangeScene<MyPageScene>();
        });
    }
}
