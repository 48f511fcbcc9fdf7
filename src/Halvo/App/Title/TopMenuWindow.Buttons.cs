using System;
using Engine;

namespace Halvo;

public sealed partial class TopMenuWindow
{
    const int HelpOnChangingDevice = 121003;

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
