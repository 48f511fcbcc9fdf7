using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The goals of a scenario: their stars, and the gift for all of them.</summary>
public sealed class BattlePveResultChallengeManager : BaseScript
{
    [Layout] StoryResultChallengeItem[] items = [];
    [Layout] StoryResultChallengeClearedPopupContent clearedPopupTemplate = null!;
    [Layout] Image completeLabel = null!;
    [Layout] Image completeBg = null!;
    [Layout] Image completeItemBg = null!;
    [Layout] Image[] completeBgLines = [];
    [Layout] BattlePveResultCompleteItem completeItem = null!;

    StoryResultBaseParam? _param;

    IEnumerable<StoryResultChallengeItem> Shown => items.Where(static item => item.Object.Active);

    public void Setup(StoryResultBaseParam param)
    {
        _param = param;
        HideBanner();
        var late = new List<ProductDataWithAmount>();
        for (var i = 0; i < items.Length; i++)
        {
            var (challenge, result) = param.GetChallenge(i + 1);
            items[i].Object.Active = challenge != null;
            if (challenge == null) continue;
            items[i].SetChallengeData(challenge.description, result?.isFirstClear == true, result?.isCleared == true);
            if (result is { isFirstClear: true, isCleared: false }) late.Add(challenge.productDataWithAmount);
        }
        if (late.Count > 0) clearedPopupTemplate.Open(new StoryResultChallengeClearedPopupContentParam(late));
    }

    /// <param name="rows">The boxes with the gifts for the goals, in order.</param>
    public void AppendStarAnimation(Sequence sequence, List<BattleResultItemListItem> rows)
    {
        var won = Shown.Where(static item => item is { isChallengeCleared: true, isFirstClear: true }).ToList();
        var start = sequence.End;
        for (var i = 0; i < won.Count; i++) sequence.Insert(start, won[i].PlayStarAnimation(i * 3 * Const.spf, i < rows.Count ? rows[i] : null));
        if (won.Count > 0 && Shown.All(static item => item.isChallengeCleared) && _param?.iStoryMasterData?.completeChallengeData is { } complete) AppendBanner(sequence, complete.productDataWithAmount);
    }

    public void CompleteStarAnimation()
    {
        foreach (var item in Shown) item.CompleteStarAnimation();
        HideBanner();
    }

    void AppendBanner(Sequence sequence, ProductDataWithAmount gift)
    {
        const double Spf = Const.spf;
        completeItem.SetData(gift);
        var start = sequence.End;
        sequence
            .Insert(start, () => completeBg.Object.Active = completeItemBg.Enabled = true)
            // They edge the band, and come with it.
            .Insert(start + 15 * Spf, () =>
            {
                foreach (var line in completeBgLines) line.Enabled = true;
            })
            .Insert(start + 15 * Spf, completeItemBg.Rect.MoveXTo(0, 3 * Spf)).Insert(start + 15 * Spf, completeBg.FadeTo(0.5f, 3 * Spf))
            .Insert(start + 28 * Spf, completeLabel.FadeTo(1, 3 * Spf)).Insert(start + 28 * Spf, completeLabel.Rect.MoveYTo(0, 3 * Spf)).Insert(start + 28 * Spf, completeItem.ShowSequence());
        var end = start + 86 * Spf;
        foreach (var image in new[] { completeItemBg, completeBg, completeLabel }.Concat(completeBgLines)) sequence.Insert(end, image.FadeTo(0, 10 * Spf));
        sequence.Insert(end, completeItem.HideSequence(10 * Spf)).Insert(end + 10 * Spf, HideBanner);
    }

    void HideBanner()
    {
        completeLabel.Color = Color.White.WithAlpha(0);
        completeLabel.Rect.AnchoredPosition = new Vector2(0, -30);
        completeBg.Object.Active = completeItemBg.Enabled = false;
        foreach (var line in completeBgLines) line.Enabled = false;
        completeItem.Hide();
    }
}
