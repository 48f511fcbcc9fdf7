using System;
using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The way back in the upper corner of all screens outside a battle. Like the bar beside it, a screen sets it up while it opens or goes
/// without it.
/// </summary>
public sealed class GeneralBackButton : BaseScript
{
    const float SafeAreaDrop = 10;

    [Layout] SceneObject buttonRoot = null!;
    [Layout] SceneObject backButtonBackground = null!;
    [Layout] SceneObject clickEffectObj = null!;
    [Layout] Image clickEffectBGImage = null!;
    [Layout] Image clickEffectLineImage = null!;

    Setting? previous;
    bool isSetup;
    BackButtonBackgroundType backButtonbackgroundType;
    Action? onClick;

    public enum BackButtonBackgroundType
    {
        None = 0,

        /// <summary>For streets and shops, which have no bar behind the button.</summary>
        Town = 1,
    }

    /// <summary>Tutorials point at it.</summary>
    [Layout] public Image backButtonArrow { get; private set; } = null!;

    public bool isButtonActive => buttonRoot.Active;

    /// <summary>The colour of the player's faction.</summary>
    public Color unionColor => MyUserData.Instance?.GetFactionColor() ?? FactionData.factionEmptyColor;

    /// <param name="backgroundType">What lies behind the button.</param>
    /// <param name="onClick">Called instead of going back along the history.</param>
    public void Setup(BackButtonBackgroundType backgroundType, Action? onClick)
    {
        this.onClick = onClick;
        isSetup = true;
        ShowBackButton(backgroundType);
    }

    public void ShowBackButton(BackButtonBackgroundType backButtonbackgroundType)
    {
        this.backButtonbackgroundType = backButtonbackgroundType;
        backButtonBackground.Active = backButtonbackgroundType != BackButtonBackgroundType.None;
        buttonRoot.Active = true;
    }

    public void ShowImmediately() => buttonRoot.Active = true;

    public void HideImmediately()
    {
        HideBackground();
        buttonRoot.Active = false;
    }

    public void HideBackground() => backButtonBackground.Active = false;

    public bool IsShowing() => buttonRoot.Active;

    public Setting GetSetting() => new(backButtonbackgroundType, onClick);

    public void ResumeSetting(Setting setting) => Setup(setting.backButtonBackgroundType, setting.onClick);

    public IEnumerator CoWaitForFrameAction(Action? action)
    {
        yield return null;
        action?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sceneManager.AddOnStartChangeScene(StartChangeScene);
        sceneManager.AddOnFinishChangeScene(FinishChangeScene);
        clickEffectBGImage.Rect.LocalScale = clickEffectLineImage.Rect.LocalScale = System.Numerics.Vector3.One;
        clickEffectObj.Active = false;
        if (ScreenManager.safeArea.Y > 0) backButtonArrow.Rect.Y -= SafeAreaDrop;
        HideImmediately();
    }

    protected override void OnDestroy()
    {
        sceneManager.RemoveOnStartChangeScene(StartChangeScene);
        sceneManager.RemoveOnFinishChangeScene(FinishChangeScene);
        base.OnDestroy();
    }

    [Layout]
    void OnClickBackButton()
    {
        if (onClick != null) onClick();
        else sceneManager.BackScene();
        BaseScene.StopAllVoices();
    }

    void StartChangeScene()
    {
        previous = IsShowing() ? GetSetting() : null;
        isSetup = false;
        BaseScene.StopAllVoices();
    }

    void FinishChangeScene()
    {
        // The screen that did not open may have set it up for itself.
        if (sceneManager.isCanceledLoading && previous != null) ResumeSetting(previous);
        else if (sceneManager.isCanceledLoading || !isSetup) HideImmediately();
    }

    public sealed record Setting(BackButtonBackgroundType backButtonBackgroundType, Action? onClick);
}
