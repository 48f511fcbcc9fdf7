using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One gain on its way into the total.</summary>
public sealed class BattleScoreAction : Component, IUiComponent
{
    const float OutsideX = 300;

    [Layout] UiRect animationRoot = null!;
    [Layout] Graphic plate = null!;
    [Layout] Text label = null!;
    [Layout] Text number = null!;

    Sequence? seq;

    public BattleScoreTotal.ScoreType scoreType { get; private set; }

    public int score { get; private set; }

    public bool IsPlaying() => seq != null;

    public void Setup(BattleScoreTotal.ScoreType scoreType, int score)
    {
        (this.scoreType, this.score) = (scoreType, score);
        label.Value = BattleScoreTotal.GetScoreTypeLabel(scoreType);
        plate.Color = BattleScoreTotal.GetScoreTypeColor(scoreType);
        number.Value = string.Format(Const.ThreeDigitCommaFormat, score);
    }

    public void SlideIn(float wait)
    {
        if (IsPlaying()) return;
        animationRoot.AnchoredPosition = new Vector2(OutsideX, 0);
        Run(new Sequence().Append(animationRoot.MoveTo(0, 0, 0.25).Ease(Ease.OutBack)).Wait(wait), null);
    }

    public void SlideUp(float anchoredPosY, float duration, Action? onComplete)
    {
        if (!IsPlaying()) Run(new Sequence().Append(Rect.MoveYTo(anchoredPosY, duration).Ease(Ease.InCubic)), onComplete);
    }

    void Run(Sequence sequence, Action? onComplete)
    {
        seq = sequence;
        sequence.OnComplete(() =>
        {
            seq = null;
            onComplete?.Invoke();
        });
    }
}
