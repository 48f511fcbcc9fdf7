using System;
using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo;

/// <summary>The menu of the title. What needs an account logs in first; the larger layout is for players who have one.</summary>
public sealed class TopMenuWindow : SceneRoot
{
    [Layout] PopupCommonEffect popupEffectBigger = null!;
    [Layout] PopupCommonEffect popupEffectSmaller = null!;
    [Layout] Text verisonInfoBigger = null!;
    [Layout] Text verisonInfoSmaller = null!;
    [Layout] ClearCachePopup clearCache = null!;

    Param? param;
    BootManager bootManager = null!;

    const int HelpOnChangingDevice = 121003;

    PopupCommonEffect popupEffect => param?.isUserRegistered == true ? popupEffectBigger : popupEffectSmaller;

    public override void InitWithParam(object sceneParam)
    {
        param = sceneParam as Param;
        popupEffectBigger.Hide();
        popupEffectSmaller.Hide();
        bootManager = BaseScene.instance!.bootManager!;
        var build = new BuildPreference();
        verisonInfoBigger.Value = verisonInfoSmaller.Value = $"Ver.{build.bundleVersion} ({build.versionCode})";
    }

    /// <summary>Also called by the windows opened from here, when they close.</summary>
    public override void StartScene()
    {
        base.StartScene();
        popupEffect.Open();
    }

    public override bool TryClose()
    {
        OnClickCloseButton();
        return true;
    }

    TopScene? Title => sceneManager.GetActiveScene<TopScene>();

    /// <summary>False for a new player and when the server cannot be reached.</summary>
    Operation<bool> TryLogin()
    {
        return ScriptRunner.Run<bool>(Steps());

        IEnumerator Steps()
        {
            yield return bootManager.WaitForBootProgress(BootManager.State.CheckLoginFinished);
            if (bootManager.failed) Title?.TellWhyBootFailed();
            if (bootManager.failed || bootManager.preSignupResult != BootManager.PreSignupResult.ShouldInvokeSignIn)
            {
                yield return false;
                yield break;
            }
            var login = Services.Get<UserService>().LoginImpl();
            yield return login;
            if (login.Exception is MaintenanceException && Title is { } title) MaintenanceNotice.Open(title);
            yield return login.Success;
        }
    }

    public sealed record Param(bool isUserRegistered);

    [Layout] void OnClickCloseButton() => popupEffect.Close().OnComplete(sceneManager.DestroyScene<TopMenuWindow>);

    [Layout]
    void OnClickTakeOver()
    {
        // The transfer may change who plays here, so the menu is opened anew afterwards.
        var (scenes, opened) = (sceneManager, param);
        CloseAnd(() =>
        {
            scenes.DestroyScene<TopMenuWindow>();
            TopSceneTransferPopup.Open(() => scenes.AddScene<TopMenuWindow>(sceneParam: opened));
        });
    }

    [Layout] void OnClickBackUp() => LogInAnd(() => CloseAnd(() => TopSceneBackupPopup.Open(StartScene)));

    [Layout]
    void OnClickChangeDevice() =>
        sceneManager.ChangeScene<HelpTopScene>(new HelpTopScene.Param(HelpOnChangingDevice, HelpTopScene.FromSceneType.Top, ""));

    [Layout] void OnClickClearCache() => clearCache.Open();

    [Layout] void OnClickNews() => LogInAnd(OpenNewsWindow);

    [Layout] void OnClickSupport() => LogInAnd(OpenSupport);

    void OpenNewsWindow()
    {
        popupEffect.Hide();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<SNSNewsWindow>(wait.Dispose, new SNSNewsWindowParam(
            isSceneLinkEnabled: false, isWebLinkEnabled: true, "遷移できません",
            "タイトル画面からはゲーム内に移動できません\nゲームにログインしマイページからお試しください", StartScene));
    }

    void OpenSupport()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<SettingSupportScene>(
            () =>
            {
                popupEffect.Hide();
                sceneManager.GetScene<SettingSupportScene>()!.popupEffect.Open(wait.Dispose);
            },
            SettingSupportScene.Param.CreateForTopScene());
    }

    /// <summary>Nothing can be touched until it is done. A failed login has been reported already.</summary>
    void LogInAnd(Action next)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        TryLogin().OnCompleted(login =>
        {
            wait.Dispose();
            if (!isDestroiedObject && login.Success && login.Result) next();
        });
    }

    void CloseAnd(Action next)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        popupEffect.Close().OnComplete(() =>
        {
            wait.Dispose();
            next();
        });
    }
}
