using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A control that cannot do its work says why. Below each lies a button that takes the taps which the control itself does not.</summary>
public sealed partial class BattleActionButtonWindow
{
    const double SaysAgainAfter = 2;

    string? _reason;
    double _toldAt;

    /// <summary>Null while the player can act.</summary>
    string? WhyIdle => Logic.autoPlayEnabled ? "オート中" : Logic.IsInMyOrderTime() ? null : Logic.IsMyOrder() ? "ターンの変わり目" : "味方のターン待ち";

    /// <summary>A hasty finger reads it once.</summary>
    public void TellReason(string reason, string wish)
    {
        var line = $"{reason}：{wish}";
        if (line == _reason && Time.UnscaledNow - _toldAt < SaysAgainAfter) return;
        (_reason, _toldAt) = (line, Time.UnscaledNow);
        AddSkillMessage(line);
    }

    /// <summary>Cards that lack something else wear their reason.</summary>
    public void OnClosedCardClick(string name)
    {
        if (WhyIdle is { } reason) TellReason(reason, name);
    }

    [Layout]
    void OnClosedChainClick()
    {
        if (!IsDisposed) TellReason(chainButton.isBursting ? "発動中" : $"ゲージがまだ{Math.Min(99, Logic.friendTeam!.chainGauge * 100 / MasterData.Constant.BATTLE_CHAIN_GAUGE_MAX)}％", "チェイン");
    }

    [Layout]
    void OnClosedMoveClick()
    {
        if (IsDisposed) return;
        if (IsReadyToMove && !IsMoveRangeShown()) OnClickNoWhere();
        else TellReason(WhyIdle ?? (moveButton.isStopped ? "足止め中" : IsReadyToMove ? "光るマスをタップ" : "ゲージ待ち"), "移動");
    }
}
