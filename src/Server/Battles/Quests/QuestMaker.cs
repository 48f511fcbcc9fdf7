using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Sets up the board of a quest.</summary>
sealed class QuestMaker(Master master, Dice dice)
{
    const int FirstEnemy = 11;

    /// <summary>In so many episodes of the main story one learns to fight.</summary>
    const int LearningEpisodes = 2;

    readonly Muster muster = new(master);

    /// <param name="party">The first one is played by the player. A quest that lends fighters takes those instead.</param>
    public Bout Make(QuestRules rules, Player player, List<Fighter> party)
    {
        var bout = new Bout
        {
            StageId = rules.waves[0].stageId,
            Combatants = rules.party == null
                ? party.Select((fighter, place) => muster.Fighter(place + 1, player, fighter, Battle.OrderSequence.First, Start(rules, place))).ToList()
                : rules.party.Select((lent, place) => muster.Lent(place + 1, player.Id, lent, Start(rules, place))).ToList(),
            Quest = new QuestRun
            {
                QuestId = rules.id,
                UserId = player.Id,
                Waves = rules.waves.ConvertAll(wave => wave.stageId),
                Requirement = rules.winningRequirementType,
                GaugeHeldUntilWave = rules.chainGaugeHeldUntilWave,
                IsEasy = rules.isEasy,
                IsPlayersFight = master.Document.gameStoryMasters.Exists(story => story.questId == rules.id && story.gameStoryEpisodeMasterId <= LearningEpisodes),
            },
        };
        // The lessons of lent fighters count on certain cards.
        if (rules.party == null) bout.Combatants.ForEach(who => Hand.Shuffle(who, dice));
        bout.Combatants[0].IsLeader = true;
        bout.First.Gauge = rules.startChainGauge;
        bout.Combatants.AddRange(Enemies(rules));
        return bout;
    }

    static IntVector2 Start(QuestRules rules, int place) => new(rules.startCells[place].x, rules.startCells[place].y);

    List<Combatant> Enemies(QuestRules rules)
    {
        var enemies = new List<Combatant>();
        for (var wave = 1; wave <= rules.waves.Count; wave++)
            foreach (var enemy in rules.waves[wave - 1].enemies) enemies.Add(muster.Enemy(FirstEnemy + enemies.Count, enemy, wave));
        new Spoils(master, dice).Hand(rules.id, enemies);
        return enemies;
    }
}
