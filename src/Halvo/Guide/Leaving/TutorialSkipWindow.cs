using System;
using Engine;

namespace Halvo;

/// <summary>Asks whether the lessons may be left out; its OK waits for a tick.</summary>
public sealed class TutorialSkipWindow : Component, IUiComponent
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] Image checkImage = null!;
    [Layout] ButtonBase okButtonBase = null!;

    /// <summary>He would like the player to stay.</summary>
    [Layout] SceneObject hopeful = null!;
    [Layout] SceneObject sad = null!;

    /// <summary>What the pale button waits for.</summary>
    [Layout] SceneObject hint = null!;

    Param? _param;
    bool _isEnabledSkip;

    public bool isOpen { get; private set; }

    public void Setup(Param param)
    {
        _param = param;
        Tick(false);
    }

    public void Show()
    {
        Object.Active = true;
        popupEffect.Open(() => isOpen = true);
    }

    [Layout] public void OnClickCheckbox() => Tick(!_isEnabledSkip);

    [Layout] public void OnClickOkButton() => CloseWindow(_param?.onClickOkButton);

    [Layout] public void OnClickCancelButton() => CloseWindow(_param?.onClickCancelButton);

    void Tick(bool isTicked)
    {
        _isEnabledSkip = isTicked;
        checkImage.Enabled = isTicked;
        (hopeful.Active, hint.Active, sad.Active) = (!isTicked, !isTicked, isTicked);
        okButtonBase.isClickEnabled = isTicked;
        okButtonBase.SetInteractable(isTicked);
    }

    /// <summary>Once, however often a button is tapped.</summary>
    void CloseWindow(Action? onClose)
    {
        if (!isOpen) return;
        isOpen = false;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        popupEffect.Close().OnComplete(() =>
        {
            Object.Active = false;
            onClose?.Invoke();
        }).OnEnd(wait.Dispose);
    }

    public sealed record Param(Action? onClickOkButton, Action? onClickCancelButton);
}
