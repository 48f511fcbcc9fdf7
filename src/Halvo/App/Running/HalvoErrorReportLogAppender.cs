using System;
using System.Globalization;
using Ardun.Diagnostics;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Tells the server of errors that the game has logged.</summary>
public sealed class HalvoErrorReportLogAppender : ILogAppender
{
    const int LongestCause = 16384;

    /// <summary>Trouble on the way, not in the game.</summary>
    static readonly string[] Transient =
    [
        "WebException: Couldn't resolve host", "JsonReaderException: Error parsing Infinity value. Path ''",
        "[HTTP 500]", "[HTTP 501]", "[HTTP 502]", "[HTTP 503]", "[HTTP 504]",
    ];

    public void ClearLog() { }

    public void Log(string condition, string stackTrace) => Send(condition, stackTrace);

    public void LogAssert(string condition, string stackTrace) => Send(condition, stackTrace);

    public void LogWarning(string condition, string stackTrace) => Send(condition, stackTrace);

    public void LogError(string condition, string stackTrace) => Send(condition, stackTrace);

    public void LogException(string condition, string stackTrace) => Send(condition, stackTrace);

    /// <summary>Workers log too, but only the main thread sends.</summary>
    static void Send(string condition, string stackTrace)
    {
        if (!MainThread.IsCurrent)
        {
            MainThread.Post(() => Send(condition, stackTrace));
            return;
        }
        if (!Config.isServerKnown || condition.Contains("Maintenance", StringComparison.Ordinal) || Array.Exists(Transient, start => condition.StartsWith(start, StringComparison.Ordinal))) return;
        if (condition.Length >= LongestCause) condition = condition[..LongestCause] + "[truncated to 16K chars.]";
        var signature = new BuildPreference().versionCode.ToString(CultureInfo.InvariantCulture);
        var lastScene = Managers.Get<SceneManager>().currentMainScene?.FullName;
        Services.Get<ErrorService>().Report(signature, MyUserData.Instance?.user?.id, lastScene, condition, stackTrace);
    }
}
