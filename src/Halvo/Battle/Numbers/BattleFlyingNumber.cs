using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Damage or healing.</summary>
public sealed class BattleFlyingNumber : BattleFlyingObjectBase
{
    const float Height = 30;
    const float Spacing = 40;
    const float DigitScale = 0.8f;
    const float FadeSeconds = 30 * Const.spf;

    [Layout] Sprite[] damageDigits = [];
    [Layout] Sprite[] healDigits = [];
    [Layout] CanvasGroup digitContainer = null!;
    [Layout] RowLayout digitLayout = null!;
    [Layout] BattleAnimationDigitController digitController = null!;
    [Layout] CanvasGroup criticalContainer = null!;
    [Layout] BattleCriticalAnimationController criticalAnimationController = null!;

    protected override IEnumerator CoWaitAnimationComplete()
    {
        var number = (BattleFlyingNumberData)data!;
        Rect.AnchoredPosition = new(0, Height);
        (canvasGroup.Alpha, criticalContainer.Alpha, digitContainer.Alpha, digitLayout.Spacing) = (1, 0, 1, Spacing);
        digitController.SetCustomStyle(number.isDamage ? damageDigits : healDigits);
        digitController.number = number.amount;
        digitController.scale = DigitScale;
        var show = new Sequence().Append(digitController.DOBounce());
        if (number.isWaitPrevious) show.Call(ReleaseNext);
        if (number is { isDamage: true, isCritical: true })
            show.Join(new Sequence().Wait(3 * Const.spf).Call(() => criticalContainer.Alpha = 1).Join(criticalAnimationController.DOBlink()));
        show.Append(digitContainer.FadeTo(0, FadeSeconds).Ease(number.isDamage ? Ease.InExpo : Ease.OutQuad));
        if (number.isDamage) show.Join(criticalContainer.FadeTo(0, FadeSeconds).Ease(Ease.InExpo));
        yield return show.OnComplete(() => canvasGroup.Alpha = 0);
    }
}
