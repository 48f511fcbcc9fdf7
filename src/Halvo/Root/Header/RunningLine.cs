using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Words that come in from the right, rest until they are read, and run out on the left, again and again.</summary>
/// <param name="owner">The line runs as long as this is there.</param>
/// <param name="text">Shows the words.</param>
/// <param name="before">What the words rest beside, and vanish behind.</param>
sealed class RunningLine(Component owner, Text text, UiRect before)
{
    const float EnterDistance = 510;
    const float EnterDuration = 0.6f;
    const float ReadingDuration = 2;
    const float MoveLeftPerSec = 80;
    const float LineHeight = 50;
    const float LineY = -20;

    Routine? course;
    Tween? movement;

    /// <summary>Begins anew; empty words leave the place free.</summary>
    public void Run(string words)
    {
        Stop();
        if (words != "") course = owner.StartRoutine(CoRun(words));
    }

    public void Stop()
    {
        text.Value = "";
        movement?.Kill();
        movement = null;
        course?.Stop();
        course = null;
    }

    IEnumerator CoRun(string words)
    {
        text.Value = words;
        var (line, width) = (text.Rect, text.PreferredWidth);
        line.Size = new Vector2(width, LineHeight);
        while (true)
        {
            var rest = before.Width;
            line.AnchoredPosition = new Vector2(rest + EnterDistance, LineY);
            movement = line.MoveTo(rest, LineY, EnterDuration).Ease(Ease.InOutSine);
            yield return new WaitSeconds(EnterDuration + ReadingDuration);
            movement = line.MoveTo(-width, LineY, width / MoveLeftPerSec).Ease(Ease.Linear);
            yield return new WaitSeconds(width / MoveLeftPerSec);
        }
    }
}
