using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The bill of a war: two factions, the place they fight for, how it stands and when it goes on.</summary>
public sealed class ScheduleListItem : ResizableScrollListItem<ScheduleListData>
{
    const float GaugeWidth = 440;

    static readonly Vector2 contentSize = new(836, 196);
    static readonly Color lost = new(0.5f, 0.5f, 0.5f);
    static readonly Color behind = Color.Parse("#C9B8F0");

    /// <summary>The bars by the numbers of the factions: lighter than the bills.</summary>
    static readonly Color[] gaugeColors = [.. new[] { "#8FE66A", "#FF7F5C", "#55CCFF", "#FFF08A", "#C9A0FF" }.Select(Color.Parse)];

    [Layout] Image rim = null!;
    [Layout] UiRect leftHalf = null!;
    [Layout] UiRect rightHalf = null!;
    [Layout] Image leftBill = null!;
    [Layout] Image rightBill = null!;

    /// <summary>The halves of the bill by the numbers of the factions.</summary>
    [Layout] Sprite[] leftSprites = [];

    [Layout] Sprite[] rightSprites = [];
    [Layout] SceneObject leftEmblemRoot = null!;
    [Layout] SceneObject rightEmblemRoot = null!;
    [Layout] ColorTintGroup leftTint = null!;
    [Layout] ColorTintGroup rightTint = null!;
    [Layout] Text leftName = null!;
    [Layout] Text rightName = null!;
    [Layout] Text leftScore = null!;
    [Layout] Text rightScore = null!;
    [Layout] Text leftRole = null!;
    [Layout] Text rightRole = null!;
    [Layout] Text leftState = null!;
    [Layout] Text rightState = null!;
    [Layout] Image spotPlate = null!;
    [Layout] Sprite ownPlate = null!;
    [Layout] Sprite otherPlate = null!;
    [Layout] Text spotName = null!;
    [Layout] SceneObject gauge = null!;
    [Layout] Image leftGauge = null!;
    [Layout] Image rightGauge = null!;
    [Layout] SceneObject balloon = null!;
    [Layout] List<Text> times = [];

    Symbol? leftEmblem;
    Symbol? rightEmblem;

    public override Vector2 OnUpdateSize() => contentSize;

    public void Clash(double delay)
    {
        (leftHalf.X, rightHalf.X) = (-1136, 1136);
        new Sequence().Wait(delay).Append(leftHalf.MoveTo(0, leftHalf.Y, 0.22).Ease(Ease.InCubic)).Join(rightHalf.MoveTo(0, rightHalf.Y, 0.22).Ease(Ease.InCubic))
            .Append(leftHalf.MoveTo(-4, leftHalf.Y, 0.04)).Join(rightHalf.MoveTo(4, rightHalf.Y, 0.04))
            .Append(leftHalf.MoveTo(0, leftHalf.Y, 0.04)).Join(rightHalf.MoveTo(0, rightHalf.Y, 0.04));
    }

    protected internal override void OnDidUpdateData()
    {
        var (row, now) = (data!, DateTimeUtil.Now);
        var (left, right) = row.GetSides();
        leftBill.Sprite = leftSprites[left.factionId - 1];
        rightBill.Sprite = rightSprites[right.factionId - 1];
        (leftEmblem ??= Symbol.Create(leftEmblemRoot)).Setup(left.factionId, FactionData.FactionEmblemType.Size200x200);
        (rightEmblem ??= Symbol.Create(rightEmblemRoot)).Setup(right.factionId, FactionData.FactionEmblemType.Size200x200);
        (leftName.Value, rightName.Value) = (left.faction?.name ?? "", right.faction?.name ?? "");
        rim.Color = row.isMine ? Const.HalvoWhite : Color.Parse("#4A3565");
        spotName.Value = row.phaseWar.spot?.spotData?.name ?? string.Create(CultureInfo.InvariantCulture, $"拠点は{row.phase.startAt:M/d H:mm}に決定");
        spotName.Color = row.isMine ? Const.HalvoBlack : Const.HalvoWhite;
        spotPlate.Sprite = row.isMine ? ownPlate : otherPlate;
        leftGauge.Color = gaugeColors[left.factionId - 1];
        rightGauge.Color = gaugeColors[right.factionId - 1];
        var hasStarted = now >= row.phase.startAt;
        gauge.Active = leftScore.Object.Active = rightScore.Object.Active = hasStarted;
        ShowScores(left.score, right.score);
        ShowStates(row, left, right, hasStarted, now >= row.phase.endAt);
        var winner = now >= row.phase.endAt ? row.phaseWar.winFactionId : null;
        leftTint.tintColor = winner == null || winner == left.factionId ? Color.White : lost;
        rightTint.tintColor = winner == null || winner == right.factionId ? Color.White : lost;
        balloon.Active = hasStarted && now < row.phase.endAt && row.phase.IsOpenPeriod(now);
        ShowTimes(row.phase, now);
        base.OnDidUpdateData();
    }

