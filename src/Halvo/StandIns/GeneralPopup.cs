using System;
using System.Collections;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>Shows nothing yet: it writes its text into the log and closes itself after a while, as if the player had pressed OK.</summary>
public sealed class GeneralPopup(GeneralPopupManager manager, string tag)
{
    Action? onClose;

    /// <summary>Game seconds until a popup closes itself.</summary>
    public static float SecondsOpen { get; set; } = 3f;

    public string popupTag { get; } = tag;

    public string Title { get; private set; } = "";

    public string Message { get; private set; } = "";

    public string OkText { get; private set; } = "OK";

    public bool isRemoveAfterSceneRootPopup { get; set; }

    public bool isBackKeyDisable { get; set; }

    public GeneralPopup SetSize(float width, float height) => this;

    public GeneralPopup SetCustomContent(Engine.Template? template, object? parameter = null) => this;

    public void TryClose() => Close();

    public GeneralPopup SetTitle(string title) => Set(() => Title = title);

    public GeneralPopup SetMessage(string message) => Set(() => Message += message);

    public GeneralPopup SetParent(GeneralPopupParent parent) => this;

    public GeneralPopup SetButtonSetting(GeneralPopupButtonSetting setting) => this;

    public GeneralPopup SetOkButtonText(string text) => Set(() => OkText = text);

    public GeneralPopup OnClickOkButton(Action callback) => OnClose(callback);

    public GeneralPopup OnClose(Action callback) => Set(() => onClose += callback);

    public GeneralPopup Open()
    {
        Log.Info($"{Title}: {Message} [{OkText}]");
        ScriptRunner.StartCoroutine(CloseLater());
        return this;
    }

    public void Close()
    {
        if (!manager.Contains(popupTag)) return;
        manager.Remove(this);
        onClose?.Invoke();
        onClose = null;
    }

    IEnumerator CloseLater()
    {
        yield return new WaitSeconds(SecondsOpen);
        Close();
    }

    GeneralPopup Set(Action change)
    {
        change();
        return this;
    }
}
