/*
 * Shows the seconds left of an order as a number with an icon and a unit text beside it. Show does
 * the whole job for a running clock; ShowPaused runs Show first and then paints over its result.
 * Both go through SetColor, which reads the seconds that Show has just stored.
 */
using System;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>The seconds that are left of an order.</summary>
public sealed class OrderClock : Component, IUiComponent
{
    const int Hurry = 10;

    static readonly Color Standing = new(0.5f, 0.5f, 0.5f);

    [Layout] Text timerText = null!;
    [Layout] Graphic clockIcon = null!;
    [Layout] Graphic secondText = null!;

    /// <summary>Of the last ten seconds.</summary>
    [Layout] Color hurryColor = Const.HalvoWhite;

    /// <summary>
    /// No clamped value equals -1, so the first Show always builds its string.
    /// </summary>
    int secondsLeft = -1;
    string timerString = "";

    public void Hide() => timerText.Enabled = clockIcon.Enabled = secondText.Enabled = false;

    /// <summary>Whole seconds, written once each.</summary>
    public void Show(float seconds)
    {
        timerText.Enabled = clockIcon.Enabled = secondText.Enabled = true;
        // The cast cuts the fraction: 10.9 shows as 10 and already counts as hurry, and anything
        // below zero shows as 0.
        var whole = Math.Max(0, (int)seconds);
        if (whole != secondsLeft) (secondsLeft, timerString) = (whole, whole.ToString(CultureInfo.InvariantCulture));
        // Written on each call, even for an unchanged second, because ShowPaused may have left its
        // word here.
        timerText.Value = timerString;
        SetColor(Const.HalvoWhite);
    }

    /// <summary>The time stands: seconds and word take turns.</summary>
    public void ShowPaused(float seconds)
    {
        Show(seconds);
        SetColor(Standing);
        if ((int)Time.Real % 2 != 0) return;
        timerText.Value = "PAUSE";
        clockIcon.Enabled = secondText.Enabled = false;
    }

    void SetColor(Color value)
    {
        secondText.Color = clockIcon.Color = value;
        // Only white gives way to the hurry colour, so a paused clock stays grey even at 5
        // seconds.
        timerText.Color = value == Const.HalvoWhite && secondsLeft <= Hurry ? hurryColor : value;
    }
}
