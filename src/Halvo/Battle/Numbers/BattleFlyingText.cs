/*
 * Shows a word that slides to its resting height while it fades in, rests, and fades out. Play
 * fills in and squeezes the text before the base class starts the coroutine, so widest must be set
 * by then.
 */
using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A word that comes from below or from above and stays for a moment.</summary>
public class BattleFlyingText : BattleFlyingObjectBase
{
    const float Way = 115;
    const float TextHeight = 40;
    const float Outline = 9;

    [Layout] Text text = null!;

    public override void Play(BattleFlyingObjectData data)
    {
        text.Value = ((BattleFlyingTextData)data).text;
        text.Rect.SizeDelta = text.Rect.SizeDelta with { Y = TextHeight };
        // With widest 96 and a preferred width of 111 the scale is 96 / (111 + 9) = 0.8; short
        // words stay at 1.
        text.Rect.LocalScale = new Vector3(MathF.Min(1, widest / (text.PreferredWidth + Outline)), 1, 1);
        base.Play(data);
    }

    protected override IEnumerator CoWaitAnimationComplete()
    {
        var word = (BattleFlyingTextData)data!;
        canvasGroup.Alpha = 0;
        Rect.AnchoredPosition = new Vector2(0, word.offsetY + (word.isUp ? -Way : Way));
        // The rest is split around the release: wait 1 and release 0.3 give 0.3 + 0.7 seconds.
        yield return new Sequence().Append(canvasGroup.FadeTo(1, Const.spf)).Join(Rect.MoveYTo(word.offsetY, 7 * Const.spf).Ease(Ease.OutCubic))
            .Wait(word.waitForReleaseNext).Call(ReleaseNext)
            .Wait(word.wait - word.waitForReleaseNext).Append(canvasGroup.FadeTo(0, 0.1))
            .OnComplete(() => (canvasGroup.Alpha, Rect.AnchoredPosition) = (0, Vector2.Zero));
    }
}
