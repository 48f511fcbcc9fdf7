/*
 * Gives the Japanese labels for score categories and for the result of a battle. Both methods
 * throw on a value that they don't list, so a new member of either enum needs its label here
 * before it can be shown.
 */
using System;
using Halvo.Models.Data;

namespace Halvo;

public static class BattleScoreExtension
{
    public static string GetLabel(this Battle.ScoreCategory category) => category switch
    {
        Battle.ScoreCategory.Attack => "攻撃",
        Battle.ScoreCategory.HealHp => "回復",
        Battle.ScoreCategory.Combination => "連携",
        Battle.ScoreCategory.Support => "補助",
        _ => throw new InvalidOperationException("未定義のタイプ"),
    };

    /// <summary>
    /// Runs from great victory to great defeat; the values are matched by name, so their numbers
    /// don't matter here.
    /// </summary>
    public static string GetLabel(this Battle.ResultScoreBonusType type) => type switch
    {
        Battle.ResultScoreBonusType.BigWin => "大勝利",
        Battle.ResultScoreBonusType.Win => "勝利",
        Battle.ResultScoreBonusType.Draw => "引分け",
        Battle.ResultScoreBonusType.Lose => "敗北",
        Battle.ResultScoreBonusType.BigLose => "大敗北",
        _ => throw new InvalidOperationException("未定義のタイプ"),
    };
}