    /// <summary>If there are more than fit in, those that are over make room.</summary>
    void ShowTimes(PhaseData phase, DateTime now)
    {
        var starts = now < phase.endAt ? phase.GetPeriodStartTimes(now) : [];
        var over = starts.Count(start => start.AddMinutes(phase.periodMinutes) <= now);
        var first = Math.Clamp(starts.Count - times.Count, 0, over);
        for (var i = 0; i < times.Count; i++)
        {
            var isThere = first + i < starts.Count;
            times[i].Object.Parent!.Active = isThere;
            if (!isThere) continue;
            var start = starts[first + i];
            times[i].Value = start.ToString("HH:mm", CultureInfo.InvariantCulture);
            times[i].Color = phase.InPeriodTime(now, start) ? HouseColours.Yellow : Const.HalvoWhite;
        }
    }

    void ShowScores(long left, long right)
    {
        leftScore.Value = left.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        rightScore.Value = right.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        (leftScore.Color, rightScore.Color) = (left > right ? HouseColours.Yellow : Const.HalvoWhite, right > left ? HouseColours.Yellow : Const.HalvoWhite);
        var share = left + right == 0 ? 0.5f : (float)left / (left + right);
        leftGauge.Rect.Width = GaugeWidth * share;
        rightGauge.Rect.Width = GaugeWidth * (1 - share);
    }

    void ShowStates(ScheduleListData row, PhaseWarEntryData left, PhaseWarEntryData right, bool hasStarted, bool hasEnded)
    {
        ShowState(leftState, left, right);
        ShowState(rightState, right, left);
        // Who defends stands at the right.
        var hasRoles = row.phase.termNumber == Season.TermNumber.Recapture && row.phaseWar.defenseFactionId != null;
        ShowPlate(leftRole, hasRoles ? "攻撃" : "", Color.White);
        ShowPlate(rightRole, hasRoles ? "防衛" : "", Color.White);

        void ShowState(Text state, PhaseWarEntryData own, PhaseWarEntryData other)
        {
            if (hasEnded)
            {
                var (winner, hasWon) = (row.phaseWar.winFactionId, row.phaseWar.winFactionId == own.factionId);
                ShowPlate(state, winner == null ? "" : hasWon ? "勝" : "敗", hasWon ? HouseColours.Yellow : behind);
                return;
            }
            var step = Dominance.FindStep(own.score, other.score);
            ShowPlate(state, hasStarted ? Dominance.GetLabel(step) : "", step > Dominance.Even ? HouseColours.Yellow : step < Dominance.Even ? behind : Color.White);
        }
    }

    static void ShowPlate(Text text, string label, Color color)
    {
        text.Value = label;
        var plate = text.Object.Parent!;
        plate.Active = label != "";
        plate.Get<Image>()!.Color = color;
    }

    /// <summary>Wars without a spot have nothing to tell.</summary>
    [Layout]
    void OnClickSpotDetail()
    {
        if (data?.phaseWar.spot?.spotId is not { } spotId || spotId == 0) return;
        Services.Get<SpotService>().Info(spotId).OnCompleted(call =>
        {
            if (call.Success && !this.IsGone()) FactionMapSpotWindow.Show(Managers.Get<SceneManager>(), call.Result.seasonSpot);
        });
    }
}
