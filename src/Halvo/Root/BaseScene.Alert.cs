using Halvo.Models.Data;

namespace Halvo;

/// <summary>When the player is told that the connection is bad.</summary>
public sealed partial class BaseScene
{
    float outGameAvgApiTimeAlertThreshold;
    float outGameMaxApiTimeAlertThreshold;
    float outGameLastApiTimeAlertHideThreshold;
    bool forceShowBadNetworkNotificationEnabled;

    /// <summary>From now on slow answers count, not only a missing connection.</summary>
    public void SetupMasterDataBadNetworkNotification()
    {
        outGameAvgApiTimeAlertThreshold = MasterData.Constant.AVERAGE_API_TIME_ALERT_THRESHOLD;
        outGameMaxApiTimeAlertThreshold = MasterData.Constant.MAX_API_TIME_ALERT_THRESHOLD;
        outGameLastApiTimeAlertHideThreshold = MasterData.Constant.LAST_API_TIME_ALERT_HIDE_THRESHOLD;
    }

    /// <summary>Shows the alert until <see cref="HideBadNetworkNotification"/>, however good the connection is.</summary>
    public void ShowBadNetworkNotification()
    {
        forceShowBadNetworkNotificationEnabled = true;
        badNetworkNotification.Show();
    }

    public void HideBadNetworkNotification()
    {
        forceShowBadNetworkNotificationEnabled = false;
        badNetworkNotification.Hide();
    }

    /// <summary>In a battle, and before the thresholds are known, only a lost connection counts.</summary>
    internal bool IsNetworkBad(NetworkLatencyWatcher watcher)
    {
        var hasThresholds = outGameAvgApiTimeAlertThreshold > 0 && outGameMaxApiTimeAlertThreshold > 0 && outGameLastApiTimeAlertHideThreshold > 0;
        if (BattleScene.instance != null || !hasThresholds) return watcher.bad;
        // One quick answer proves that the connection works.
        if (watcher.lastApiTime < outGameLastApiTimeAlertHideThreshold) return false;
        return watcher.bad || watcher.averageApiTime >= outGameAvgApiTimeAlertThreshold || watcher.maxApiTime >= outGameMaxApiTimeAlertThreshold;
    }

    void UpdateNetworkAlert()
    {
        if (forceShowBadNetworkNotificationEnabled) return;
        if (IsNetworkBad(networkLatencyWatcher)) badNetworkNotification.Show();
        else badNetworkNotification.Hide();
    }
}
