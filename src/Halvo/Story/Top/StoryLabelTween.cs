using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The labels of the story top: they pop up together, then one after the other asks to be tapped.</summary>
public sealed class StoryLabelTween : BaseScript
{
    const double PopSeconds = 6 * Const.spf;

    Routine? pulse;

    public static void PutAway(IEnumerable<StoryTopPanel> panels)
    {
        foreach (var panel in panels) panel.label.LocalScale = new(0, 0, 1);
    }

    public static Sequence Show(IEnumerable<StoryTopPanel> panels)
    {
        var all = new Sequence();
        foreach (var panel in panels) all.Insert(0, panel.label.ScaleTo(1, PopSeconds).Ease(Ease.OutBack));
        return all;
    }

    public void Pulse(List<StoryTopPanel> panels)
    {
        Stop();
        if (panels.Count > 0 && Object.ActiveInHierarchy) pulse = StartRoutine(CoPulse(panels));
    }

    public void Stop()
    {
        pulse?.Stop();
        pulse = null;
    }

    static IEnumerator CoPulse(List<StoryTopPanel> panels)
    {
        var wait = new WaitSeconds(panels.Count == 1 ? 1.5f : 0.5f);
        var last = 0;
        yield return null;
        while (true)
        {
            // Never the same twice in a row.
            if (panels.Count > 1) last = (last + Rng.Range(1, panels.Count)) % panels.Count;
            var label = panels[last].label;
            if (label.Object.ActiveInHierarchy) new Sequence().Append(label.ScaleTo(1.2f, 0.05)).Append(label.ScaleTo(0.9f, 0.1)).Append(label.ScaleTo(1, 0.05));
            yield return wait;
        }
    }
}
