using System;
using System.Globalization;
using Engine;

namespace Ardun.Util;

/// <summary>The network that the device is in, and the way out of it.</summary>
public sealed class NetworkInfo
{
    public NetworkInfo() => OnNetworkStatusChangeHandler += type => networkType = type;

    public event Action<NetworkType> OnNetworkStatusChangeHandler;

    /// <summary>As reported last; nothing on this system reports it by itself.</summary>
    public NetworkType networkType { get; private set; } = NetworkType.NotConnected;

    /// <summary>The proxy that the system's settings name.</summary>
    public Uri? webProxy
    {
        get
        {
            var system = Phone.Static("java.lang.System");
            if (system.Call<string>("getProperty", "http.proxyHost") is not { Length: > 0 } host) return null;
            var port = system.Call<string>("getProperty", "http.proxyPort");
            return int.TryParse(port, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? new UriBuilder("http", host, number).Uri : new UriBuilder("http", host).Uri;
        }
    }

    public void Report(NetworkType type) => OnNetworkStatusChangeHandler(type);
}
