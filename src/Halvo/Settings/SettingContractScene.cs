using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The terms, over whatever is open. They are read from the top.</summary>
public sealed class SettingContractScene : SceneRoot
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] ScrollView scrollRect = null!;
    [Layout] Text contractText = null!;
    [Layout] Text title = null!;

    GeneralHeader.Setting? generalHeaderSetting;
    GeneralBackButton.Setting? generalBackButtonSetting;

    public override void StartScene()
    {
        base.StartScene();
        scrollRect.Vertical = false;
        scrollRect.VerticalPosition = 1;
        popupEffect.Open().OnEnd(() => scrollRect.Vertical = true);
    }

    public override bool TryClose()
    {
        OnClickBackButton();
        return true;
    }

    [Layout]
    void OnClickBackButton()
    {
        if (!popupEffect.isOpen) return;
        popupEffect.Hide();
        generalHeader.ResumeSetting(generalHeaderSetting!);
        generalBackButton.ResumeSetting(generalBackButtonSetting!);
        sceneManager.RemoveScene<SettingContractScene>();
    }

    protected override void Init()
    {
        base.Init();
        (generalHeaderSetting, generalBackButtonSetting) = (generalHeader.GetSetting(), generalBackButton.GetSetting());
        generalHeader.Setup(nameof(SettingContractScene), GeneralHeader.DisplayType.Description).ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        if (AgreementData.GetAgreement("settings_android") is { } agreement) (title.Value, contractText.Value) = (agreement.title, "\n" + agreement.content);
    }
}
