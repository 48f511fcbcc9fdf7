using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// Goes through the party's order in several ways on copies of the battle, two answers of the enemies ahead, and tells which one ends best.
/// </summary>
sealed class Forethought(Master master, Bout bout)
{
    const int Ways = 24;
    const double Victory = 100, Hero = 2, Friend = 1, Boss = 4, Foe = 1, Standing = 1, Step = 0.02;

    /// <param name="play">Plays the running order in the given way; way 0 is the plain one.</param>
    public int Best(Action<QuestCourse, int> play)
    {
        var now = Json.Write(bout);
        return Enumerable.Range(0, Ways).MaxBy(way =>
        {
            var thought = Json.Read<Bout>(now)!;
            var course = new QuestCourse(master, new Dice(way), thought, default);
            foreach (var next in new[] { way, 0 })
            {
                if (!thought.IsClosed) play(course, next);
                if (!thought.IsClosed) course.Proceed();
            }
            return Worth(thought);
        });
    }

    /// <summary>The hero's fall loses the battle, and often that of the boss alone wins it. Who keeps away from everybody wins nothing.</summary>
    static double Worth(Bout bout)
    {
        if (bout.IsClosed) return bout.Quest!.IsCleared == true ? Victory : -Victory;
        var foes = bout.Active(Battle.OrderSequence.Second).ToList();
        return bout.Combatants.Where(who => who.Status != BattleCharacter.Status.KnockedOut).Sum(who => Weight(bout.Quest!, who) * (Standing + (double)who.Vigour / who.MaxHp))
            - Step * bout.Active(Battle.OrderSequence.First).Sum(friend => foes.Select(foe => Board.Distance(friend.Cell, foe.Cell)).DefaultIfEmpty().Min());
    }

    static double Weight(QuestRun quest, Combatant who) =>
        who.Enemy == null ? who.IsLeader ? Hero : Friend
        : who.IsLeader && quest.Requirement == Battle.WinningRequirementType.KnockOutLeader ? -Boss : -Foe;
}
