using Engine;

namespace Halvo;

public interface IGoogleAnalyticsClient
{
    void TrackSession(bool start) { }

    void TrackEvent(string category, string label, string action, int value) { }

    void TrackTimingStart() { }

    void SetCustomDimension(int dimensionId, string value) { }
}

public sealed class DisabledGoogleAnalyticsClient : IGoogleAnalyticsClient;

public sealed class GoogleAnalyticsForApps(string profileId, string appname, string version, string customerId, Component host) : IGoogleAnalyticsClient
{
    public override string ToString() => $"{profileId} {appname} {version} {customerId} {host}";
}
