using System.Globalization;
using Ardun.Build;
using Halvo;
using Halvo.Models.Data;

/// <summary>What is fixed when the application is built. The identifiers of outside services are placeholders.</summary>
public sealed class BuildPreference : AbstractBuildPreference
{
    public BuildPreference() => (bundleVersion, buildSignature) = ("1.2.1", "#24930 2018/10/01 14:42");

    public int versionCode => 1002005;

    public string urlScheme => "";

    public string gcmSenderId => "000000000000";

    public string googleAnalyticsTrackingId => "UA-00000000-0";

    public float googleAnalyticsSampleRate => 1;

    public string applicationName => Const.ProductTitle;

    /// <summary>The player's id, once it is known.</summary>
    public string googleAnalyticsCustomerId => MyUserData.Instance?.user?.id.ToString(CultureInfo.InvariantCulture) ?? "";
}
