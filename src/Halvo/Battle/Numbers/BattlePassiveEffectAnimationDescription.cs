/*
 * Announces gear effects in the order in which they were reported. Invoke puts them in a queue and
 * starts one coroutine, which empties it: first the picture and the invoke text, then, if a count
 * is given, the countdown or break text. The texts are moved and faded by Pop, which does not hold
 * up the coroutine.
 */
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A small banner that tells, one after the other, which gear has worked and how often it still will.</summary>
public sealed class BattlePassiveEffectAnimationDescription : Component, IUiComponent
{
    const float FirstWait = 0.5f;
    const float Step = 0.4f;
    const float Way = 80;

    [Layout] Sprite? poisonSprite = null;
    [Layout] Image effectImage = null!;
    [Layout] HalvoDigitController digitController = null!;
    [Layout] CanvasGroup invokeText = null!;
    [Layout] CanvasGroup countDownText = null!;
    [Layout] CanvasGroup breakText = null!;

    readonly Queue<PassiveEffectData> passiveEffectQueue = [];
    Sprite? usualSprite;
    Routine? coInvoke;

    public void Invoke(PassiveEffectData data)
    {
        passiveEffectQueue.Enqueue(data);
        // A running coroutine picks up the new entry itself, without a second FirstWait; a new one
        // starts only if there is none or the last is done.
        if (coInvoke is not { Done: false }) coInvoke = StartRoutine(CoPlayInvokeAnimation());
    }

    protected override void OnCreate()
    {
        // Kept because the poison sprite replaces it and a later effect needs it back.
        usualSprite = effectImage.Sprite;
        invokeText.Alpha = countDownText.Alpha = breakText.Alpha = 0;
    }

    IEnumerator CoPlayInvokeAnimation()
    {
        yield return new UserWait(FirstWait);
        while (passiveEffectQueue.TryDequeue(out var data))
        {
            effectImage.ReplaceSprite(data.type is PassiveEffect.Type.NullifyDamageOverTime or PassiveEffect.Type.NullifyKnockback ? poisonSprite : usualSprite);
            Pop(invokeText);
            yield return new UserWait(Step);
            // Without a count the second text and its wait are left out.
            if (data.count is not { } count) continue;
            if (count >= 2) digitController.number = count;
            // A count of 3 shows the digits; 1 or less shows the break text and leaves the digits
            // untouched.
            Pop(count < 2 ? breakText : countDownText);
            yield return new UserWait(Step);
        }
    }

    /// <summary>
    /// Takes 0.2 + 0.2 + 0.2 = 0.6 seconds, longer than Step, so the next text comes up while this
    /// one fades.
    /// </summary>
    static void Pop(CanvasGroup text)
    {
        text.Alpha = 0;
        text.Rect.AnchoredPosition = Vector2.Zero;
        new Sequence().Append(text.FadeTo(1, 0)).Append(text.Rect.MoveYTo(Way, 0.2)).Wait(0.2).Append(text.FadeTo(0, 0.2))
            .OnComplete(() => text.Rect.AnchoredPosition = Vector2.Zero);
    }
}
