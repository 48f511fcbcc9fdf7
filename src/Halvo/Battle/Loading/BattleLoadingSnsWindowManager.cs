using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The chat while a battle is being found. Its links lead nowhere then.</summary>
public sealed class BattleLoadingSnsWindowManager : BaseScript, IUiComponent
{
    [Layout]
    public void OnClickButton()
    {
        var type = MyUserData.Instance is { user.teamId: > 0 } ? SNSType.TeamChat : SNSType.FactionChat;
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        SNSWindow.Open(new SNSWindowParam(type, null, true, true, null, false, "マッチング中", "現在は他の機能に\n移動することはできません。"), loading.Dispose);
    }

    /// <summary>For those who are reading.</summary>
    public void ShowNotice()
    {
        if (sceneManager.IsActive<SNSWindow>()) BaseScene.instance?.notificationManager.ShowNotification("マッチングが完了しました。画面が切り替わります。");
    }
}
