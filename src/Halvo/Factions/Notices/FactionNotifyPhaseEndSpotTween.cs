/*
 * Shows how the fight for one spot ended, with the player's side on the left. SetupAsync stores
 * scores and outcome, puts every part back to its starting look and waits for the pictures; it
 * must finish before Show or ShowImmediately, which read those fields. Show builds the animated
 * course out of the two NotifySides, the score gauge and a win or loss ending. ShowImmediately
 * sets the end state directly and also follows a show that was cut short, so a change to how Show
 * ends has to be made there too.
 */
using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One place, the two who fought for it, and whose it is now. The own side stands on the left.</summary>
public sealed class FactionNotifyPhaseEndSpotTween : BaseScript
{
    /// <summary>
    /// Meant for the right emblem; the left one gets the opposite sign, so the two tip in mirrored
    /// directions.
    /// </summary>
    const float FallenTurn = -16;

    static readonly Color fallen = new(0.45f, 0.42f, 0.5f);

    readonly PictureSlot _place = new();

    [Layout] CroppedImage spotBackground = null!;
    [Layout] SceneObject victory = null!;
    [Layout] Text spotName = null!;
    [Layout] UiRect nameRoot = null!;
    [Layout] NotifySide left = null!;
    [Layout] NotifySide right = null!;
    [Layout] FactionNotifyPhaseEndScoreGauge scoreGauge = null!;
    [Layout] UiRect winBurst = null!;
    [Layout] Image winLabelImage = null!;
    [Layout] Image blackImage = null!;
    [Layout] Image loseImage = null!;
    [Layout] Image whiteoutImage = null!;

    long _leftScore, _rightScore;
    bool _isWon;

    NotifySide Loser => _isWon ? right : left;

    public IEnumerator SetupAsync(PhaseWarForScheduleData war)
    {
        var own = MyUserData.Instance!.user.factionId;
        // Entry 1 goes to the left only if it is the player's faction; otherwise the order stays,
        // even when neither entry is his. Any winner but his own faction counts as a loss.
        var (mine, theirs) = war.entries[1].factionId == own ? (war.entries[1], war.entries[0]) : (war.entries[0], war.entries[1]);
        (_leftScore, _rightScore, _isWon) = (mine.score, theirs.score, war.winFactionId == own);
        spotName.Value = war.spot!.spotData!.name;
        left.Setup(mine.factionId, war.defenseFactionId);
        right.Setup(theirs.factionId, war.defenseFactionId);
        scoreGauge.Setup(mine.factionId, theirs.factionId);
        _place.Load(_ => war.spot.spotData.LoadSpotAsync(spotBackground.Object), spotBackground.ReplaceSprite);
        victory.Active = false;
        // The default vector is zero, from which both later grow to full size.
        nameRoot.LocalScale = winBurst.LocalScale = default;
        winLabelImage.Color = loseImage.Color = whiteoutImage.Color = Const.clearWhiteColor;
        blackImage.Color = new Color(0, 0, 0, 0);
        while (_place.isLoading || left.isLoading || right.isLoading) yield return null;
    }

    public Sequence Show()
    {
        var show = new Sequence()
            .Call(static () => SoundData.Play(SoundData.CommonSe.VsShow))
            .Append(nameRoot.ScaleTo(1, 8 * Const.spf).Ease(Ease.OutBack))
            .Join(left.Show()).Join(right.Show())
            .Append(scoreGauge.Show(_leftScore, _rightScore, _leftScore + _rightScore / 2));
        // The ending goes into the same sequence, so it starts only after the gauge has stopped,
        // and one skip covers the whole.
        if (_isWon) AppendWin(show);
        else AppendLoss(show);
        return show.Wait(0.5);
    }

