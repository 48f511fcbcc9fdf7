using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Settings;

/// <summary>A link lays the terms over the settings, and their back button leads there again.</summary>
public sealed class ContractStop : Stop
{
    public override string Name => "settings-contract";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        HalvoSceneChanger.Instance.ChangeScene<SettingScene>(null, null, null);
        visitor.Await<SettingScene>();
        visitor.WaitForScreen();
        HalvoSceneChanger.Instance.ChangeScene<SettingContractScene>(null, null, null);
        visitor.Await<SettingContractScene>();
        visitor.WaitForScreen();
        visitor.Picture("open");
        visitor.Tap(45, 603);
        visitor.WaitUntil(() => World.Find<SettingContractScene>() == null, "the settings again");
    }
}
