/*
 * Stands between log sources and appenders: a registered source raises an entry,
 * HandleLogMessageReceived checks its level and whether it is new, and each appender gets it
 * through the method for its level. The set of recorded texts is shared by all sources, so the
 * same entry from two of them passes once.
 */
using System.Collections.Generic;

namespace Ardun.Diagnostics;

/// <summary>Filters log entries by level, drops those seen before and hands the rest to its appenders.</summary>
public sealed class LogListener
{
    readonly List<ILogAppender> appenders = [];
    readonly List<ILogSource> sources = [];
    readonly HashSet<string> recordedLogs = [];

    public delegate void ErrorHandler(string condition, string stackTrace, LogType type);

    /// <summary>Raised after each appender took an error or exception entry.</summary>
    public event ErrorHandler? OnError;

    /// <summary>The levels that pass; none until the owner sets them.</summary>
    public LogType logLevel { get; set; }

    public bool suppressDuplicateLog { get; set; } = true;

    public void RegisterAppender(ILogAppender appender)
    {
        // A second registration is ignored; otherwise the appender would get each entry twice.
        if (!appenders.Contains(appender)) appenders.Add(appender);
    }

    public void UnregisterAppender(ILogAppender appender) => appenders.Remove(appender);

    public void RegisterSource(ILogSource source)
    {
        // Guards against a second subscription, which UnregisterSource would not undo, as it
        // unsubscribes once.
        if (sources.Contains(source)) return;
        source.MessageReceived += HandleLogMessageReceived;
        sources.Add(source);
    }

    public void UnregisterSource(ILogSource source)
    {
        if (sources.Remove(source)) source.MessageReceived -= HandleLogMessageReceived;
    }

    public void ClearLog()
    {
        // Entries seen before may appear again after this.
        recordedLogs.Clear();
        foreach (var appender in appenders) appender.ClearLog();
    }

    public void HandleLogMessageReceived(string condition, string stackTrace, LogType type)
    {
        // The type must lie wholly within the level mask. With Error and Exception set the mask is
        // 24: a Warning, 4, gives 0 and is dropped, while an Error, 8, passes. The level is tested
        // first, so a filtered entry is not recorded and can still appear once its level is
        // switched on.
        if ((type & logLevel) != type || !RecordLog(condition, stackTrace)) return;
        foreach (var appender in appenders)
        {
            switch (type)
            {
                case LogType.Log:
                    appender.Log(condition, stackTrace);
                    break;
                case LogType.Assert:
                    appender.LogAssert(condition, stackTrace);
                    break;
                case LogType.Warning:
                    appender.LogWarning(condition, stackTrace);
                    break;
                case LogType.Error:
                    appender.LogError(condition, stackTrace);
                    // Lies inside the loop, so it is raised once for each appender, and not at all
                    // without one.
                    OnError?.Invoke(condition, stackTrace, type);
                    break;
                case LogType.Exception:
                    appender.LogException(condition, stackTrace);
                    OnError?.Invoke(condition, stackTrace, type);
                    break;
            }
        }
    }

    /// <summary>
    /// Add returns false for a text already in the set. The stack trace is part of it, so one
    /// message from two places counts as two entries.
    /// </summary>
    bool RecordLog(string condition, string stackTrace) => !suppressDuplicateLog || recordedLogs.Add(condition + stackTrace);
}
