using System;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks a new player for his name until he is sure of it. There is no way past it.</summary>
public static class PlayerNameDialog
{
    const string Title = "プレイヤー登録";

    static readonly System.Numerics.Vector2 size = new(806, 400);

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    static Type? Screen => Managers.Get<SceneManager>().currentMainScene;

    /// <summary>A name that is refused can be typed again; on the way to the title nobody is asked any more.</summary>
    public static void Ask(Action onNamed)
    {
        Open("", Register);

        void Register(string name) => Services.Get<UserService>().EditName(name).OnCompleted(call =>
        {
            if (call.Success) onNamed();
            else if (call.Exception is not { } failure || ErrorData.GetFromException(failure)?.actionType != Error.ActionType.ReturnToTop) Open(name, Register);
        });
    }

    /// <param name="name">Stands in the field already.</param>
    /// <param name="register">Takes the name, as it was typed. If the server refuses it, the caller asks again.</param>
    public static void Open(string name, Action<string> register)
    {
        var popup = Create();
        popup.SetCustomContent(Assets.Load<GeneralTextInputPopup>("Tutorial/NameInput"), new GeneralTextInputPopup.GeneralTextInputPopupParam(name))
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).SetOkButtonText("登録")
            .OnClickOkButton(() => Confirm(((GeneralTextInputPopup)popup.GetCustomContent()!).GetCurrentText(), register))
            .OnTryClose(static () => false).Open();
    }

    static void Confirm(string name, Action<string> register)
    {
        var isSure = false;
        var screen = Screen;
        Create().SetMessage($"ユーザ名は\n<size=44>{Markup.Escape(name)}</size>\nでよろしいですか ?").SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => isSure = true)
            .OnClose(() =>
            {
                if (isSure) register(name);
                // A popup that went with its screen asks no further.
                else if (Screen == screen) Open(name, register);
            }).Open();
    }

    static GeneralPopup Create() => Popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(Title).SetSize(size);
}
