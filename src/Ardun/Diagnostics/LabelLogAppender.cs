/*
 * Collects entries in one text and writes it to a label, turning the button active with each
 * entry. Errors and exceptions also show their stack trace; the other levels show the message
 * alone.
 */
using System;
using Engine;

namespace Ardun.Diagnostics;

/// <summary>Shows the log on the screen, the newest entry first, in the colour of its kind.</summary>
public sealed class LabelLogAppender(SceneObject showWindowButton, Text label) : ILogAppender
{
    const int LongestMessage = 2048;

    string message = "";

    public void ClearLog() => label.Value = "";

    public void Log(string condition, string stackTrace) => Add("white", condition);

    public void LogAssert(string condition, string stackTrace) => Add("yellow", condition);

    public void LogWarning(string condition, string stackTrace) => Add("yellow", condition);

    public void LogError(string condition, string stackTrace) => Add("red", $"{condition}\n{stackTrace}");

    public void LogException(string condition, string stackTrace) => LogError(condition, stackTrace);

    void Add(string color, string text)
    {
        showWindowButton.Active = true;
        message = $"{text}\n{message}";
        // Cuts at the end, where the oldest entries are. The colour tags are added afterwards, so
        // the closing tag is never cut off.
        message = message[..Math.Min(message.Length, LongestMessage)];
        label.Value = $"\n<color={color}>{message}</color>\n";
    }
}
