using System;

namespace Halvo;

public sealed class PurchaseStonePopupScene : SceneRoot
{
    public static void Open(SceneManager sceneManager, Action? onClose) => PopupUtil.ShowAlert("ストーン購入", "準備中です。").OnClose(() => onClose?.Invoke());
}
