namespace Halvo;

public sealed class SettingCreditScene : SettingMarkupPage
{
    protected override string HeaderKey => nameof(SettingCreditScene);

    protected override string[] Folders => ["Credit"];
}
