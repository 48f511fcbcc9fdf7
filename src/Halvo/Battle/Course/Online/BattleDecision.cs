using System;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What has decided a battle between players: knock-outs, else the score, else the hit points that are left.</summary>
public static class BattleDecision
{
    /// <summary>They end a battle at once.</summary>
    public const int KnockOutsNeeded = 3;

    /// <summary>How the player's side stands, and what that means if nothing changes.</summary>
    public static string Foretell(BattleTeam own, BattleTeam rivals, bool isLastTurn)
    {
        var lead = own.knockOutCount != rivals.knockOutCount ? own.knockOutCount.CompareTo(rivals.knockOutCount) : own.score.CompareTo(rivals.score);
        var outlook = lead > 0 ? "リード中" : lead < 0 ? "負けている" : "互角";
        return $"{(isLastTurn ? "最終ターン！ " : "")}{outlook}：倒した数{own.knockOutCount}対{rivals.knockOutCount}・スコア{own.score}対{rivals.score}";
    }

    /// <returns>Empty when the battle was not decided by its rules.</returns>
    public static string Tell(Battle.ResultType result, BattleTeam own, BattleTeam rivals)
    {
        var (knockOuts, score) = (own.knockOutCount.CompareTo(rivals.knockOutCount), own.score.CompareTo(rivals.score));
        var lead = result switch { Battle.ResultType.Win => 1, Battle.ResultType.Lose => -1, _ => 0 };
        var count = $"{own.knockOutCount}対{rivals.knockOutCount}";
        if (knockOuts != 0)
            return Math.Sign(knockOuts) != lead ? ""
                : own.knockOutCount >= KnockOutsNeeded ? $"相手を{KnockOutsNeeded}人倒した！（{count}）"
                : rivals.knockOutCount >= KnockOutsNeeded ? $"味方が{KnockOutsNeeded}人倒された…（{count}）"
                : $"全ターン終了！ 倒した数は{count}";
        if (score != 0) return Math.Sign(score) != lead ? "" : $"倒した数は{count}で同じ。スコアは{own.score}対{rivals.score}";
        return lead == 0 ? "倒した数もスコアも残りHPも互角！" : "倒した数もスコアも同じ。残りHPの差で決着！";
    }
}
