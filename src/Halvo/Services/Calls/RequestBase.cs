using System;
using System.Globalization;
using Ardun.Data;
using Engine;

namespace Halvo.Models;

/// <summary>What every request body carries. Its id lets the server know a repeated request.</summary>
[JsonObject(JsonNames.SnakeCase, Strict = true)]
public abstract record RequestBase
{
    [JsonKey] public string connectionId { get; } = Guid.NewGuid().ToString();

    [JsonKey] public string clientDataVersion { get; } = Version("client_data_version");

    [JsonKey] public string assetbundleDataVersion { get; } = Version("assetbundle_version");

    /// <summary>Only the name: bodies hold sessions and tokens.</summary>
    public sealed override string ToString() => GetType().Name;

    /// <summary>Null when the session data holds no such text; a body that needs it is then not sent.</summary>
    protected static string SessionText(string key) => ApplicationData.SessionData.GetOrDefault<string>(key)!;

    static string Version(string key) => ApplicationData.SessionData.GetOrDefault<int>(key).ToString(CultureInfo.InvariantCulture);
}
