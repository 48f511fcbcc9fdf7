using System;
using System.Collections.Generic;
using System.Text;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>The switches of a server that was started for developers. To others it does not answer.</summary>
static class DeveloperServer
{
    /// <param name="name">See docs/server.md.</param>
    /// <param name="values">Numbers, flags, texts and lists of numbers by their names.</param>
    public static WebRequest Post(string name, Dictionary<string, object?> values) => new(
        new Uri(new Uri(Config.baseUri), "/dev/" + name).AbsoluteUri, Encoding.UTF8.GetBytes(Json.Write(values)),
        new Dictionary<string, string> { ["X-Halvo-Developer"] = SecretSettings.Current.DeveloperToken, ["Content-Type"] = "application/json" });

    /// <summary>The number that the answer brings; null, with a line in the log, when it was refused.</summary>
    public static long? ReadId(WebRequest answer)
    {
        if (answer.Error == null && JsonValue.Parse(answer.Bytes) is Dictionary<string, object?> envelope && envelope["result"] is Dictionary<string, object?> result) return result.GetValueOrDefault("id") as long? ?? 0;
        Debug.LogError($"The server did not take it: {answer.Error} {answer.Text}");
        return null;
    }
}
