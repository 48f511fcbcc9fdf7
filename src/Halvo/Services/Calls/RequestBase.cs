using System;
using System.Globalization;
using Ardun.Data;
using Engine;

namespace Halvo.Models;

/// <summary>What every request body carries. Its id lets the server know a repeated request.</summary>
[JsonObject(JsonNames.SnakeCase, OptIn = true)]
public abstract class RequestBase
{
    [JsonKey(Required = true)] public string connectionId { get; } = Guid.NewGuid().ToString();

    [JsonKey] public string clientDataVersion { get; } = Version("client_data_version");

    [JsonKey] public string assetbundleDataVersion { get; } = Version("assetbundle_version");

    static string Version(string key) => ApplicationData.SessionData.GetOrDefault<int>(key).ToString(CultureInfo.InvariantCulture);
}
