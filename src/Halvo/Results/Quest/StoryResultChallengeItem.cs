using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One goal: its star is there already, comes flying now, or is still missing.</summary>
public sealed class StoryResultChallengeItem : BaseScript
{
    [Layout] Image star = null!;
    [Layout] Image effectStar = null!;
    [Layout] BattleKnockOutHitEffect hitEffect = null!;
    [Layout] Text description = null!;

    /// <summary>What only a star of today has: rays and the word.</summary>
    [Layout] SceneObject[] news = [];

    /// <summary>Wears the colour of a star of today.</summary>
    [Layout] Image plate = null!;

    public bool isFirstClear { get; private set; }

    public bool isChallengeCleared { get; private set; }

    public void SetChallengeData(string text, bool isFirstClear, bool isChallengeCleared)
    {
        (this.isFirstClear, this.isChallengeCleared) = (isFirstClear, isChallengeCleared);
        description.Value = text;
        star.Enabled = isChallengeCleared && !isFirstClear;
        effectStar.Object.Active = hitEffect.Object.Active = false;
        ShowNews(false);
    }

    /// <param name="row">The box with the gift opens along.</param>
    public Sequence PlayStarAnimation(double delay, BattleResultItemListItem? row)
    {
        const double FlySeconds = 5 * Const.spf;
        effectStar.Object.Active = true;
        (effectStar.Enabled, star.Enabled) = (false, false);
        effectStar.Rect.LocalScale = new Vector3(4);
        hitEffect.Object.Active = false;
        var sequence = new Sequence();
        if (row != null) sequence.Insert(delay, row.Open());
        var start = delay + (row != null ? 0.2 : 0);
        sequence.Insert(start, () => effectStar.Enabled = true).Insert(start, effectStar.Rect.ScaleTo(1, FlySeconds));
        return sequence.Insert(delay + (row != null ? 0.5 : FlySeconds), () =>
        {
            hitEffect.Object.Active = true;
            hitEffect.Play();
            BaseScene.PlaySe("se_limit_break_star");
            Land();
        });
    }

    public void CompleteStarAnimation()
    {
        hitEffect.Object.Active = false;
        Land();
    }

    void Land()
    {
        star.Enabled = isChallengeCleared;
        effectStar.Object.Active = false;
        ShowNews(isChallengeCleared && isFirstClear);
    }

    void ShowNews(bool isNew)
    {
        foreach (var part in news) part.Active = isNew;
        plate.Color = isNew ? HouseColours.Yellow : Color.White;
    }
}
