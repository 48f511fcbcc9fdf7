using System;

namespace Halvo;

public sealed class PurchaseCoinPopupScene : SceneRoot
{
    public static void Open(SceneManager sceneManager, Action? onClose) => PopupUtil.ShowAlert("コイン購入", "準備中です。").OnClose(() => onClose?.Invoke());
}
