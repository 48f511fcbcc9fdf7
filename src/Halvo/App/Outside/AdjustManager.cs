using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>Tells an attribution service of events and purchases. None is connected: they are written down.</summary>
public sealed class AdjustManager : Component
{
    bool isInit;

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        Debug.Log("Attribution: started");
    }

    public void SendTrackEvent(string eventToken) => Send(eventToken, $"Adjustの初期化が完了していません。 eventToken:{eventToken}", "");

    public void SendTrackPurchaseEvent(double amount) =>
        Send(Const.AdjustInAppPurchase, "Adjustの初期化が完了していません。", string.Create(CultureInfo.InvariantCulture, $" {amount} JPY"));

    void Send(string eventToken, string notReady, string revenue)
    {
        if (!FeatureSwitch.AdjustSdk.IsEnable()) return;
        if (isInit) Debug.Log($"Attribution: {eventToken}{revenue}");
        else Debug.LogError(notReady);
    }
}
