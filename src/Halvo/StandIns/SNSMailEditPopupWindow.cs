namespace Halvo;

public sealed class SNSMailEditPopupWindow : SceneRoot
{
    public override void StartScene()
    {
        base.StartScene();
        PopupUtil.ShowAlert("メール", "ただいま準備中です。").OnClose(() => sceneManager.RemoveScene<SNSMailEditPopupWindow>());
    }

    public sealed record Param(long userId);
}
