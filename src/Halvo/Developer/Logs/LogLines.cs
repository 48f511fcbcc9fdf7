/*
 * Passes log entries to a log window, coloured by kind and without their stack traces.
 */
using System;
using Ardun.Diagnostics;
using Engine;

namespace Halvo;

/// <summary>Writes each entry of the log as a line in the colour of its kind.</summary>
sealed class LogLines(DebugUiLogWindow window) : ILogAppender
{
    static readonly Color32 white = Color32.White, yellow = new(255, 230, 90), red = new(255, 130, 110);

    public void ClearLog() => window.Clear();

    public void Log(string condition, string stackTrace) => Add(condition, white);

    public void LogWarning(string condition, string stackTrace) => Add(condition, yellow);

    public void LogAssert(string condition, string stackTrace) => Add(condition, red);

    public void LogError(string condition, string stackTrace) => Add(condition, red);

    public void LogException(string condition, string stackTrace) => Add(condition, red);

    void Add(string text, Color32 color)
    {
        // The window draws a slot as a single line, so an entry is split first: "a\nb" takes two
        // slots, and both get the same colour. Long entries therefore push out more of the older
        // lines.
        foreach (var line in text.AsSpan().EnumerateLines()) window.Add(line.ToString(), color);
    }
}
