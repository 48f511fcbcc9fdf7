using System;
using System.Globalization;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>What the team has given together. When its gauge is full the scores of battles rise for a while.</summary>
public sealed class TeamBondPanel : BaseScript
{
    const double AskEvery = 5;

    [Layout] Image ground = null!;
    [Layout] Sprite normalSprite = null!;
    [Layout] Sprite boostSprite = null!;
    [Layout] SceneObject gaugeRoot = null!;
    [Layout] Image kizunaGauge = null!;
    [Layout] Text caption = null!;
    [Layout] Text wide = null!;

    TeamNpcBondData? _bond;
    DateTime? _until;
    double _nextAsk;

    static int GaugeMax => Math.Max(1, ConstData.Get("bond_gauge_max"));

    /// <returns>The boost has begun, ended or been announced since the last time.</returns>
    public bool Setup(TeamNpcBondData? bond, int consumed)
    {
        var hasChanged = _bond != null && bond != null && _bond.npcId == bond.npcId && _bond.bondBoostStatus != bond.bondBoostStatus;
        if (hasChanged && bond!.bondBoostStatus == Devote.BondBoostStatus.OnBoost) BaseScene.PlaySe("se_boost");
        _bond = bond;
        var status = bond?.bondBoostStatus ?? Devote.BondBoostStatus.OutOfTerm;
        var isPreparing = status == Devote.BondBoostStatus.Prepare;
        _until = status switch { Devote.BondBoostStatus.Waiting => bond!.bondBoostStartAt?.AddSeconds(1), Devote.BondBoostStatus.OnBoost => bond!.bondBoostEndAt?.AddSeconds(1), _ => null };
        ground.Sprite = status == Devote.BondBoostStatus.OnBoost ? boostSprite : normalSprite;
        gaugeRoot.Active = caption.Object.Active = isPreparing;
        wide.Object.Active = !isPreparing;
        wide.Color = status == Devote.BondBoostStatus.OnBoost ? HouseColours.Ink : HouseColours.Paper;
        if (isPreparing)
        {
            var missing = Missing(consumed)!.Value;
            kizunaGauge.Fill = 1 - missing / (float)GaugeMax;
            caption.Value = $"ブーストまで あと <color={HouseColours.Yellow}><size=31>{missing}</size></color>";
        }
        else Write();
        return hasChanged;
    }

    /// <summary>Rubies until the gauge is full; null when nothing gathers.</summary>
    public int? Missing(int consumed) => _bond is { bondBoostStatus: Devote.BondBoostStatus.Prepare } bond ? GaugeMax - (bond.totalDevoteRuby + consumed) % GaugeMax : null;

    /// <summary>The server should know something new. It may be a little behind, or not answer: then it is asked again after a while.</summary>
    public bool HasPassed()
    {
        if (_until is not { } until || DateTimeUtil.Now < until || Time.Real < _nextAsk) return false;
        _nextAsk = Time.Real + AskEvery;
        return true;
    }

    void Write()
    {
        Countdown.Stop(wide);
        if (MyUserData.Instance?.team == null) wide.Value = "チーム未所属";
        else if (_bond is { bondBoostStatus: Devote.BondBoostStatus.OnBoost, bondBoostEndAt: { } end })
        {
            var rate = _bond.scoreBonusRate ?? 0;
            Countdown.Run(wide, end, left => wide.Value = string.Create(CultureInfo.InvariantCulture, $"スコア +{rate}%！ あと{left.ToValue()}{left.ToUnitString()}"));
        }
        else wide.Value = _bond?.bondBoostStatus == Devote.BondBoostStatus.Waiting ? $"{_bond.bondBoostStartAt:H:mm} から絆ブースト！" : "シーズンが始まるとたまります";
    }
}
