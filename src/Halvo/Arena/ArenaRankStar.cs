using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A star of an arena rank: lit, or only its place.</summary>
public sealed class ArenaRankStar : Component, IUiComponent
{
    const double DropSeconds = 10 * Const.spf;

    [Layout] Image star = null!;

    CanvasGroup? _canvasGroup;

    public CanvasGroup canvasGroup => _canvasGroup ??= Object.GetOrAdd<CanvasGroup>();

    public void Setup(bool isEnable)
    {
        Reset();
        star.Enabled = isEnable;
    }

    /// <summary>It falls out of its place.</summary>
    public void PlayDropAnimation(double delay)
    {
        Reset();
        star.FadeTo(0, DropSeconds).Delay(delay);
        star.Rect.MoveYTo(-20, DropSeconds).Delay(delay);
    }

    void Reset()
    {
        Tweens.Kill(star);
        Tweens.Kill(star.Rect);
        star.Rect.AnchoredPosition = Vector2.Zero;
        star.Color = Color.White;
    }
}
