using Ardun;
using Engine;

namespace Halvo;

/// <summary>Owns the analytics client: one that does nothing until the server has switched analytics on.</summary>
public sealed class GoogleAnalyticsManager : Singleton<GoogleAnalyticsManager>
{
    static readonly DisabledGoogleAnalyticsClient Disabled = new();

    IGoogleAnalyticsClient? client;
    bool isInitFeatureSwitch;
    bool isStartAnalytics;

    public static IGoogleAnalyticsClient analytics => Instance.Find();

    public void InitFeatureSwitch()
    {
        isInitFeatureSwitch = true;
        if (isStartAnalytics) return;
        isStartAnalytics = true;
        Debug.Log("[GOOGLE ANALYTICS MANAGER] Init");
        var started = Find();
        started.TrackSession(true);
        started.TrackEvent("Launch", "", "", 1);
        started.TrackTimingStart();
    }

    IGoogleAnalyticsClient Find()
    {
        if (!isInitFeatureSwitch) Debug.LogError("feature switchの初期化が終わるまでanalyticsは使わないでください");
        return isInitFeatureSwitch && FeatureSwitch.GoogleAnalytics.IsEnable() ? client ??= Connect() : Disabled;
    }

    /// <summary>Only a share of all runs is counted.</summary>
    IGoogleAnalyticsClient Connect()
    {
        var build = new BuildPreference();
        if (build.googleAnalyticsSampleRate <= Rng.Value) return Disabled;
        Debug.LogFormat("[GOOGLE ANALYTICS MANAGER] trackingId: {0}, appname: {1}, appversion: {2}, customerId: {3}",
            build.googleAnalyticsTrackingId, build.applicationName, build.bundleVersion, build.googleAnalyticsCustomerId);
        return new GoogleAnalyticsForApps(build.googleAnalyticsTrackingId, build.applicationName, build.bundleVersion, build.googleAnalyticsCustomerId, this);
    }
}
