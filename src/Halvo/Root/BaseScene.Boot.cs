namespace Halvo;

/// <summary>What begins once the server has said which features are on.</summary>
public sealed partial class BaseScene
{
    public AdjustManager adjustManager => Object.GetOrAdd<AdjustManager>();

    public bool isFeatureSwitchInitialized { get; set; }

    public void InitFeatureSwitch()
    {
        if (isFeatureSwitchInitialized) return;
        isFeatureSwitchInitialized = true;
        if (FeatureSwitch.AdjustSdk.IsEnable()) adjustManager.Init();
        GpgsManager.TryAutoLogin();
        GoogleAnalyticsManager.Instance.InitFeatureSwitch();
    }

    /// <summary>The boot runs again from its beginning.</summary>
    public void ResetBootProgress()
    {
        bootManager?.InvalidateCache();
        bootManager?.Reset();
        isFeatureSwitchInitialized = false;
    }
}
