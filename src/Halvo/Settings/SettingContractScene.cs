using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The terms, over whatever is open.</summary>
public sealed class SettingContractScene : SettingTextPage
{
    [Layout] Text contractText = null!;
    [Layout] Text title = null!;

    protected override string HeaderKey => nameof(SettingContractScene);

    protected override void Init()
    {
        base.Init();
        if (AgreementData.GetAgreement("settings_android") is { } agreement) (title.Value, contractText.Value) = (agreement.title, "\n" + agreement.content);
    }
}
