namespace Halvo;

public static class GoogleAnalyticsManager
{
    public static IGoogleAnalyticsClient analytics { get; } = new DisabledGoogleAnalyticsClient();
}
