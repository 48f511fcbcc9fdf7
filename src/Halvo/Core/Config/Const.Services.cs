namespace Halvo;

/// <summary>Outside services. Their pages and codes are issued to whoever publishes the game; these lead nowhere.</summary>
public static partial class Const
{
    public const string ProductTitle = "Oskel Citadel";
    public const string AndroidNotificationTitle = ProductTitle;
    public const string storeName = "Google Play";
    public const string googlePlayStoreURL = "https://example.com/store/android";
    public const string iTunesStoreURL = "https://example.com/store/ios";
    /// <summary>Empty as long as there is no community: then the map has no way to it.</summary>
    public static readonly string NebbMainUrl = "";
    public const string MirrativViewingUrl = "https://example.com/live/app";
    public const string MirrativBroadcastingUrl = "https://example.com/live/broadcast?title=";
    public const string SupportMailAdrress = "support@example.com";

    public const string AnalyticsKeyStartGvG = "start_gvg";
    public const string AnalyticsKeyEndGvG = "end_gvg";
    public const string AnalyticsKeyStartPvE = "start_pve";
    public const string AnalyticsKeyEndPvE = "end_pve";
    public const string AnalyticsKeyEndTutorial = "end_tutorial";

    public const string AdjustEndOfTutorialEventToken = "tutend";
    public const string AdjustStartGvGEventToken = "gvgbeg";
    public const string AdjustInAppPurchase = "bought";
}
