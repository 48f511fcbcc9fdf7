using System;
using System.Collections;
using System.Globalization;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Util;

namespace Halvo;

/// <summary>Whether one can enter now: not at night, not between seasons, and not for higher ranks while the factions fight.</summary>
public sealed partial class ArenaTopScene
{
    const float Tick = 0.5f;

    DisplayPhase _displayPhase;
    Routine? _coUpdateTime;

    public enum DisplayPhase { Open = 0, Closing = 1, Close = 2 }

    void UpdateButtons(bool isInitialize)
    {
        ShowRewardState();
        if (_arenaTopInfo is not { currentArenaSeason: { } season } info)
        {
            if (!isInitialize) ReloadInfo();
            return;
        }
        if (MyPageMapScene.IsArenaClosedNow())
        {
            ShowOnly(lateNightRoot);
            var open = MyPageMapScene.GetArenaOpenDateTime();
            lateNightTitle.Value = $"{open.Hour}:{open.Minute:00}～";
            StartTimer(Tick);
            return;
        }
        var remaining = season.battleEndAt.AddSeconds(1) - DateTimeUtil.Now;
        var phase = remaining >= TimeSpan.Zero ? DisplayPhase.Open : info.fixedUserArenaRank != null && !isInitialize ? DisplayPhase.Close : DisplayPhase.Closing;
        if (!isInitialize && phase != _displayPhase)
        {
            _displayPhase = phase;
            ReloadInfo();
            return;
        }
        _displayPhase = phase;
        if (phase == DisplayPhase.Open) ShowSeason(info, remaining, isInitialize);
        else if (info.nextArenaSeason is { } next) ShowPause(info, next, isInitialize);
        else
        {
            if (!isInitialize) ReloadInfo();
            return;
        }
        if (isInitialize ? _coUpdateTime == null && TutorialUtil.GetIsCleared(TutorialUtil.End) : TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)) StartTimer(Tick);
    }

    void ShowSeason(ArenaTopInfoResponse info, TimeSpan remaining, bool isInitialize)
    {
        if (isInitialize || !remainTimeShowHide.Object.Active) remainTimeShowHide.ShowImmediately();
        remainTime.Value = remaining.ToValue().ToString(CultureInfo.InvariantCulture);
        remainTimeUnit.Value = remaining.ToUnitString();
        rankTitle.Value = "現在のランク";
        var now = DateTimeUtil.Now;
        // Not the phase of the answer: whoever stays past midnight is in the next one.
        var war = PhaseData.GetOpenPhaseData(info.phases, now);
        if (info.currentUserArenaRank.rankCode < User.ArenaRankCode.RankD || war?.IsOpenPeriod(now) != true)
        {
            ShowOnly(entryRoot);
            return;
        }
        ShowOnly(cantEntryRoot);
        cantEntryTitle.Value = "ユニオン抗争中";
        cantEntryBody.Value = war.GetCurrentWarPeriodEndAt(now) is { } end ? Next(end.AddSeconds(1), isToday: true) : "";
    }

    void ShowPause(ArenaTopInfoResponse info, ArenaSeasonData next, bool isInitialize)
    {
        if (isInitialize) remainTimeShowHide.HideImmediately();
        ShowOnly(cantEntryRoot);
        (rankTitle.Value, cantEntryTitle.Value) = info.fixedUserArenaRank != null ? ("最終ランク", "シーズン切替") : ("現在のランク", "集計中");
        cantEntryBody.Value = Next(next.startAt, next.startAt.Date == DateTimeUtil.Now.Date);
    }

    static string Next(DateTime at, bool isToday) => isToday ? $"次回<color=#ff0000ff>{at.Hour}:{at.Minute:00}</color>から" : $"次回<color=#ff0000ff>{at.Month}/{at.Day:00}</color>から";

    void ShowOnly(SceneObject root)
    {
        foreach (var other in new[] { entryRoot, cantEntryRoot, lateNightRoot }) other.Active = other == root;
        rays.Active = root == entryRoot && _mode == Mode.Top;
    }

    void StartTimer(float seconds)
    {
        _coUpdateTime?.Stop();
        _coUpdateTime = StartRoutine(CoUpdateTime(seconds));
    }

    IEnumerator CoUpdateTime(float seconds)
    {
        yield return new WaitSeconds(seconds);
        UpdateButtons(isInitialize: false);
    }

    void ReloadInfo()
    {
        var fetch = Services.Get<ArenaService>().TopInfo(ct);
        fetch.OnCompleted(_ =>
        {
            if (isDestroiedObject || !Object.Active) return;
            if (fetch.Success)
            {
                _arenaTopInfo = fetch.Result;
                Initialize();
            }
            // After a failure, too, or the clock would stand still.
            StartTimer(fetch.Success ? GetPause() : 5);
        });
    }

    /// <summary>A closed arena stays as it is until the next season begins.</summary>
    float GetPause() => _displayPhase == DisplayPhase.Open || _arenaTopInfo!.nextArenaSeason is not { } next ? Tick
        : Math.Max(Tick, (float)(next.startAt - DateTimeUtil.Now).TotalSeconds);
}
