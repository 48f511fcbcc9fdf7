using System;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.IO;
using System.Text;
using Ardun;
using Ardun.Net.Http;

namespace Halvo;

/// <summary>Reports of the game's own faults, written to the engine's log with their callers.</summary>
public static partial class DebugUtil
{
    const int LargestPiece = 1 << 20;

    static readonly StringBuilder Builder = new(4096);

    /// <summary>One builder for dumps, emptied. Take the text out before anybody else asks for it.</summary>
    public static StringBuilder GetSB() => Builder.Clear();

    public static void LogError(object? message) => Engine.Log.Error($"[DebugUtil.LogError()] {message}");

    public static void LogErrorFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) => ReportBugFormat(format, args);

    public static void ReportBug(object? message) => LogError(message);

    public static void ReportBugFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        LogError(string.Format(CultureInfo.InvariantCulture, format, args));

    public static void Die(object? message) => LogError(message);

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
        for (; size > 0; size -= LargestPiece)
        {
            Random.Shared.NextBytes(noise);
            file.Write(noise, 0, (int)Math.Min(size, LargestPiece));
            file.Flush();
        }
    }
}
