/*
 * Puts together one line of text on a plate and widens the plate to fit. Each setter appends to
 * what is there, so Reset comes first and the remaining time last.
 */
using System;
using Engine;
using Halvo.Util;

namespace Halvo;

/// <summary>The small plate on a row: what is special about it, how many are left, how long.</summary>
public sealed class ShopBalloon : BaseScript, IUiComponent
{
    const float Edges = 48;

    [Layout] Text balloonText = null!;

    public void Reset()
    {
        // Stopped before the text is emptied, or a running countdown would write its text back.
        Countdown.Stop(balloonText);
        balloonText.Value = "";
        Object.Active = false;
    }

    public void SetExplanation(string explanation) => Add(explanation + " ");

    public void SetRemainingCount(int count) => Add($"限定<size=18>あと</size>{count}個");

    public void SetRemainingTime(DateTime endAt)
    {
        // Each tick starts again from this copy; appending to the live text would repeat the time.
        // Text added after this call is lost at the next tick.
        var before = balloonText.Value == "" ? "" : balloonText.Value + "<size=18> </size>/<size=18> </size>";
        Countdown.Run(balloonText, endAt, left =>
        {
            balloonText.Value = before;
            Add($"終了まで<size=18> </size>{left.ToValue()}{left.ToUnitString()}");
        });
    }

    void Add(string text)
    {
        Object.Active = true;
        balloonText.Value += text;
        Rect.Width = balloonText.PreferredWidth + Edges;
    }
}
