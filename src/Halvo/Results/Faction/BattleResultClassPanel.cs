/*
 * Shows a class badge, a gauge and the points inside the class, and moves them from the score
 * before the fight to the one after. Setup keeps the answer and draws the old score, and
 * AppendChange adds the run to a sequence of the owner. Complete jumps to the end state. All
 * drawing of the score goes through ShowExp, which also finds the class for each value on the way,
 * so the badge changes in the middle of the run.
 */
using System;
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The battle class with the way to the next one, which the score of a fight moves.</summary>
public sealed class BattleResultClassPanel : BaseScript
{
    const double Spf = Const.spf;

    [Layout] SceneObject battleRank = null!;
    [Layout] Text rankName = null!;
    [Layout] Image gauge = null!;
    [Layout] Text expText = null!;
    [Layout] Text expNumber = null!;

    BattleClass? _badge;
    BattlePostInfoResponse _info = null!;
    /// <summary>
    /// Null until the first drawing, so that the first badge appears without the pop.
    /// </summary>
    UserBattleRankData? _shownRank;
    int _exp;

    public void Setup(BattlePostInfoResponse info)
    {
        _info = info;
        expNumber.Object.Active = false;
        ShowExp(info.beforeBattleRankScore);
    }

    public void AppendChange(Sequence show)
    {
        var (before, after) = (_info.beforeBattleRankScore, _info.afterBattleRankScore);
        // An unchanged score adds nothing, neither sound nor waiting time.
        if (before == after) return;
        show.Call(() =>
        {
            BaseScene.PlaySe("se_battle_level_up_gage", loop: true);
            expNumber.Object.Active = true;
            expNumber.Value = (after - before).ToString("+#,0;-#,0", CultureInfo.InvariantCulture);
            expNumber.Color = Color.Parse(after > before ? "#8BE36B" : "#A9A2B3");
            expNumber.Rect.Y = -10;
        })
        .Append(gauge.TweenTo(_ => (float)_exp, (_, value) => ShowExp((int)value), after, 15 * Spf)).Join(expNumber.Rect.MoveYTo(10, 15 * Spf))
        .Call(static () => BaseScene.StopSe("se_battle_level_up_gage")).Wait(10 * Spf).Append(expNumber.FadeTo(0, 5 * Spf));
    }

    public void Complete()
    {
        expNumber.Object.Active = false;
        ShowExp(_info.afterBattleRankScore);
    }

    /// <summary>The nearer of the two classes, if the value lies in neither.</summary>
    public static UserBattleRankData FindRank(UserBattleRankData before, UserBattleRankData after, int exp) =>
        before.IsContainScore(exp) ? before : after.IsContainScore(exp) ? after : Distance(before, exp) < Distance(after, exp) ? before : after;

    /// <summary>
    /// Points missing to the nearer end of the range, or 0 inside it. For 100 to 199, 80 gives 20
    /// and 210 gives 11. An open end is null, the comparison with it is false, and so no value lies
    /// beyond it. FindRank gives a tie to the later class.
    /// </summary>
    static int Distance(UserBattleRankData rank, int exp) => exp < rank.requireScoreMin ? rank.requireScoreMin.Value - exp : exp > rank.requireScoreMax ? exp - rank.requireScoreMax.Value : 0;

    void ShowExp(int exp)
    {
        _exp = exp;
        // At the final score the class comes straight from the answer, so the run ends on that
        // class even if the ranges would say otherwise.
        var rank = exp == _info.afterBattleRankScore ? _info.afterBattleRank : FindRank(_info.beforeBattleRank, _info.afterBattleRank, exp);
        var from = rank.requireScoreMin ?? 0;
        // Both ends belong to the class: 100 to 199 makes 100 steps, and a score of 150 fills half
        // and reads 50/100. Without an upper end the size is null, the gauge is full and the total
        // is left out.
        var size = rank.requireScoreMax - from + 1;
        gauge.Fill = size is { } whole ? Math.Clamp((exp - from) / (float)whole, 0, 1) : 1;
        expText.Value = size is { } total ? $"{exp - from}/{total}" : $"{exp - from}";
        // The tween comes here with many values of one class; badge and name are set up anew only
        // when the class differs.
        if (rank.Equals(_shownRank)) return;
        var isChange = _shownRank != null;
        _shownRank = rank;
        (_badge ??= BattleClass.CreateNumber(battleRank)).Setup(rank);
        rankName.Value = rank.label;
        if (!isChange) return;
        battleRank.Placement.LocalScale = new Vector3(1.5f);
        // This pop is not part of the owner's sequence and adds no time to it.
        battleRank.Placement.ScaleTo(1, 0.2);
    }
}
