/*
 * Shows how the points of both factions at one spot have moved. Setup works out the gauge before
 * and after the fight from the final points and the gain. AppendShow runs the own number and the
 * gauge together, then lets the gain rise and counts what each side has won. ShowEnd sets the
 * final state. The gauge and its border are moved together by ShowShare, which also remembers the
 * share as the start of the tween.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the fight has changed between the two factions.</summary>
public sealed class BattleResultSpotBoard : SkippableBoard
{
    [Layout] Text spotName = null!;
    [Layout] BattleResultSpotSide ally = null!;
    [Layout] BattleResultSpotSide opponent = null!;
    [Layout] Image allyGround = null!;
    [Layout] Image opponentGround = null!;
    [Layout] Image gauge = null!;
    [Layout] Image opponentGauge = null!;
    [Layout] UiRect border = null!;
    [Layout] UiRect gain = null!;
    [Layout] Text gainText = null!;

    /// <summary>
    /// Own shares from 0 to 1. With 600 points, 100 of them just won, against 400, the gauge goes
    /// from 500/900, about 0.56, to 600/1000, which is 0.6.
    /// </summary>
    float _before, _after, _shown;

    /// <summary>The own part of the gauge.</summary>
    public static float FindShare(long ally, long opponent) => ally <= 0 && opponent <= 0 ? 0.5f : ally <= 0 ? 0 : opponent <= 0 ? 1 : (float)(ally / (double)(ally + opponent));

    protected override bool goesOnAtOnce => true;

    public void Setup(BattlePostInfoResponse info, Action onCountupComplete)
    {
        Expect(onCountupComplete);
        var (own, other) = (info.situation.ally, info.situation.opponent);
        spotName.Value = info.spot.spotData?.name ?? "";
        // The answer holds the points after the fight, so the start is found by taking the gain
        // off.
        ally.Setup(own.factionId, own.score - info.acquiredMyFactionScore, own.score, info.acquiredMyFactionScore);
        // Start and end are the same, so the opponent's number stands still; what it has won is
        // seen only in its own counter.
        opponent.Setup(other.factionId, other.score, other.score, info.acquiredOpponentFactionScore);
        allyGround.Color = FactionData.GetToneColor(own.factionId).WithAlpha(0.6f);
        opponentGround.Color = Color.Lerp(FactionData.GetToneColor(other.factionId), Color.Parse("#1B0B2E"), 0.3f).WithAlpha(0.82f);
        gauge.Color = FactionData.GetToneColor(own.factionId);
        opponentGauge.Color = FactionData.GetToneColor(other.factionId);
        // Equal points light neither side.
        ally.SetLeading(own.score > other.score);
        opponent.SetLeading(own.score < other.score);
        (_before, _after) = (FindShare(own.score - info.acquiredMyFactionScore, other.score), FindShare(own.score, other.score));
        gainText.Value = $"+{info.acquiredMyFactionScore:#,0}";
        gain.Object.Active = false;
        ShowShare(_before);
    }

    protected override void AppendShow(Sequence show)
    {
        // The easing carries the gauge a little past its end and back, so ShowShare gets values
        // beyond _after for a moment.
        show.Wait(1).Call(StartCounting).Append(ally.score.Countup(0.4)).Join(gauge.TweenTo(_ => _shown, (_, share) => ShowShare(share), _after, 0.6).Ease(Ease.OutBack)).Call(() =>
        {
            StopCounting();
            BaseScene.PlaySe("se_battle_cb");
            gain.Object.Active = true;
            // Out of the gauge, and not into the number above.
            gain.Y = -40;
            // Runs beside the show and not in it, so the counters that follow don't wait for it.
            gain.MoveYTo(6, 1.2).Ease(Ease.OutCubic);
        }).Append(ally.gained.Countup(0.3)).Join(opponent.gained.Countup(0.3)).Wait(1);
    }

    protected override void ShowEnd()
    {
        ShowShare(_after);
        // The gain belongs to the moving part and is not seen in the end state.
        gain.Object.Active = false;
        ally.Complete();
        opponent.Complete();
    }

    void ShowShare(float share)
    {
        _shown = share;
        gauge.Fill = share;
        // Measured from the middle of the gauge: at a width of 400, a share of 0.6 puts the border
        // 40 to the right, and 0.5 puts it at 0.
        border.X = gauge.Rect.Width * (share - 0.5f);
    }
}

/// <summary>One faction with its points at this place, and what it has just won.</summary>
public sealed class BattleResultSpotSide : BaseScript
{
    /// <summary>
    /// Holds the emblem's loading for as long as this object lives, and is disposed in OnDestroy.
    /// </summary>
    readonly PictureSlot _picture = new();

    [Layout] Image emblem = null!;
    [Layout] Text factionName = null!;
    [Layout] Image namePlate = null!;
    [Layout] SceneObject light = null!;
    [Layout] public CountupScore score { get; private set; } = null!;
    [Layout] public CountupScore gained { get; private set; } = null!;

    public void Setup(int factionId, long before, long after, long won)
    {
        // The emblem arrives through the callback, while name, colour and numbers are set at once.
        _picture.Load(token => FactionData.LoadFactionEmblemAsync(emblem.Object, factionId, FactionData.FactionEmblemType.Size200x200, token), sprite => emblem.ReplaceSprite(sprite));
        factionName.Value = FactionData.GetName(factionId);
        namePlate.Color = FactionData.GetToneColor(factionId);
        score.SetScore(before, after);
        // Given one value, the counter starts from 0.
        gained.SetScore(won);
    }

    public void SetLeading(bool isLeading) => light.Active = isLeading;

    public void Complete()
    {
        score.CountupComplete();
        gained.CountupComplete();
    }

    protected override void OnDestroy()
    {
        _picture.Dispose();
        base.OnDestroy();
    }
}
