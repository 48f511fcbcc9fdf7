/*
 * Fills and animates one column of the score board. Setup sets the target of each counter and
 * keeps the bond points apart from the sum. The board then calls ShowResult, Countup, CountupTotal
 * and, for those with a bond, PlayBond, in this order. Complete sets the end state without them.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One player's part: the result, four kinds of deeds, and the sum.</summary>
public sealed class BattleResultScoreUser : BaseScript
{
    const double Spf = Const.spf;

    [Layout] AvatarPlace avatar = null!;
    [Layout] SceneObject selfFrame = null!;
    [Layout] SceneObject selfStrip = null!;
    [Layout] SceneObject you = null!;
    [Layout] Text userName = null!;
    [Layout] Text result = null!;
    [Layout] CountupScore resultScore = null!;

    /// <summary>Attack, healing, teamwork, support.</summary>
    [Layout] CountupScore[] scores = [];

    [Layout] CountupScore totalScore = null!;
    [Layout] UiRect bondRoot = null!;
    [Layout] Text bondBonus = null!;
    [Layout] SceneObject bonusRoot = null!;
    [Layout] Text bonusText = null!;

    /// <summary>
    /// The full sum, and the part of it that came from the bond. The bond is 0 if there is none to
    /// show.
    /// </summary>
    int _total, _bond;

    public void Setup(RoomUserInfoForPostBattleData member, BattleUserScoreForPostInfoData score)
    {
        avatar.Show(member.mainCharacter);
        selfFrame.Active = selfStrip.Active = you.Active = member.user.id == MyUserData.Instance!.user.id;
        userName.Value = member.user.name;
        // Other kinds of bonus are passed over, and of several that fit, the last is shown.
        var bonus = score.additionalScoreBonuses.LastOrDefault(static bonus => bonus.type is Battle.AdditionalScoreBonusType.Senior or Battle.AdditionalScoreBonusType.Rookie);
        bonusRoot.Active = bonus != null;
        bonusText.Value = bonus == null ? "" : $"{(bonus.type == Battle.AdditionalScoreBonusType.Senior ? "先輩" : "若葉")}ボーナス +{bonus.rate}%";
        // Whatever is not listed is shown as the heaviest defeat.
        result.Value = score.resultScoreBonusType switch
        {
            Battle.ResultScoreBonusType.BigWin => "大勝利",
            Battle.ResultScoreBonusType.Win => "勝利",
            Battle.ResultScoreBonusType.Draw => "引分け",
            Battle.ResultScoreBonusType.Lose => "敗北",
            _ => "大敗北",
        };
        result.Enabled = false;
        resultScore.SetScore(score.resultScoreBonus);
        // The nullable type makes the maximum of an empty list null instead of an exception. Equal
        // best scores are all marked, zeros are not.
        var best = score.categoryScores.Max(static entry => (int?)entry.score);
        for (var i = 0; i < scores.Length; i++)
        {
            // Slots count from 0 and categories from 1, so slot 0 takes category 1. A category
            // without an entry counts as 0.
            var points = score.categoryScores.Find(entry => (int)entry.scoreCategory == i + 1)?.score ?? 0;
            scores[i].SetScore(points);
            // What he does best is seen at once.
            scores[i].color = points > 0 && points == best ? HouseColours.Red : HouseColours.Ink;
        }
        // Points without a rate are not treated as a bond, so they stay in the first run of the
        // sum.
        _bond = score.bondBoostScoreBonusRate != null ? score.bondBoostScore ?? 0 : 0;
        _total = score.totalScore;
        bondBonus.Value = $"+{score.bondBoostScoreBonusRate}%";
        bondRoot.Object.Active = false;
        // With a sum of 1000 and a bond of 150, the first run ends at 850, and PlayBond adds the
        // rest.
        totalScore.SetScore(_total - _bond);
    }

    /// <summary>
    /// Read from the frame that Setup switches, so it holds only after Setup.
    /// </summary>
    public bool isMe => selfFrame.Active;

    public bool HasBondBonus() => _bond > 0;

    public void ShowResult() => result.Enabled = true;

    public void Cheer() => avatar.PlayEmoticon(EmoticonType.MultiPlayerId.Nice);

    public Sequence Countup(double duration)
    {
        var counting = new Sequence().Append(resultScore.Countup(duration));
        // Inserted at 0 and not appended, so the four kinds run along with the result and the
        // whole takes one duration.
        foreach (var score in scores) counting.Insert(0, score.Countup(duration));
        return counting;
    }

    public Sequence CountupTotal(double duration) => totalScore.Countup(duration);

    /// <summary>What the bond with a friend has brought comes last.</summary>
    public Sequence PlayBond()
    {
        bondRoot.LocalScale = Vector3.Zero;
        // The new target is set inside the sequence, because CountupTotal runs earlier and must
        // still end without the bond.
        return new Sequence().Call(() => bondRoot.Object.Active = true).Append(bondRoot.ScaleTo(1, 5 * Spf).Ease(Ease.OutBack))
            .Call(() => totalScore.SetScore(_total - _bond, _total)).Append(totalScore.Countup(10 * Spf));
    }

    public void Complete()
    {
        result.Enabled = true;
        // Comes before the loop, in which each counter jumps to its target.
        totalScore.SetScore(_total);
        foreach (var number in All) number.CountupComplete();
        bondRoot.Object.Active = HasBondBonus();
        bondRoot.LocalScale = Vector3.One;
    }

    IEnumerable<CountupScore> All => scores.Append(resultScore).Append(totalScore);
}
