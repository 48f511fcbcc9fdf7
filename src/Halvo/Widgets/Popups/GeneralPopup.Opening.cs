using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

public partial class GeneralPopup
{
    /// <summary>Frames a second that should be reached before the popup unfolds.</summary>
    const int TargetFps = 20;

    const int FadingEdge = 20;

    readonly ShieldObject preparation = new(ShieldObject.Type.None);
    Routine? opening;
    bool isDestroyed;

    Action? onClickOkButton;
    Action? onClickCancelButton;
    OnClickCompletedAction onClickOkButtonCompletedAction;
    OnClickCompletedAction onClickCancelButtonCompletedAction;
    Action? onClose;
    Action? onOpen;
    Func<bool>? onTryClose;

    /// <summary>The player's answer is being carried out, or the popup folds: it takes no further answer, and its tag is free.</summary>
    public bool isClosing { get; private set; }

    public GeneralPopup OnClickOkButton(Action callback, OnClickCompletedAction onClickCompletedAction = OnClickCompletedAction.CallClose)
    {
        (onClickOkButton, onClickOkButtonCompletedAction) = (callback, onClickCompletedAction);
        return this;
    }

    public GeneralPopup OnClickCancelButton(Action callback, OnClickCompletedAction onClickCompletedAction = OnClickCompletedAction.CallClose)
    {
        (onClickCancelButton, onClickCancelButtonCompletedAction) = (callback, onClickCompletedAction);
        return this;
    }

    /// <summary>When the popup has folded, however that came; its content is still there.</summary>
    public GeneralPopup OnClose(Action callback)
    {
        onClose = callback;
        return this;
    }

    public GeneralPopup OnOpen(Action callback)
    {
        onOpen = callback;
        return this;
    }

    /// <summary>Asked when the back key would close the popup as its × does; false keeps it.</summary>
    public GeneralPopup OnTryClose(Func<bool> callback)
    {
        onTryClose = callback;
        return this;
    }

    public GeneralPopup Open()
    {
        opening = StartRoutine(CoOpen());
        return this;
    }

    public void Close()
    {
        if (isFolding || isDestroyed) return;
        isClosing = isFolding = true;
        StopOpening();
        popupController.ClosePopup(() =>
        {
            if (isDestroyed) return;
            Guard.Run(() => onClose?.Invoke());
            Destroy();
        });
    }

    public void TryClose()
    {
        if (onTryClose?.Invoke() != false) OnClickCloseButton();
    }

    /// <summary>Folds the popup until <see cref="Show"/>, while another screen is looked at.</summary>
    public void Hide()
    {
        GetCustomContent()?.OnWillHide();
        popupController.ClosePopup(() =>
        {
            if (isDestroyed) return;
            shield.Enabled = false;
            GetCustomContent()?.OnDidHide();
        });
    }

    public void Show()
    {
        GetCustomContent()?.OnWillShow();
        popupController.OpenPopup(() =>
        {
            if (isDestroyed) return;
            shield.Enabled = true;
            GetCustomContent()?.OnDidShow();
        });
    }

    /// <summary>At once, without any handler.</summary>
    public override void Destroy()
    {
        if (isDestroyed) return;
        isDestroyed = true;
        shield.Enabled = false;
        manager.Remove(this);
        Object.Destroy();
    }

    [Layout]
    public void OnClickOkButton() => Answer(onClickOkButton, onClickOkButtonCompletedAction == OnClickCompletedAction.CallClose);

    [Layout]
    public void OnClickCancelButton() => Answer(onClickCancelButton, onClickCancelButtonCompletedAction == OnClickCompletedAction.CallClose);

    [Layout]
    public void OnClickCloseButton() => Answer(onClickCancelButton, closes: true);

    protected override void OnCreate()
    {
        base.OnCreate();
        titleIcon.Object.Active = false;
        subTitleText.Object.Active = false;
        shield.Enabled = false;
    }

    protected override void OnDestroy()
    {
        isDestroyed = true;
        preparation.Dispose();
        manager?.Remove(this);
        base.OnDestroy();
    }

    bool isFolding;

    void Answer(Action? handler, bool closes)
    {
        if (isClosing || isDestroyed) return;
        // A notice that the handler opens under the same tag must be a new one.
        isClosing = closes;
        if (handler != null) Guard.Run(handler);
        if (closes) Close();
    }

    void StopOpening()
    {
        opening?.Stop();
        preparation.Dispose();
    }

    IEnumerator CoOpen()
    {
        shield.Enabled = true;
        PlaceMessages();
        var content = GetCustomContent();
        if (content != null)
        {
            bool? isReady = null;
            preparation.Enable(ShieldObject.Type.Clear);
            if (!Guard.Run(() => content.InitAsync(Answer))) Answer(false);
            while (isReady != true) yield return null;

            void Answer(bool success)
            {
                isReady = success;
                if (success || isDestroyed) return;
                // The popup stays closed: nothing may lie over the screen.
                preparation.Dispose();
                shield.Enabled = false;
            }
        }
        preparation.Enable(ShieldObject.Type.Clear);
        var settling = new FrameSettling(rate: TargetFps);
        while (!settling.IsOver()) yield return null;
        popupController.OpenPopup(() =>
        {
            if (isDestroyed) return;
            content?.OnOpen();
            onOpen?.Invoke();
        });
        preparation.Dispose();
    }

    void PlaceMessages()
    {
        if (titleContainer.Active) FitTitle();
        if (messageList.Count == 0) return;
        var width = messageContentContainer.Width;
        foreach (var message in messageList) message.SetWidth(width);
        // The first and the last line must not lie where the text fades.
        if (scrollRect.Enabled && messageContentContainer.Object.Get<ColumnLayout>() is { } rows) rows.Padding = rows.Padding with { Top = FadingEdge, Bottom = FadingEdge };
        Layout.Now(messageContentContainer);
        if (scrollRect.Enabled)
        {
            var clip = scrollRect.Viewport!.Object.GetOrAdd<SoftClip>();
            clip.softness = new Vector2(1, FadingEdge);
            clip.Repopulate();
            scrollRect.Normalized = scrollRect.Normalized with { Y = 1 };
        }
        else MakeRoom();
    }

    /// <summary>A popup is at least as high as its messages.</summary>
    void MakeRoom()
    {
        var missing = messageContentContainer.Height - scrollRect.Viewport!.Height;
        if (missing > 0) root.Height += missing;
    }
}
