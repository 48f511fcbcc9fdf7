using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Who has won: more knock-outs, then more score, then more hit points left.</summary>
static class Verdict
{
    const int BigLead = 3;

    public static Battle.ResultType For(Bout bout, Battle.OrderSequence side)
    {
        if (bout.Online?.Decided is { } decided) return side == Battle.OrderSequence.First ? decided : Reverse(decided);
        var (own, other) = (Value(bout, side), Value(bout, bout.Against(side).Order));
        return own.CompareTo(other) switch { > 0 => Battle.ResultType.Win, < 0 => Battle.ResultType.Lose, _ => Battle.ResultType.Draw };
    }

    public static Battle.ResultScoreBonusType Grade(Bout bout, Battle.OrderSequence side)
    {
        var lead = bout.Side(side).KnockOuts - bout.Against(side).KnockOuts;
        return For(bout, side) switch
        {
            Battle.ResultType.Win => lead >= BigLead ? Battle.ResultScoreBonusType.BigWin : Battle.ResultScoreBonusType.Win,
            Battle.ResultType.Draw => Battle.ResultScoreBonusType.Draw,
            _ => lead <= -BigLead ? Battle.ResultScoreBonusType.BigLose : Battle.ResultScoreBonusType.Lose,
        };
    }

    public static Battle.ResultType Reverse(Battle.ResultType result) => result switch
    {
        Battle.ResultType.Win => Battle.ResultType.Lose,
        Battle.ResultType.Lose => Battle.ResultType.Win,
        _ => result,
    };

    static (int, int, int) Value(Bout bout, Battle.OrderSequence side)
    {
        var fighters = bout.Combatants.Where(fighter => fighter.Side == side).ToList();
        return (bout.Side(side).KnockOuts, Scores.Of(fighters).totalScore, fighters.Sum(fighter => fighter.Hp));
    }
}
