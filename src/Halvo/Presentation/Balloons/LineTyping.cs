using System;
using Engine;

namespace Halvo;

/// <summary>Types lines into texts, step by step at an even pace.</summary>
public static class LineTyping
{
    public const float SecondsPerStep = 0.02f;

    const float Pause = 0.2f;

    /// <summary>How long a mouth goes on after the last letter.</summary>
    const float MouthSeconds = 0.5f;

    /// <param name="onBegin">After the short pause, with the first letter.</param>
    public static Sequence Type(Text text, string line, float secondsPerStep = SecondsPerStep, Action? onBegin = null)
    {
        var steps = new RitchTextString(text.WrapLines(line));
        var shown = -1;
        var sequence = new Sequence().Wait(Pause);
        if (onBegin != null) sequence.Call(onBegin);
        return sequence.Append(text.TweenTo(static _ => 0f, Show, steps.Length + 0.5f, steps.Length * (double)secondsPerStep).Ease(Ease.Linear));

        void Show(Text typed, float reached)
        {
            if (shown == (int)reached) return;
            shown = (int)reached;
            typed.Value = steps.GetString(shown);
        }
    }

    /// <summary>Closes the mouth a little after the end of a line. The next line stops this.</summary>
    public static Tween? StopMouthLater(CharacterImageBase? speaker) => speaker.IsGone() ? null
        : new Sequence().Wait(MouthSeconds).Call(() => speaker.mouthTweenType = CharacterImageBase.MouthTweenType.WillStopAfterClose).Target(speaker);
}
