/*
 * Forms the root of the settings: Init sets header and back button, StartScene opens the panel,
 * and the keys for pages hand that panel to SettingPage.Open. The page hides it and opens it again
 * on the way back, so this scene has to stay loaded underneath. A Param can lead straight to the
 * support page instead.
 */
using Engine;

namespace Halvo;

/// <summary>The radio with eight keys, one for each page of the settings.</summary>
public sealed class SettingScene : SceneRoot
{
    [Layout] public PopupCommonEffect popupEffect { get; private set; } = null!;

    [Layout] ClearCachePopup clearCache = null!;

    Param? param;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // Anything but a Param becomes null and means a plain start.
        param = sceneParam as Param;
    }

    public override void StartScene()
    {
        base.StartScene();
        CheckChangingDate();
        SoundData.PlayBgm(GetType());
        // The panel is passed on although it was not unfolded, so that going back from the support
        // page opens it.
        if (param is { isOpenSupportScene: true }) SettingPage.Open<SettingSupportScene>(sceneManager, popupEffect, SettingSupportScene.Param.CreateForDefaultSelection());
        else popupEffect.Open();
    }

    public void SetupGeneralBackButton() => generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(SettingScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle().ShowImmediately();
        SetupGeneralBackButton();
    }

    protected override void Format()
    {
        // Without this, a later start that brings no Param would open the support page again.
        param = null;
        popupEffect.Hide();
        base.Format();
    }

    [Layout] void OnClickSoundSetting() => SettingPage.Open<SettingSoundScene>(sceneManager, popupEffect);

    [Layout] void OnClickGraphics() => SettingPage.Open<SettingGraphicsScene>(sceneManager, popupEffect);

    [Layout] void OnClickPushSetting() => SettingPage.Open<SettingPushScene>(sceneManager, popupEffect);

    [Layout] void OnClickBackupSetting() => SettingPage.Open<SettingBackupScene>(sceneManager, popupEffect);

    [Layout] void OnClickSupport() => SettingPage.Open<SettingSupportScene>(sceneManager, popupEffect);

    [Layout] void OnClickSuggestion() => SettingPage.Open<SettingSuggestionScene>(sceneManager, popupEffect);

    [Layout] void OnClickInfo() => SettingPage.Open<SettingInformationScene>(sceneManager, popupEffect);

    /// <summary>
    /// No page is added here; the popup opens while the panel stays as it is.
    /// </summary>
    [Layout] void OnClickCleanCache() => clearCache.Open();

    void OnClickBackButton()
    {
        // From the map the way leads back to its settings area. In other cases BackScene is tried,
        // and MyPageScene comes up only if that returns false.
        if (sceneManager.previousMainScene == typeof(MyPageMapScene)) sceneManager.ChangeScene<MyPageMapScene>(MyPageMapScene.Area.G_Setting);
        else if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    public sealed record Param(bool isOpenSupportScene);
}
