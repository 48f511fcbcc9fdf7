/*
 * Shows a column for each member of the own side and a total for the side. Setup fills the columns
 * and keeps the full total, while the counter first aims at the total without bond points.
 * AppendShow slides the columns in, counts the single scores, then the sums, and last the bond
 * points, if there are any. ShowEnd sets positions and numbers to their end values.
 */
using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What each of the own side has done, and all together.</summary>
public sealed class BattleResultScoreBoard : SkippableBoard
{
    const double Spf = Const.spf;
    /// <summary>
    /// Distance between columns. Place puts the second one in the middle: -318, 0, 318.
    /// </summary>
    const float Pitch = 318;

    [Layout] BattleResultScoreUser[] users = [];
    [Layout] SceneObject party = null!;
    [Layout] CountupScore totalScore = null!;
    [Layout] ShowHideTween totalScoreTween = null!;

    int _total;

    protected override bool goesOnAtOnce => true;

    public void Setup(BattlePostInfoResponse info, Action onCountupComplete)
    {
        Expect(onCountupComplete);
        party.Active = info.resultType == Battle.ResultType.Win;
        var scores = info.battleRoomScoreInfo.userScores;
        for (var i = 0; i < users.Length; i++)
        {
            // The order of the scores decides the column. A place without a score or a matching
            // member is hidden.
            var member = i < scores.Count ? info.roomUsers.Find(user => user.user.id == scores[i].userId) : null;
            users[i].Object.Active = member != null;
            if (member != null) users[i].Setup(member, scores[i]);
        }
        _total = info.battleRoomScoreInfo.totalScore;
        // Bonds come last: with 3000 in all and bonds of 100 and 50, the first run ends at 2850.
        totalScore.SetScore(_total - scores.Sum(static score => score.bondBoostScore ?? 0));
    }

    protected override void AppendShow(Sequence show)
    {
        totalScoreTween.HideImmediately();
        var rows = users.Where(static user => user.Object.Active).ToList();
        var start = show.End + 5 * Spf;
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].Rect.AnchoredPosition = new(1182 + Pitch * i, 5);
            // Columns set off at 0, 1 and 3 Spf, so the gap grows with each.
            show.Insert(start + i * (i + 1) / 2 * Spf, rows[i].Rect.MoveXTo(Place(i), 6 * Spf));
        }
        show.Wait(4 * Spf).Call(() => rows.ForEach(static row => row.ShowResult())).Wait(3 * Spf).Call(StartCounting);
        // Fixed before the loop, so that the columns count side by side and not in turn.
        var count = show.End;
        foreach (var row in rows) show.Insert(count, row.Countup(10 * Spf));
        show.Wait(10 * Spf).Call(StopCounting).Append(totalScoreTween.Show()).Wait(6 * Spf).Call(StartCounting);
        count = show.End;
        foreach (var row in rows) show.Insert(count, row.CountupTotal(11 * Spf));
        show.Insert(count, totalScore.Countup(11 * Spf)).Call(() =>
        {
            StopCounting();
            rows.ForEach(static row => row.Cheer());
        });
        // The player's own bond plays first; the others keep their order.
        var bonds = rows.Where(static row => row.HasBondBonus()).OrderByDescending(static row => row.isMe).ToList();
        if (bonds.Count > 0)
        {
            show.Call(StartCounting);
            foreach (var row in bonds) show.Append(row.PlayBond());
            // Set in a callback, when the first run is over, and starting from what is then seen.
            // Earlier it would change the end of that run.
            show.Call(() => totalScore.SetScore(totalScore.currentValue, _total)).Append(totalScore.Countup(10 * Spf)).Call(StopCounting);
        }
        show.Wait(20 * Spf);
    }

    protected override void ShowEnd()
    {
        for (var i = 0; i < users.Length; i++)
        {
            users[i].Rect.AnchoredPosition = new(Place(i), 5);
            users[i].Complete();
        }
        totalScoreTween.ShowImmediately();
        // The counter may still aim at the total without bonds; the full one must be in place
        // before the jump.
        totalScore.SetScore(_total);
        totalScore.CountupComplete();
    }

    static float Place(int i) => Pitch * (i - 1);
}
