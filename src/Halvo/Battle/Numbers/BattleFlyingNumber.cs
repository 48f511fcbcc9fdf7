/*
 * Plays one damage or healing number: the digits bounce, a critical badge may blink beside them,
 * and all of it fades. The controller sets widest and calls Play, which runs the coroutine here. A
 * queued number lets the next one start after its bounce, long before it has faded itself.
 */
using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Damage or healing.</summary>
public sealed class BattleFlyingNumber : BattleFlyingObjectBase
{
    const float Height = 30;
    const float Spacing = 40;
    const float DigitScale = 0.8f;

    /// <summary>Of a cell, also when nobody stands beside him.</summary>
    const float CellWidth = 112;

    [Layout] Sprite[] damageDigits = [];
    [Layout] Sprite[] healDigits = [];
    [Layout] BattleFlyingDigits digits = null!;

    protected override IEnumerator CoWaitAnimationComplete()
    {
        var number = (BattleFlyingNumberData)data!;
        Rect.AnchoredPosition = new(0, Height);
        canvasGroup.Alpha = 1;
        // Three digits need 3 * 40 = 120 and are squeezed to 112, or to 96 when the controller has
        // set that as widest.
        digits.Show(number.amount, number.isDamage ? damageDigits : healDigits, Spacing, 1, MathF.Min(CellWidth, widest));
        digits.digitController.scale = DigitScale;
        var show = new Sequence().Append(digits.digitController.DOBounce());
        if (number.isWaitPrevious) show.Call(ReleaseNext);
        // A critical heal gets no badge.
        var hasBadge = number is { isDamage: true, isCritical: true };
        if (hasBadge) show.Join(new Sequence().Wait(3 * Const.spf).Append(digits.DOBlink()));
        show.Append(digits.FadeDigits(number.isDamage ? Ease.InExpo : Ease.OutQuad));
        if (hasBadge) show.Join(digits.FadeBadge(Ease.InExpo));
        yield return show.OnComplete(() => canvasGroup.Alpha = 0);
    }
}
