/*
 * Shows a dark shield with one button for each answer, and reports the index of the chosen one
 * once. Show keeps the callback, a click leads to Choose, and Choose calls it after all have faded
 * out.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Answers to choose from. Everybody waits in the dark behind them.</summary>
public sealed class StoryAdvUserSelectionManager : BaseScript
{
    const float TextMargin = 160, Least = 640, Most = 1100;

    [Layout] Image underShield = null!;
    [Layout] List<StoryAdvUserSelectionButton> buttons = [];

    Action<int>? onClick;

    public void Show(List<string> texts, Action<int> onClick)
    {
        this.onClick = onClick;
        Object.Active = true;
        var width = Least;
        // All buttons share the width of the longest text: 300 gives 640, 600 gives 760, and 1000
        // is held at 1100 below.
        foreach (var text in texts) width = Math.Max(width, buttons[0].Measure(text) + TextMargin);
        underShield.Color = Color.Black.WithAlpha(0);
        var steps = new Sequence().Append(underShield.FadeTo(0.5f, 4 * Const.spf));
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].Object.Active = i < texts.Count;
            // Each button starts 4 steps after the one before, the first at 4 and the second at 8.
            // Buttons without a text stay inactive.
            if (i < texts.Count) steps.Insert(4 * (i + 1) * Const.spf, buttons[i].Show(texts[i], Math.Min(width, Most)));
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        steps.OnEnd(wait.Dispose);
    }

    [Layout] void OnClickFirst() => Choose(0);

    [Layout] void OnClickSecond() => Choose(1);

    /// <summary>The chosen one flies at the reader, the other one just goes.</summary>
    void Choose(int index)
    {
        // Taking the callback away makes a second click do nothing.
        if (onClick is not { } answer) return;
        onClick = null;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var steps = new Sequence().Append(underShield.FadeTo(0, 6 * Const.spf));
        for (var i = 0; i < buttons.Count; i++)
            if (buttons[i].Object.Active) steps.Insert(0, buttons[i].Leave(i == index));
        // Hidden before the answer is given, so that an answer which calls Show again is not
        // hidden by this one.
        steps.OnComplete(() =>
        {
            Object.Active = false;
            answer(index);
        }).OnEnd(wait.Dispose);
    }
}
