using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Takes a message to the people behind the game.</summary>
public sealed class SettingSupportScene : SceneRoot
{
    [Layout] HalvoInputField comment = null!;
    [Layout] GenericButton sendButton = null!;

    [Layout] public PopupCommonEffect popupEffect { get; private set; } = null!;

    public override void InitWithParam(object sceneParam)
    {
        comment.Text = "";
        OnChange();
    }

    public override bool TryClose()
    {
        OnClickCloseButton();
        return true;
    }

    [Layout] void OnChange() => sendButton.SetInteractable(comment.Text.Trim() != "");

    [Layout]
    void OnClickSend() => Services.Get<InquiryService>().Post([Inquiry.Category.Other], comment.Text, ct).OnCompleted(call =>
    {
        if (call.Success) PopupUtil.ShowAlert("サポート", "お問い合わせを送信しました。\nありがとうございます。").OnClose(OnClickCloseButton);
    });

    [Layout]
    void OnClickCloseButton()
    {
        sceneManager.RemoveScene<SettingSupportScene>();
        sceneManager.GetActiveScene<TopMenuWindow>()?.StartScene();
    }

    public sealed record Param
    {
        public static Param CreateForTopScene() => new();
    }
}
