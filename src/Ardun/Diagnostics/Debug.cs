/*
 * Turns each logging call into a message, a stack text and a LogType, and raises them on the
 * EngineReleaseLogSource through Write. The source is registered with the service locator on first
 * use, so no set-up call is needed, but an entry logged while nobody listens to the source is
 * lost.
 */
using System;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Ardun.Diagnostics;
using Ardun.Practices.ServiceLocation;

/// <summary>The log of everything above the engine. Its entries go to the release log source and from there to the listener.</summary>
public static class Debug
{
    public static EngineReleaseLogSource source
    {
        get
        {
            // The locator is asked on each call and nothing is cached here, so the source is that
            // of the current locator.
            var locator = ServiceLocator.Current;
            if (!locator.IsRegistered<EngineReleaseLogSource>()) locator.Register<EngineReleaseLogSource>(createImmediately: true);
            return locator.GetInstance<EngineReleaseLogSource>();
        }
    }

    /// <summary>Never for players.</summary>
    public static bool isDebugBuild => false;

    public static void Log(object? message) => Write(LogType.Log, message);

    public static void LogFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        Write(LogType.Log, Fill(format, args));

    public static void LogWarning(object? message, object? context = null) => Write(LogType.Warning, message, context);

    public static void LogWarningFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        Write(LogType.Warning, Fill(format, args));

    public static void LogError(object? message, object? context = null) => Write(LogType.Error, message, context);

    public static void LogErrorFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        Write(LogType.Error, Fill(format, args));

    /// <summary>
    /// The message is the full text of the exception, and its trace travels in the place of the
    /// context. A null exception gives two empty texts.
    /// </summary>
    public static void LogException(Exception? exception) => Write(LogType.Exception, exception, exception?.StackTrace);

    [Conditional("DEBUG")]
    public static void Break() => Debugger.Break();

    /// <summary>
    /// Only logs when the condition fails and then returns, unlike Dbg.Assert, which throws.
    /// </summary>
    public static void Assert(bool condition, object? message, object? context = null)
    {
        if (!condition) Write(LogType.Assert, message, context);
    }

    public static void AssertFormat(bool condition, [StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args)
    {
        if (!condition) Write(LogType.Assert, Fill(format, args));
    }

    /// <summary>
    /// The invariant culture keeps entries alike on all devices: 1.5 stays 1.5 where the local
    /// format would write 1,5.
    /// </summary>
    static string Fill(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);

    /// <summary>
    /// The context takes the place of the stack trace, so listeners receive it as such. Null
    /// becomes an empty text.
    /// </summary>
    static void Write(LogType type, object? message, object? context = null) =>
        source.DispatchLogMessageReceived(message?.ToString() ?? "", context?.ToString() ?? "", type);
}
