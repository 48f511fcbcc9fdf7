using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>What somebody at the side has added to an attack.</summary>
public sealed class BattleFlyingAdditionalAttackNumber : BattleFlyingObjectBase
{
    const float Aside = 70;
    const float Below = -115;
    const float TextHeight = 40;

    [Layout] Text text = null!;

    public override void Play(BattleFlyingObjectData data)
    {
        text.Value = ((BattleFlyingAdditionalAttackNumberData)data).text;
        text.Rect.SizeDelta = text.Rect.SizeDelta with { Y = TextHeight };
        base.Play(data);
    }

    protected override IEnumerator CoWaitAnimationComplete()
    {
        var toLeft = ((BattleFlyingAdditionalAttackNumberData)data!).isToLeftTrueOrToRightFalse;
        canvasGroup.Alpha = 0;
        // An attack to the left comes from the right.
        Rect.AnchoredPosition = new Vector2(toLeft ? Aside : -Aside, Below);
        yield return new Sequence().Append(canvasGroup.FadeTo(1, Const.spf)).Append(Rect.MoveYTo(0, 7 * Const.spf).Ease(Ease.OutBack))
            .Wait(15 * Const.spf).Append(canvasGroup.FadeTo(0, 0.1))
            .OnComplete(() => (canvasGroup.Alpha, Rect.AnchoredPosition) = (0, Vector2.Zero));
    }
}
