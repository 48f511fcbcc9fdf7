namespace Halvo;

public static class GoogleAnalyticsManager
{
    public static DisabledGoogleAnalyticsClient analytics { get; } = new();

    public sealed class DisabledGoogleAnalyticsClient
    {
        public void SetCustomDimension(int dimensionId, string value) { }
    }
}
