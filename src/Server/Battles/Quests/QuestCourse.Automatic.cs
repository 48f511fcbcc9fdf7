using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Automatic play: one answer for the whole party.</summary>
sealed partial class QuestCourse
{
    /// <summary>Steadiness is the percentage of best choices in the ways that stray.</summary>
    const int MostAutomatic = 8, Steadiness = 50, WorstChoice = 3;

    /// <summary>The whole party, until nothing useful is left. A chain burst stays the player's: he can ask for it all the same.</summary>
    public Batch PlayForParty(int second, Dictionary<long, IntVector2> pins) =>
        PlayForParty(second, pins, new Forethought(referee.Master, bout).Best((course, way) => course.PlayForParty(second, pins, way)));

    /// <param name="way">0: each takes what brings most at once. Every other one has its own order, places and whims, the same in each copy of the battle.</param>
    Batch PlayForParty(int second, Dictionary<long, IntVector2> pins, int way)
    {
        Pass(second);
        var (batch, mood) = (new Batch(bout.Preceding()), new Dice(unchecked((int)(bout.Id * 1000 + bout.LastAction) * 100 + way)));
        var party = bout.Active(Battle.OrderSequence.First).ToList();
        if (way > 0) party = [.. party.OrderBy(_ => mood.Roll())];
        var goal = way % 2 == 1 ? mood.Pick(Cells.ToList()) : default(IntVector2?);
        while (!bout.IsClosed && batch.Count < MostAutomatic && Next() is ({ } fighter, { } choice)) Act(fighter, choice, second, batch, combo: true);
        return batch;

        (Combatant, Choice)? Next()
        {
            foreach (var fighter in party)
                if (fighter.IsActive && mind.Decide(fighter, second, Pin(fighter), way == 0 || mood.Chance(Steadiness) ? 1 : 1 + mood.Roll(WorstChoice)) is { } choice) return (fighter, choice);
            return null;
        }

        IntVector2? Pin(Combatant fighter) => pins.TryGetValue(fighter.Id, out var pin) ? pin : fighter.IsLeader ? goal : default(IntVector2?);
    }
}
