using System;

namespace Halvo;

public sealed class PresentBoxPopupScene : SceneRoot
{
    /// <param name="onPrevClose">Told how many presents are left.</param>
    public void OpenPopup(Action<int> onPrevClose)
    {
        var left = sceneManager.GetActiveScene<MyPageTopScene>()?.myPageResponse?.havingGiftAmount ?? 0;
        PopupUtil.ShowAlert("プレゼント", left > 0 ? $"{left}個のプレゼントが届いています。\n受け取り窓口は、ただいま準備中です。" : "プレゼントはありません。").OnClose(() => onPrevClose(left));
    }
}
