using System.Globalization;

namespace Halvo;

public sealed class SNSMailEditPopupWindow : SceneRoot, ILinkTarget
{
    public override void StartScene()
    {
        base.StartScene();
        PopupUtil.ShowAlert("メール", "ただいま準備中です。").OnClose(() => sceneManager.RemoveScene<SNSMailEditPopupWindow>());
    }

    public static object ReadLink(string? text, object? from) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var userId)
            ? new Param(userId)
            : throw new HalvoSceneChangeException("指定されたユーザは存在しません。", "エラー");

    public sealed record Param(long userId);
}
