using System.Globalization;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>A mail to a friend.</summary>
public sealed class SNSMailEditPopupWindow : PopupSceneRoot, ILinkTarget
{
    [Layout] HalvoInputField words = null!;
    [Layout] GenericButton sendButton = null!;

    Param param = null!;
    bool isSending;

    public static void Open(SceneManager sceneManager, long userId) => Open<SNSMailEditPopupWindow>(sceneManager, new Param(userId));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
    }

    public static object ReadLink(string? text, object? from) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var userId)
            ? new Param(userId)
            : throw new HalvoSceneChangeException("指定されたユーザは存在しません。", "エラー");

    protected override void Show()
    {
        isSending = false;
        words.Text = "";
        OnType();
    }

    protected override void OnClosed() => sceneManager.RemoveScene<SNSMailEditPopupWindow>();

    [Layout] void OnType() => sendButton.SetInteractable(!string.IsNullOrWhiteSpace(words.Text));

    [Layout]
    void OnClickSend()
    {
        if (isSending) return;
        isSending = true;
        Services.Get<UserMailService>().Send(param.userId, words.Text.Trim(), ct).OnCompleted(call =>
        {
            isSending = false;
            if (!call.Success) return;
            sceneManager.GetActiveScene<SNSWindow>()?.OnSendMail();
            Close();
            PopupUtil.ShowAlert("メール", "送りました。");
        });
    }

    public sealed record Param(long userId);
}
