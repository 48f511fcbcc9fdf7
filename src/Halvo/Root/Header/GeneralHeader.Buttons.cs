using System;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>The way home, the button on the title plate and those that sell coins and stones.</summary>
public sealed partial class GeneralHeader
{
    Action? onClickHeaderBackButton;
    Action<Action>? askBeforeHome;
    Action? onClickHeaderButton;
    Func<Operation>? onClickHeaderBackButtonOnce;
    bool isPlayingBackToMypageAnimation;

    public GeneralHeader ShowHeaderBackButton()
    {
        if (sceneManager.IsGone()) return this;
        headerBackButtonRoot.Active = true;
        headerBackButtonText.Value = "◀ マイページへ";
        return this;
    }

    public GeneralHeader HideHeaderBackButton()
    {
        headerBackButtonRoot.Active = false;
        return this;
    }

    /// <summary>What the screen asks the player before he leaves, until the bar is set up anew.</summary>
    /// <param name="ask">Gets the way home, and goes it if the player wants to.</param>
    public GeneralHeader AskBeforeHome(Action<Action> ask)
    {
        askBeforeHome = ask;
        return this;
    }

    /// <summary>
    /// Something that must end before the player goes home, such as saving. If it fails, he stays where he is, and the next tap asks again.
    /// </summary>
    public GeneralHeader SetOnClickHeaderBackButtonOnce(Func<Operation> onClickHeader)
    {
        onClickHeaderBackButtonOnce = onClickHeader;
        return this;
    }

    public GeneralHeader RemoveOnClickHeaderBackButton()
    {
        onClickHeaderBackButtonOnce = null;
        return this;
    }

    public void SetupHeaderNameButton(Action onClickHeaderButton) => SetupNameButton(onClickHeaderButton, null);

    public void SetupHeaderNameButton(Action onClickHeaderButton, string buttonLabel) => SetupNameButton(onClickHeaderButton, buttonLabel);

    public void HideHeaderNameButton() => headerButtonRoot.Active = false;

    public void SetHeaderButtonInteractable(bool isInteractable)
    {
        SetHeaderGraySetActive(!isInteractable);
        foreach (var button in headerButtons) button.SetInteractable(isInteractable);
        if (backButtonFlashEffect != null) backButtonFlashEffect.Enabled = isInteractable;
    }

    public void SetHeaderGraySetActive(bool isActive) => headerGray.Object.Active = isActive;

    /// <summary>Taps count for nothing while screens change or a shield is up.</summary>
    public bool IsDisabledHeaderButtons() => sceneManager.isChanging
        || Shields is var shields && (shields.clearShield.isDisplaying || shields.networkingShield.isDisplaying || shields.loadingShield.isDisplaying);

    [Layout]
    void OnClickHeaderButton()
    {
        if (!IsDisabledHeaderButtons()) onClickHeaderButton?.Invoke();
    }

    [Layout]
    void OnClickPurchaseStone() => PurchaseStonePopupScene.Open(sceneManager, null);

    [Layout]
    void OnClickPurchaseCoin() => PurchaseCoinPopupScene.Open(sceneManager, null);

    [Layout] void OnClickHeaderBackButton() => GoHome();

    /// <summary>As the button does: after whatever must be asked or end before.</summary>
    public void GoHome()
    {
        if (IsDisabledHeaderButtons()) return;
        // A lesson that leads home is not held up.
        if (askBeforeHome == null || IsTutorialPointing()) LeaveForHome();
        else askBeforeHome(LeaveForHome);
    }

    void LeaveForHome()
    {
        onClickHeaderBackButton?.Invoke();
        if (IsTutorialPointing()) Managers.Get<TutorialManager>().SpotlightHide(null);
        if (onClickHeaderBackButtonOnce is not { } once)
        {
            BackToMypage();
            return;
        }
        // No second tap while it is still saving.
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        once().OnCompleted(saving =>
        {
            wait.Dispose();
            if (!saving.Success) return;
            onClickHeaderBackButtonOnce = null;
            BackToMypage();
        });
    }

    void SetupNameButton(Action? onClick, string? label)
    {
        onClickHeaderButton = onClick;
        headerButtonRoot.Active = true;
        headerDetailButtonRoot.Active = label == null;
        headerLabelButtonRoot.Active = label != null;
        headerLabelButtonText.Value = label ?? "";
        if (titleRoot.Active) ShowHeaderTitle(headerTitle);
    }

    static bool IsTutorialPointing() => !TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd)
        || TutorialUtil.GetIsCleared(TutorialUtil.ArenaStart) && !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)
        || Managers.Find<TutorialManager>() is { growthTutorialStarted: true };

    void BackToMypage()
    {
        Shields.clearShield.Display();
        isPlayingBackToMypageAnimation = true;
        // Also when the title has come before: then there is only to let go.
        backButtonTransition.PlayRtoL().OnEnd(ChangeToMypage);
    }

    void ChangeToMypage()
    {
        sceneManager.AddOnFinishChangeScene(Arrive);
        var param = new MyPageSceneParam(null, fromHeaderBackKey: true);
        if (BattleScene.instance is { } battle) battle.RequestChangeScene<MyPageScene>(param);
        else sceneManager.ChangeScene<MyPageScene>(param);
        // Nothing has begun when the player is at home already.
        if (BattleScene.instance != null || sceneManager.isChanging) return;
        Arrive();
        Uncover();
    }

    void Arrive()
    {
        sceneManager.RemoveOnFinishChangeScene(Arrive);
        isPlayingBackToMypageAnimation = false;
        Shields.clearShield.Hide();
        // Home uncovers itself when it has settled. Nobody else would.
        if (sceneManager.currentMainScene != typeof(MyPageScene)) Uncover();
    }

    void Uncover()
    {
        if (backButtonTransition.isDisplayedRtoL) backButtonTransition.PlayLtoR();
    }
}
