/*
 * Leads through a circle of popups that is left by a name the server accepts. Open asks, Confirm
 * shows the name once more, Register sends it. A refusal at any step leads back to Open, and
 * onComplete is handed along until Register calls it.
 */
using System;
using System.Numerics;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks a new player for a name until the server has taken one.</summary>
static class StoryAdvNameInput
{
    const string Title = "プレイヤー登録";

    static readonly Vector2 size = new(806, 400);

    static GeneralPopupManager Popups => ServiceLocator.Current.GetInstance<GeneralPopupManager>();

    public static void Open(string name, Action onComplete)
    {
        var typed = name;
        var popup = Popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(Title).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).SetOkButtonText("登録").SetSize(size)
            .SetCustomContent(Assets.Load<GeneralTextInputPopup>("Tutorial/NameInput"), new GeneralTextInputPopup.GeneralTextInputPopupParam(name));
        // However it closes, the question stays.
        popup.OnClose(() =>
        {
            // The text is read when the popup closes; if its content is no text input, the name it
            // opened with counts.
            typed = (popup.GetCustomContent() as GeneralTextInputPopup)?.GetCurrentText() ?? name;
            // A blank name is not worth confirming: the question starts again, empty.
            if (string.IsNullOrWhiteSpace(typed)) Open("", onComplete);
            else Confirm(typed, onComplete);
        });
        popup.Open();
    }

    static void Confirm(string name, Action onComplete) => PopupUtil.ShowConfirm(Title, $"ユーザ名は\n{name}\nでよろしいですか ?", isOk =>
    {
        if (isOk) Register(name, onComplete);
        else Open(name, onComplete);
    });

    /// <summary>
    /// On failure the same name is offered again, except when the error sends the player back to
    /// the top: then neither Open nor onComplete is called, as this dialogue is over.
    /// </summary>
    static void Register(string name, Action onComplete) => Services.Get<UserService>().EditName(name).OnCompleted((Operation<UserEditNameResponse> call) =>
    {
        if (call.Success) onComplete();
        else if (call.Exception is not { } failure || ErrorData.GetFromException(failure)?.actionType != Error.ActionType.ReturnToTop) Open(name, onComplete);
    });
}
