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
    const float Spacing = 44;

    [Layout] Sprite[] normalDigits = [];
    [Layout] Sprite[] criticalDigits = [];
    [Layout] BattleFlyingDigits digits = null!;

    Routine? coAnimation;
    bool shouldDisappear;

    /// <summary>It has left.</summary>
    public Action<BattleAdditionNumber>? onComplete { get; set; }

    /// <summary>A longer number becomes narrower, never lower.</summary>
    public float widest { get; set; }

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
        Rect.AnchoredPosition = new Vector2(0, Height);
        digits.Show(damage, isLarge ? criticalDigits : normalDigits, Spacing, isLarge ? LargeScale : 1, widest);
        var entrance = new Sequence();
        if (isCritical) entrance.Append(digits.DOBlink());
        else if (isAdditionalAttackDamage) entrance.Wait(6 * Const.spf);
        yield return entrance.Append(digits.digitController.DOBounce());
        while (!shouldDisappear) yield return null;
        var exit = new Sequence().Append(isQuick ? digits.DropDigits() : digits.FadeDigits(Ease.InExpo));
        // The badge stays until all digits have dropped out.
        if (isCritical) exit = isQuick ? exit.Append(digits.FadeBadge(Ease.InQuart)) : exit.Join(digits.FadeBadge(Ease.InQuart));
        yield return exit;
        (shouldDisappear, coAnimation) = (false, null);
        onComplete?.Invoke(this);
    }
}
