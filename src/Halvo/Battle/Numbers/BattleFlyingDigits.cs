using Engine;

namespace Halvo;

/// <summary>The digits of a flying number, and the badge of a critical hit beside them.</summary>
public sealed class BattleFlyingDigits : Component, IUiComponent
{
    const float FadeSeconds = 30 * Const.spf;

    [Layout] CanvasGroup digitContainer = null!;
    [Layout] RowLayout digitLayout = null!;
    [Layout] CanvasGroup criticalContainer = null!;
    [Layout] BattleCriticalAnimationController criticalAnimationController = null!;

    [Layout] public BattleAnimationDigitController digitController { get; private set; } = null!;

    public float spacing
    {
        set => digitLayout.Spacing = value;
    }

    public void Show(int number, Sprite[] style, bool hasBadge)
    {
        digitController.SetCustomStyle(style);
        digitController.number = number;
        (digitContainer.Alpha, criticalContainer.Alpha) = (1, hasBadge ? 1 : 0);
    }

    /// <summary>The badge flashes.</summary>
    public Sequence DOBlink() => new Sequence().Call(() => criticalContainer.Alpha = 1).Join(criticalAnimationController.DOBlink());

    public Tween FadeDigits(Ease ease) => digitContainer.FadeTo(0, FadeSeconds).Ease(ease);

    public Tween FadeBadge(Ease ease) => criticalContainer.FadeTo(0, FadeSeconds).Ease(ease);

    /// <summary>The digits drop out, one after the other.</summary>
    public Sequence DropDigits() => new Sequence().Append(digitController.DOFall()).Call(() => digitContainer.Alpha = 0);
}
