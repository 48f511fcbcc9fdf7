using System.Collections;
using Engine;

namespace Halvo;

/// <summary>The menu and the sign-in to the game services.</summary>
public sealed partial class TopScene
{
    bool isFeatureSwitchInitialized;

    /// <summary>The title menu, once it is known whether there is an account.</summary>
    public void OnClickTakeOverButton() => StartRoutine(OpenMenu());

    protected override void OnLateUpdate()
    {
        var areKnown = BaseScene.instance!.isFeatureSwitchInitialized;
        if (areKnown != isFeatureSwitchInitialized)
        {
            isFeatureSwitchInitialized = areKnown;
            ShowGpgsButton();
        }
        if (gpgsRoot.Active) gpgsLoginText.Value = GpgsManager.isLogin ? "サインアウト" : "サインイン";
    }

    IEnumerator OpenMenu()
    {
        using var wait = new ShieldObject(ShieldObject.Type.Network);
        yield return WaitForBoot(wait);
        yield return bootManager.WaitForMasterData();
        if (bootManager.failed)
        {
            wait.Dispose();
            TellWhyBootFailed();
            yield break;
        }
        var isUserRegistered = bootManager.preSignupResult == BootManager.PreSignupResult.ShouldInvokeSignIn
            && !Preferences.Has(PlayerPrefsKey.TERMS_OF_SERVICE_NOT_ACCEPTED);
        // Until it lies over the title a second tap would still start the game.
        var isOpen = false;
        sceneManager.AddScene<TopMenuWindow>(() => isOpen = true, new TopMenuWindow.Param(isUserRegistered));
        while (!isOpen) yield return null;
    }

    void ShowGpgsButton() => gpgsRoot.Active = isFeatureSwitchInitialized && FeatureSwitch.GooglePlayGameService.IsEnable();

    [Layout] void OnClickGpgsLogin() => StartRoutine(SwitchGpgsLogin());

    IEnumerator SwitchGpgsLogin()
    {
        yield return bootManager.WaitForBootProgress(BootManager.State.RequiredVersionFinished);
        if (bootManager.failed) PopupUtil.ShowAlert("エラー", "現在この機能はご利用できません");
        else if (!FeatureSwitch.GooglePlayGameService.IsEnable()) PopupUtil.ShowAlert("Google Play Games", "現在この機能はご利用できません");
        else if (!GpgsManager.isLogin) GpgsManager.Login();
        else
        {
            GpgsManager.Logout();
            PopupUtil.ShowAlert("ログアウト", "Google Play Gamesからログアウトしました");
        }
    }
}
