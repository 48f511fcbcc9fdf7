/*
 * Sends messages of two kinds to the engine's log. Faults go through LogError, which heeds none of
 * the switches here. The developers' entries go through Log, which stops at once while logEnabled
 * is off, then picks a console and, with logFileEnabled on, adds a stamped line to one of four
 * files. A file is opened by its first entry, and the first file to open also puts the earlier
 * logs aside. UploadLog and the engine's reset close the files. Switches, writers and the builder
 * are static and unlocked, so callers share them.
 */
using System;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.IO;
using System.Text;
using Ardun;
using Ardun.Net.Http;
using Engine;

namespace Halvo;

/// <summary>Reports of the game's own faults, written to the engine's log with their callers. A log of the developers' own, in up to four files, is silent until somebody switches it on.</summary>
public static class DebugUtil
{
    /// <summary>
    /// 1,048,576 bytes, the most that CreateDummyFile writes at once.
    /// </summary>
    const int LargestPiece = 1 << 20;
    /// <summary>
    /// Marks the files kept from before; KeepPreviousLogs deletes what bears it and then gives it
    /// to the rest.
    /// </summary>
    const string PreviousPrefix = "prev_";

    static readonly StringBuilder Builder = new(4096);

    /// <summary>
    /// An index runs from 0 to 3, and a null entry means that the file isn't open. Another index
    /// throws, but only once files are being written.
    /// </summary>
    static readonly StreamWriter?[] Logs = new StreamWriter?[4];
    /// <summary>
    /// Until SetDefaultConsole is called, entries without a console of their own stay out of the
    /// engine's log, though they still go to the file.
    /// </summary>
    static Console defaultConsole = Console.None;

    static DebugUtil() => EngineHost.Reset += CloseLogs;

    /// <summary>How an entry appears in the engine's log.</summary>
    public enum Console
    {
        /// <summary>
        /// Stands for whatever SetDefaultConsole has set; Log replaces it before choosing.
        /// </summary>
        Default = 0,
        None = 1,
        Log = 2,
        Warning = 3,
        Error = 4,
    }

    public enum TimeStampType
    {
        None = 0,
        Client = 1,
        Server = 2,
    }

    public static bool logEnabled { get; set; }

    public static bool logFileEnabled { get; set; }

    public static TimeStampType timeStampType { get; set; }

    public static bool frameIndexEnabled { get; set; }

    public static string logDirectoryPath => $"{Files.Persistent}/logs";

    /// <summary>One builder for dumps, emptied. Take the text out before anybody else asks for it.</summary>
    public static StringBuilder GetSB() => Builder.Clear();

    public static void LogError(object? message) => Engine.Log.Error($"[DebugUtil.LogError()] {message}");

    public static void LogErrorFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) => ReportBugFormat(format, args);

    public static void ReportBug(object? message) => LogError(message);

    public static void ReportBugFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        LogError(string.Format(CultureInfo.InvariantCulture, format, args));

    /// <summary>
    /// Only reports, like LogError, and returns: the game runs on, so the caller has to stop its
    /// own work.
    /// </summary>
    public static void Die(object? message) => LogError(message);

    /// <summary>
    /// The caller builds the message even when the condition holds. AssertFormat puts its text
    /// together only on failure, which suits costly messages.
    /// </summary>
    public static void Assert(bool condition, object? message)
    {
        if (!condition) LogError(message);
    }

    public static void AssertFormat(bool condition, [StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args)
    {
        if (!condition) ReportBugFormat(format, args);
    }

    /// <summary>What the game would get if the server refused a request.</summary>
    public static Operation<HttpResponseMessage> CreateErrorResponseOperation(HttpRequestMessage request, int errorId, HttpStatusCode statusCode) =>
        Operation<HttpResponseMessage>.Complete(new HttpResponseMessage { RequestMessage = request, StatusCode = statusCode, Content = new ErrorContent(errorId) });

    /// <summary>A file of noise, to try what happens on a full disk.</summary>
    public static void CreateDummyFile(string path, long size)
    {
        using var file = File.Create(path);
        var noise = new byte[LargestPiece];
        // A size of 2,500,000 gives two full pieces and a last one of 402,848 bytes. Zero or less
        // leaves an empty file.
        for (; size > 0; size -= LargestPiece)
        {
            // New noise for each piece, so that the file can't be made much smaller by
            // compression.
            Random.Shared.NextBytes(noise);
            file.Write(noise, 0, (int)Math.Min(size, LargestPiece));
            file.Flush();
        }
    }

    public static void SetDefaultConsole(Console console) => defaultConsole = console;

    public static void Log(object? text, Console console = Console.Default) => Log(0, text, console);

    public static void Log(int index, object? text, Console console = Console.Default)
    {
        // Comes before ToString, so that an entry costs little while the log is off.
        if (!logEnabled) return;
        var entry = text?.ToString() ?? "";
        // Console.None matches no case: such an entry goes only to the file.
        switch (console == Console.Default ? defaultConsole : console)
        {
            case Console.Log: Engine.Log.Info(entry); break;
            case Console.Warning: Engine.Log.Warning(entry); break;
            case Console.Error: Engine.Log.Error(entry); break;
        }
        if (logFileEnabled) (Logs[index] ??= OpenLog(index)).WriteLine(Stamp() + entry);
    }

    public static void LogFormat(int index, Console console, [StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args)
    {
        // Log checks this as well; asking here saves the formatting.
        if (logEnabled) Log(index, string.Format(CultureInfo.InvariantCulture, format, args), console);
    }

    public static void LogWarning(object? message, int index = 0) => Log(index, message, Console.Warning);

    /// <summary>The files stay on this device: errors reach the server by their own reports.</summary>
    public static void UploadLog() => CloseLogs();

    static string Stamp()
    {
        var now = timeStampType == TimeStampType.Server ? SyncTime.now : System.DateTime.Now;
        var time = timeStampType == TimeStampType.None ? "" : now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture) + ": ";
        // With both parts on, a line starts like "14:03:07.250: 812: "; with both off the stamp is
        // empty.
        return frameIndexEnabled ? $"{time}{Time.Frame}: " : time;
    }

    static StreamWriter OpenLog(int index)
    {
        // Only when no file is open yet. Otherwise opening a second one would move away the file
        // that is being written.
        if (System.Array.TrueForAll(Logs, log => log == null)) KeepPreviousLogs();
        // The folder exists by now, since KeepPreviousLogs creates it. AutoFlush hands over each
        // line at once, so that a crash doesn't take the last ones with it.
        return new StreamWriter($"{logDirectoryPath}/halvoLog{index}.txt", append: true, new UTF8Encoding(false)) { AutoFlush = true };
    }

    /// <summary>Of one earlier run; what is older goes.</summary>
    static void KeepPreviousLogs()
    {
        var folder = Directory.CreateDirectory(logDirectoryPath);
        // Must come before the renaming: MoveTo fails if the target exists, and old files would
        // get the prefix twice. Afterwards halvoLog0.txt becomes prev_halvoLog0.txt.
        foreach (var old in folder.GetFiles(PreviousPrefix + "*")) old.Delete();
        foreach (var last in folder.GetFiles()) last.MoveTo($"{logDirectoryPath}/{PreviousPrefix}{last.Name}");
    }

    static void CloseLogs()
    {
        foreach (var log in Logs) log?.Dispose();
        // Without this the next entry would go to a closed writer; null makes Log open the file
        // again.
        System.Array.Clear(Logs);
    }
}
