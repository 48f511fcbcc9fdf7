/*
 * Keeps the latest log output as one string of limited length and puts it into a debug UI text.
 * The log methods choose the colour and whether the stack trace is added, and all go through
 * AddText.
 */
using System;
using Ardun.Diagnostics;
using Engine;

namespace Halvo;

/// <summary>Writes the log into a text, the newest entry first, and shows a button as soon as there is one.</summary>
public sealed class DebugUiLogAppender(DebugUiButton showWindowButton, DebugUiText text) : ILogAppender
{
    const int LongestMessage = 1024;

    static readonly Color32 yellow = new(255, 255, 0);

    string _message = "";

    public void ClearLog() => text.text = "";

    public void Log(string condition, string stackTrace) => AddText(condition, Color32.White);

    public void LogWarning(string condition, string stackTrace) => AddText(condition, yellow);

    public void LogAssert(string condition, string stackTrace) => AddText($"{condition}\n{stackTrace}", yellow);

    public void LogError(string condition, string stackTrace) => LogAssert(condition, stackTrace);

    public void LogException(string condition, string stackTrace) => LogAssert(condition, stackTrace);

    /// <summary>
    /// The text has a single colour, so older entries also take that of the newest.
    /// </summary>
    void AddText(string entry, Color32 color)
    {
        showWindowButton.enabled = true;
        _message = $"{entry}\n{_message}";
        // Cuts the oldest end: 100 new characters, a line break and 1000 old ones make 1101, so
        // the last 77 go.
        _message = _message[..Math.Min(_message.Length, LongestMessage)];
        (text.color, text.text) = (color, _message);
    }
}
