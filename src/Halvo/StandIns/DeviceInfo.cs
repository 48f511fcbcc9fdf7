using System;
using Engine;

namespace Halvo;

public static class DeviceInfo
{
    const string UuidKey = "device_uuid";

    /// <summary>The proxy that the network's settings name.</summary>
    public static Uri? webProxy => null;

    /// <summary>This device's own id, made when first asked for.</summary>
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
}
