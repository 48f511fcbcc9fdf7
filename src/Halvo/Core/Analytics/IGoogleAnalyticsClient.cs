namespace Halvo;

/// <summary>Counts how the game is used.</summary>
public interface IGoogleAnalyticsClient
{
    string userAgent { get; set; }

    void SetCustomerId(string customerId);

    void SetVersion(string version);

    void TrackEvent(string category, string label, string action, int value);

    void TrackSession(bool start);

    void TrackScreenview(string contentDescription);

    void TrackTransaction(string transactionId, string itemName, string itemPrice, string itemQuantity, string itemCode, string itemCategory);

    void TrackTimingStart();

    /// <summary>The time since <see cref="TrackTimingStart"/>.</summary>
    void TrackTiming(string category, string userTimingVarName, string timingLabel);

    void TrackTiming(string category, string userTimingVarName, string timingLabel, int timeInMS);

    /// <summary>Goes with the next hit only.</summary>
    void SetCustomMetric(int metricId, int value);

    /// <summary>Goes with the next hit only.</summary>
    void SetCustomDimension(int dimensionId, string value);
}
