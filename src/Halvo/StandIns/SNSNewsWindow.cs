using System;

namespace Halvo;

public sealed class SNSNewsWindow : SceneRoot
{
    Action? onClose;

    public override void InitWithParam(object sceneParam) => onClose = (sceneParam as SNSNewsWindowParam)?.onClose;

    public void OnClickCloseButton()
    {
        sceneManager.RemoveScene<SNSNewsWindow>();
        onClose?.Invoke();
    }
}
