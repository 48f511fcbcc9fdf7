/*
 * Has SettingMarkupPage join and show the texts of the License folder.
 */
namespace Halvo;

public sealed class SettingLicenseScene : SettingMarkupPage
{
    protected override string HeaderKey => nameof(SettingLicenseScene);

    protected override string[] Folders => ["License"];
}
