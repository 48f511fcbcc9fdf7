using System.Globalization;
using System.Net.Http;

namespace Engine;

sealed class ClipboardService
{
    public void setClipBoardString(string text) => EngineHost.Current.Platform.Clipboard = text;
}

sealed class BatteryService
{
    public int BatteryLevel() => Device.Battery;

    public int BatteryScale() => 100;
}

/// <summary>Properties of the system by name; only those of the web proxy exist.</summary>
sealed class PropertyService
{
    public string? getProperty(string name)
    {
        var outside = new System.Uri("https://outside.invalid/");
        var proxy = HttpClient.DefaultProxy.IsBypassed(outside) ? null : HttpClient.DefaultProxy.GetProxy(outside);
        return name switch
        {
            "http.proxyHost" => proxy?.Host,
            "http.proxyPort" => proxy?.Port.ToString(CultureInfo.InvariantCulture),
            _ => null,
        };
    }
}
