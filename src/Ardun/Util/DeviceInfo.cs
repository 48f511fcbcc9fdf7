using System;
using Engine;

namespace Ardun.Util;

/// <summary>This device's own id, and what is known of its network and battery.</summary>
public static class DeviceInfo
{
    const string UuidKey = "device_uuid";

    static NetworkInfo networkInfo = new();
    static BatteryInfo batteryInfo = new();

    static DeviceInfo() => EngineHost.Reset += () => (networkInfo, batteryInfo) = (new NetworkInfo(), new BatteryInfo());

    public static event Action<NetworkType> OnNetworkStatusChangeHandler
    {
        add => networkInfo.OnNetworkStatusChangeHandler += value;
        remove => networkInfo.OnNetworkStatusChangeHandler -= value;
    }

    public static event Action<int> OnBatteryStatusChangeHandler
    {
        add => batteryInfo.OnBatteryStatusChangeHandler += value;
        remove => batteryInfo.OnBatteryStatusChangeHandler -= value;
    }

    public static NetworkType networkType => networkInfo.networkType;

    public static Uri? webProxy => networkInfo.webProxy;

    public static int batteryLevel => batteryInfo.batteryLevel;

    /// <summary>Made when first asked for.</summary>
    public static string GetUuid()
    {
        if (!Preferences.Has(UuidKey)) SetUuid(Guid.NewGuid().ToString());
        return Preferences.GetText(UuidKey);
    }

    public static void SetUuid(string uuid)
    {
        Preferences.Set(UuidKey, uuid);
        Preferences.Save();
    }

    public static void DebugNetworkStatusChange(NetworkType networkType) => networkInfo.Report(networkType);

    public static void DebugBatteryStatusChange(int batteryLevel) => batteryInfo.Report(batteryLevel);
}
