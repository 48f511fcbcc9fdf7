using System;

namespace Halvo;

public sealed class SNSWindow : SceneRoot
{
    public static void Open(SNSWindowParam param, Action? onFinishLoading)
    {
        PopupUtil.ShowAlert(param.snsType == SNSType.Mail ? "メール" : "チャット", "ただいま準備中です。").OnClose(() => param.onClose?.Invoke());
        onFinishLoading?.Invoke();
    }

    public void OnClickCloseButton() => sceneManager.RemoveScene<SNSWindow>();
}