    public void ShowImmediately()
    {
        nameRoot.LocalScale = new(1);
        left.ShowImmediately();
        right.ShowImmediately();
        scoreGauge.ShowImmediately(_leftScore, _rightScore);
        // The skip may have come in the middle of the white flash, which would otherwise stay over
        // the result.
        whiteoutImage.Color = Const.clearWhiteColor;
        victory.Active = _isWon;
        if (_isWon)
        {
            winBurst.LocalScale = winLabelImage.Rect.LocalScale = new(1);
            winLabelImage.Color = Color.White;
        }
        else
        {
            blackImage.Color = new Color(0, 0, 0, 0.7f);
            loseImage.Color = Color.White;
            loseImage.Rect.LocalScale = new(1);
        }
        // Falling a second time does no harm, since Fall sets fixed values instead of adding to
        // them. A win turns the right emblem by -16, a loss the left by 16.
        Loser.Fall(fallen, FallenTurn * (_isWon ? 1 : -1));
    }

    protected override void OnDestroy()
    {
        _place.Dispose();
        base.OnDestroy();
    }

    /// <summary>
    /// The flash reaches full white before the call, so the victory parts and the fallen emblem
    /// appear unseen behind it. The label starts at double size, shrinks slightly too far to 0.95
    /// and settles slowly at 1.
    /// </summary>
    void AppendWin(Sequence show) => show
        .Append(whiteoutImage.FadeTo(1, 4 * Const.spf))
        .Call(() =>
        {
            victory.Active = true;
            Loser.Fall(fallen, FallenTurn);
            BaseScene.PlaySe("se_phase_win");
            winLabelImage.Rect.LocalScale = new(2);
        })
        .Append(whiteoutImage.FadeTo(0, 4 * Const.spf)).Join(winBurst.ScaleTo(1, 8 * Const.spf).Ease(Ease.OutBack))
        .Join(winLabelImage.FadeTo(1, 3 * Const.spf)).Join(winLabelImage.Rect.ScaleTo(0.95f, 4 * Const.spf))
        .Append(winLabelImage.Rect.ScaleTo(1, 20 * Const.spf));

    /// <summary>
    /// Here the dark layer stops at 0.7, so the emblem is seen to fall. The label appears at once
    /// at double size and bounces over 0.85 and 1.1 to 1.
    /// </summary>
    void AppendLoss(Sequence show) => show
        .Append(blackImage.FadeTo(0.7f, 7 * Const.spf)).Wait(6 * Const.spf)
        .Call(() =>
        {
            Loser.Fall(fallen, -FallenTurn);
            BaseScene.PlaySe("se_phase_lose");
            loseImage.Color = Color.White;
            loseImage.Rect.LocalScale = new(2);
        })
        .Append(loseImage.Rect.ScaleTo(0.85f, 3 * Const.spf)).Append(loseImage.Rect.ScaleTo(1.1f, 2 * Const.spf)).Append(loseImage.Rect.ScaleTo(1, 4 * Const.spf)).Wait(10 * Const.spf);
}

/// <summary>An emblem with what its side fought for. The loser's tips over and cracks.</summary>
public sealed class NotifySide : BaseScript
{
    readonly PictureSlot _picture = new();

    [Layout] Image emblem = null!;
    [Layout] SceneObject crack = null!;
    [Layout] Image spotLabel = null!;
    [Layout] Sprite defenceSprite = null!;
    [Layout] Sprite recaptureSprite = null!;

    public bool isLoading => _picture.isLoading;

    /// <param name="defenceFactionId">Nobody defends a place that was free.</param>
    public void Setup(int factionId, int? defenceFactionId)
    {
        // The same side serves one war after another, so colour, turn and crack left by Fall must
        // be undone first. Scale zero keeps it unseen until Show.
        crack.Active = false;
        Rect.LocalScale = default;
        emblem.Color = Color.White;
        emblem.Object.Placement.LocalAngles = default;
        spotLabel.Object.Active = defenceFactionId != null;
        // If faction 3 defends, side 3 gets the defence label and side 5 the recapture label. With
        // no defender the comparison picks recapture too, but the label was switched off above.
        spotLabel.Sprite = defenceFactionId == factionId ? defenceSprite : recaptureSprite;
        _picture.LoadInto(emblem, token => FactionData.LoadFactionEmblemAsync(Object, factionId, FactionData.FactionEmblemType.Size200x200, token));
    }

