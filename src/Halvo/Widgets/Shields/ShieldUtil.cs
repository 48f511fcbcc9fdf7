using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The endless movements of shields that are seen for a while.</summary>
public static class ShieldUtil
{
    const float Faded = 0.5f;

    public static Sequence CanvasGroupSequence(CanvasGroup canvasGroup, float duration) => Endless(new Sequence()
        .Append(canvasGroup.FadeTo(Faded, duration / 2).Ease(Ease.Linear))
        .Append(canvasGroup.FadeTo(1, duration / 2).Ease(Ease.Linear)));

    /// <summary>None, then one more dot at each step.</summary>
    public static Sequence EllipsisSequence(IReadOnlyList<Text> ellipsis, float duration)
    {
        var sequence = new Sequence();
        for (var i = 0; i <= ellipsis.Count; i++)
        {
            var shown = i;
            sequence.Call(() => Show(ellipsis, 0, shown)).Wait(duration / (ellipsis.Count + 1));
        }
        return Endless(sequence);
    }

    /// <summary>One picture after the other.</summary>
    public static Sequence CircleSequence(IReadOnlyList<Image> circle, float duration)
    {
        var sequence = new Sequence();
        for (var i = 0; i < circle.Count; i++)
        {
            var shown = i;
            sequence.Call(() => Show(circle, shown, shown + 1)).Wait(duration / circle.Count);
        }
        return Endless(sequence);
    }

    static Sequence Endless(Sequence sequence) => sequence.Loops().Unscaled();

    static void Show(IReadOnlyList<Graphic> graphics, int from, int to)
    {
        for (var i = 0; i < graphics.Count; i++) graphics[i].Enabled = i >= from && i < to;
    }
}
