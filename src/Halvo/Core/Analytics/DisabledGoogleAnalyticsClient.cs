namespace Halvo;

/// <summary>Counts nothing.</summary>
public sealed class DisabledGoogleAnalyticsClient : IGoogleAnalyticsClient
{
    public string userAgent { get; set; } = "";

    public void SetCustomerId(string customerId)
    {
    }

    public void SetVersion(string version)
    {
    }

    public void TrackEvent(string category, string label, string action, int value)
    {
    }

    public void TrackSession(bool start)
    {
    }

    public void TrackScreenview(string contentDescription)
    {
    }

    public void TrackTransaction(string transactionId, string itemName, string itemPrice, string itemQuantity, string itemCode, string itemCategory)
    {
    }

    public void TrackTimingStart()
    {
    }

    public void TrackTiming(string category, string userTimingVarName, string timingLabel)
    {
    }

    public void TrackTiming(string category, string userTimingVarName, string timingLabel, int timeInMS)
    {
    }

    public void SetCustomMetric(int metricId, int value)
    {
    }

    public void SetCustomDimension(int dimensionId, string value)
    {
    }
}
