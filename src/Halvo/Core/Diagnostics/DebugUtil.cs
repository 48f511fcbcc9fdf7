using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Halvo;

/// <summary>Reports of the game's own faults, written to the engine's log with their callers.</summary>
public static partial class DebugUtil
{
    static readonly StringBuilder Builder = new(4096);

    /// <summary>One builder for dumps, emptied. Take the text out before anybody else asks for it.</summary>
    public static StringBuilder GetSB() => Builder.Clear();

    public static void LogError(object? message) => Engine.Log.Error($"[DebugUtil.LogError()] {message}");

    public static void ReportBug(object? message) => LogError(message);

    public static void ReportBugFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        LogError(string.Format(CultureInfo.InvariantCulture, format, args));

    public static void Die(object? message) => LogError(message);

    public static void Assert(bool condition, object? message)
    {
        if (!condition) LogError(message);
    }
}