    public Tween Show() => Rect.ScaleTo(1, 8 * Const.spf).Ease(Ease.OutBack);

    public void ShowImmediately() => Rect.LocalScale = new(1);

    public void Fall(Color colour, float turn)
    {
        emblem.Color = colour;
        emblem.Object.Placement.LocalAngles = new(0, 0, turn);
        crack.Active = true;
    }

    protected override void OnDestroy()
    {
        _picture.Dispose();
        base.OnDestroy();
    }
}

/// <summary>Both scores run up together to the middle, then part.</summary>
public sealed class FactionNotifyPhaseEndScoreGauge : BaseScript
{
    [Layout] CanvasGroup group = null!;
    [Layout] Image leftGaugeImage = null!;
    [Layout] Image rightGaugeImage = null!;
    [Layout] UiRect barImage = null!;
    [Layout] Text leftScoreText = null!;
    [Layout] Text rightScoreText = null!;
    [Layout] Text leftFactionName = null!;
    [Layout] Text rightFactionName = null!;

    public void Setup(int leftFactionId, int rightFactionId)
    {
        leftFactionName.Value = FactionData.GetName(leftFactionId);
        rightFactionName.Value = FactionData.GetName(rightFactionId);
        leftGaugeImage.Color = FactionData.GetToneColor(leftFactionId);
        rightGaugeImage.Color = FactionData.GetToneColor(rightFactionId);
        group.Alpha = 0;
        // Clears the figures and gauges of the war before, while the group is still transparent.
        SetScoreUp(0, 0);
    }

    /// <summary>
    /// With left 600, right 400 and middle 500, both texts climb from 0 to 500 while each gauge
    /// fills to a half. After a short rest they part: halfway they read 550 and 450, at the end 600
    /// and 400.
    /// </summary>
    public Sequence Show(long left, long right, long middle) => new Sequence()
        .Append(group.FadeTo(1, 2 * Const.spf))
        .Call(static () => BaseScene.PlaySe("se_phase_gage"))
        .Append(Run(part => SetScoreUp(part, (long)(middle * part)), 6)).Wait(6 * Const.spf)
        .Append(Run(part => SetScore((long)(middle + (left - middle) * part), (long)(middle + (right - middle) * part)), 6));

    public void ShowImmediately(long left, long right)
    {
        group.Alpha = 1;
        SetScore(left, right);
    }

    protected override void Format()
    {
        // The gauge sound is started by name in Show and stopped by the same name here, so both
        // must change together.
        SoundManager.Current?.StopSe("se_phase_gage");
        base.Format();
    }

    /// <summary>
    /// Each call has its own part, which the tween drives from 0 to 1 and hands to set at every
    /// step. The callers work out their scores from it.
    /// </summary>
    static Tween Run(System.Action<float> set, int frames)
    {
        var part = 0f;
        return Tweens.To(() => part, value => set(part = value), 1, frames * Const.spf);
    }

    void SetScoreUp(float part, long score)
    {
        // Half of part for each side means the two gauges just meet when part reaches 1, with the
        // bar at the centre.
        leftGaugeImage.Fill = rightGaugeImage.Fill = part / 2;
        ShowBar(part / 2);
        Write(score, score);
    }

    void SetScore(long left, long right)
    {
        // The two fills always add up to 1, so the gauges touch at the bar wherever the share puts
        // it.
        var share = BattleResultSpotBoard.FindShare(left, right);
        (leftGaugeImage.Fill, rightGaugeImage.Fill) = (share, 1 - share);
        ShowBar(share);
        Write(left, right);
    }

    /// <summary>
    /// Measured from the centre: at a width of 400, a share of 0.6 puts the bar at 40 and a share
    /// of 0.5 at 0.
    /// </summary>
    void ShowBar(float share) => barImage.X = leftGaugeImage.Rect.Width * (share - 0.5f);

    void Write(long left, long right) => (leftScoreText.Value, rightScoreText.Value) = ($"{left:#,0}", $"{right:#,0}");
}
