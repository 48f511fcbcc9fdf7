using Engine;

namespace Halvo;

/// <summary>The chat while a battle is being found. Its links lead nowhere then.</summary>
public sealed class BattleLoadingSnsWindowManager : BaseScript, IUiComponent
{
    [Layout] public void OnClickButton() => SNSWindow.OpenOwnChat(isMatching: true);

    /// <summary>For those who are reading.</summary>
    public void ShowNotice()
    {
        if (sceneManager.IsActive<SNSWindow>()) BaseScene.instance?.notificationManager.ShowNotification("マッチングが完了しました。画面が切り替わります。");
    }
}
