using System;

namespace Engine;

public enum LogKind
{
    Info,
    Warning,
    Error,
    Exception,
}

public delegate void LogHandler(string text, string stack, LogKind kind);

/// <summary>The engine's log. May be written from any thread.</summary>
public static class Log
{
    /// <summary>The switch for normal play; <see cref="File"/> ignores it.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Every entry while the log is enabled. Handlers run on the writing thread.</summary>
    public static event LogHandler? Written;

    /// <summary>
    /// Told of everything that was asked for by a name that nothing has: an asset, a motion, a state. The game goes on without it, so nobody
    /// would notice; whoever may well ask for nothing looks first.
    /// </summary>
    public static event Action<string>? Missed;

    /// <summary>A developer's log: gets everything, also while the log is switched off.</summary>
    public static LogHandler? File { get; set; }

    public static void Info(string text) => Write(text, "", LogKind.Info);

    public static void Warning(string text) => Write(text, "", LogKind.Warning);

    public static void Error(string text) => Write(text, Environment.StackTrace, LogKind.Error);

    public static void Exception(Exception error) =>
        Write($"{error.GetType().Name}: {error.Message}", error.ToString(), LogKind.Exception);

    public static void Write(string text, string stack, LogKind kind)
    {
        File?.Invoke(text, stack, kind);
        if (!Enabled || Written is not { } written) return;
        foreach (var handler in Delegate.EnumerateInvocationList(written))
        {
            try
            {
                handler(text, stack, kind);
            }
            catch (Exception error)
            {
                File?.Invoke("A log handler failed: " + error.Message, error.ToString(), LogKind.Exception);
            }
        }
    }

    public static void Miss(string what) => Missed?.Invoke(what);

    internal static void Reset()
    {
        Enabled = true;
        Written = null;
        Missed = null;
    }
}
