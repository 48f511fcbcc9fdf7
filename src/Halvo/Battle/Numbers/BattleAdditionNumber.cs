using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The sum of an attack's hits so far. It stays until the next hit brings another one.</summary>
public sealed class BattleAdditionNumber : Component, IUiComponent
{
    const float Height = 30;
    const float LargeScale = 1.5f;
    const float FadeSeconds = 30 * Const.spf;

    [Layout] Sprite[] normalDigits = [];
    [Layout] Sprite[] criticalDigits = [];
    [Layout] CanvasGroup digitContainer = null!;
    [Layout] BattleAnimationDigitController digitController = null!;
    [Layout] CanvasGroup criticalContainer = null!;
    [Layout] BattleCriticalAnimationController criticalAnimationController = null!;

    Routine? coAnimation;
    bool shouldDisappear;

    /// <summary>It has left.</summary>
    public Action<BattleAdditionNumber>? onComplete { get; set; }

    /// <param name="isLastOne">Fades slowly in the end; the others make room.</param>
    public void Appear(int curDamage, bool isCritical, bool isAdditionalAttackDamage, bool isLastOne)
    {
        shouldDisappear = false;
        coAnimation?.Stop();
        coAnimation = StartRoutine(CoAnimation(curDamage, isCritical, isAdditionalAttackDamage, !isLastOne));
    }

    /// <summary>As soon as it has come in.</summary>
    public void Disappear() => shouldDisappear = true;

    IEnumerator CoAnimation(int damage, bool isCritical, bool isAdditionalAttackDamage, bool isQuick)
    {
        var isLarge = isCritical || isAdditionalAttackDamage;
        digitController.SetCustomStyle(isLarge ? criticalDigits : normalDigits);
        digitController.Rect.LocalScale = new Vector3(isLarge ? LargeScale : 1, isLarge ? LargeScale : 1, 1);
        Rect.AnchoredPosition = new Vector2(0, Height);
        digitController.number = damage;
        (digitContainer.Alpha, criticalContainer.Alpha) = (1, isCritical ? 1 : 0);
        var entrance = new Sequence();
        if (isCritical) entrance.Append(criticalAnimationController.DOBlink());
        else if (isAdditionalAttackDamage) entrance.Wait(6 * Const.spf);
        yield return entrance.Append(digitController.DOBounce());
        while (!shouldDisappear) yield return null;
        yield return Leave(isQuick, isCritical);
        (shouldDisappear, coAnimation) = (false, null);
        onComplete?.Invoke(this);
    }

    Sequence Leave(bool isQuick, bool isCritical)
    {
        var exit = new Sequence();
        if (isQuick) exit.Append(digitController.DOFall()).Call(() => digitContainer.Alpha = 0);
        else exit.Append(digitContainer.FadeTo(0, FadeSeconds).Ease(Ease.InExpo));
        return isCritical ? exit.Join(criticalContainer.FadeTo(0, FadeSeconds).Ease(Ease.InQuart)) : exit;
    }
}
