using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The digits of a flying number, and the badge of a critical hit beside them.</summary>
public sealed class BattleFlyingDigits : Component, IUiComponent
{
    const float FadeSeconds = 30 * Const.spf;
    const float BadgeRoom = 24;

    [Layout] CanvasGroup digitContainer = null!;
    [Layout] RowLayout digitLayout = null!;
    [Layout] CanvasGroup criticalContainer = null!;
    [Layout] BattleCriticalAnimationController criticalAnimationController = null!;

    [Layout] public BattleAnimationDigitController digitController { get; private set; } = null!;

    /// <param name="spacing">From digit to digit.</param>
    /// <param name="scale">Of the whole number.</param>
    /// <param name="widest">A longer number becomes narrower, never lower.</param>
    public void Show(int number, Sprite[] style, float spacing, float scale, float widest = float.MaxValue)
    {
        digitLayout.Spacing = spacing;
        digitController.SetCustomStyle(style);
        digitController.number = number;
        (digitContainer.Alpha, criticalContainer.Alpha) = (1, 0);
        var shown = 0;
        foreach (var digit in digitController.digitObjects)
            if (digit.Object.Active) shown++;
        var whole = shown * spacing * scale;
        var width = Math.Min(whole, widest);
        digitController.Rect.LocalScale = new Vector3(scale * width / whole, scale, 1);
        criticalAnimationController.Rect.X = -(width / 2 + BadgeRoom);
    }

    /// <summary>The badge flashes.</summary>
    public Sequence DOBlink() => new Sequence().Call(() => criticalContainer.Alpha = 1).Join(criticalAnimationController.DOBlink());

    public Tween FadeDigits(Ease ease) => digitContainer.FadeTo(0, FadeSeconds).Ease(ease);

    public Tween FadeBadge(Ease ease) => criticalContainer.FadeTo(0, FadeSeconds).Ease(ease);

    /// <summary>The digits drop out, one after the other.</summary>
    public Sequence DropDigits() => new Sequence().Append(digitController.DOFall()).Call(() => digitContainer.Alpha = 0);
}
