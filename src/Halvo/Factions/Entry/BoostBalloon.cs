/*
 * Shows the score bonus of a running bond boost and the time it has left. Setup fills in the texts
 * and starts the countdown but leaves the balloon hidden; Show brings it up, and the end of the
 * countdown hides it. _isShow keeps a tween from being started twice.
 */
using System;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>The bond of the team raises the score of a battle for a few minutes.</summary>
public sealed class BoostBalloon : BaseScript
{
    [Layout] ShowHideTween showHideRoot = null!;
    [Layout] Text scoreBonus = null!;
    [Layout] Text remainTime = null!;

    DateTime _endAt;
    bool _isShow;

    public void Setup(TeamNpcBondData? bond)
    {
        HideImmediately();
        // Covers a missing bond as well as one without a running boost.
        if (bond is not { bondBoostStatus: Devote.BondBoostStatus.OnBoost }) return;
        // Without an end time this is the earliest date there is, and Show then refuses.
        _endAt = bond.bondBoostEndAt ?? default;
        scoreBonus.Value = string.Format(CultureInfo.InvariantCulture, "+{0}%", bond.scoreBonusRate ?? 0);
        Countdown.Run(remainTime, _endAt, left => remainTime.Value = $"あと{left.ToValue()}{left.ToUnitString()}", Hide);
    }

    public void Show()
    {
        // The balloon may still appear up to one second after the end: for an end at 12:00:00 it
        // is refused from 12:00:01 on.
        if (_isShow || _endAt.AddSeconds(1) <= DateTimeUtil.Now) return;
        _isShow = true;
        showHideRoot.Show();
    }

    public void Hide()
    {
        if (!_isShow) return;
        _isShow = false;
        showHideRoot.Hide();
    }

    public void HideImmediately()
    {
        _isShow = false;
        showHideRoot.HideImmediately();
    }
}
