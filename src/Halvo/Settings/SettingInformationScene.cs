/*
 * Shows the player's stone balance, three further pages and the Google Play Games buttons. The
 * sign-in state is not kept here: SetGpgsActive reads it from GpgsManager on Init, after a logout
 * and when a login reports back, so a new path that changes it has to call that method too.
 */
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What one has paid, what one has agreed to, and who made all this.</summary>
public sealed class SettingInformationScene : SettingPage
{
    [Layout] GenericButton gpgsButton = null!;
    [Layout] SceneObject gpgsAchievementButton = null!;

    protected override void Init()
    {
        base.Init();
        SetGpgsActive();
    }

    void SetGpgsActive()
    {
        var isOffered = FeatureSwitch.GooglePlayGameService.IsEnable();
        gpgsButton.Object.Active = isOffered;
        gpgsButton.text = GpgsManager.isLogin ? "サインアウト" : "サインイン";
        // With the feature on but nobody signed in, only the sign-in button is seen.
        gpgsAchievementButton.Active = isOffered && GpgsManager.isLogin;
    }

    [Layout]
    void OnClickPaidStone() => Services.Get<UserService>().UserStoneInfo().OnCompleted(call =>
    {
        // After a failed call nothing opens, as call.Result is read only on success.
        if (call.Success) ShopStoneDetailPopup.Open(new ShopStoneDetailPopupParam(call.Result.paidHavingAmount, call.Result.freeHavingAmount));
    });

    [Layout] void OnClickContract() => Open<SettingContractScene>(sceneManager, popupEffect);

    [Layout] void OnClickCredit() => Open<SettingCreditScene>(sceneManager, popupEffect);

    [Layout] void OnClickLicense() => Open<SettingLicenseScene>(sceneManager, popupEffect);

    [Layout]
    void OnClickGpgsLoginOrLogout()
    {
        // The login callback ignores its argument and reads isLogin anew, so the label follows the
        // real state.
        if (GpgsManager.isLogin)
        {
            GpgsManager.Logout();
            PopupUtil.ShowAlert("ログアウト", "Google Play Gamesからログアウトしました");
            SetGpgsActive();
        }
        else GpgsManager.Login(_ => SetGpgsActive());
    }

    [Layout]
    void OnClickGpgsAchivement()
    {
        if (GpgsManager.isLogin) GameServicesPlatform.ShowAchievements();
    }
}
