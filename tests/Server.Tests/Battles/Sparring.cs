/*
 * Runs battles from start to end with a seeded Dice, so the same seed and settings give the same
 * battle. Party and Ungrown build the players; Fight takes a quest through QuestCourse, and Duel
 * lets two parties meet under a Referee with a Tactician choosing. Both go through the seconds of
 * an order in steps, offer a burst first, then let each active fighter act, and report through
 * callbacks as they go. With Whims set, AnyCard now and then replaces the sensible choice by a
 * random playable one.
 */
using System;
using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;

namespace Server.Tests;

/// <summary>Battles in which the computer plays both sides, without any client.</summary>
sealed class Sparring(Master master, int seed)
{
    /// <summary>
    /// A fixed moment, so that no result hangs on the clock.
    /// </summary>
    static readonly DateTime Now = new(2024, 1, 3, 12, 0, 0);

    public const int MostTurns = 30;

    public int Turns { get; init; } = MostTurns;

    /// <summary>
    /// The one source of chance for quest, course and whims. An additional draw anywhere shifts all
    /// later ones and so changes the battles of a seed.
    /// </summary>
    public Dice Dice { get; } = new(seed);

    /// <summary>In percent, how often somebody plays any card that he can, wise or not.</summary>
    public int Whims { get; init; }

    /// <summary>
    /// Called in Fight when the bout is complete but has no course yet: the place to change
    /// positions.
    /// </summary>
    public Action<Bout>? OnStart { get; set; }

    /// <summary>Told of everything that happens, in its order.</summary>
    public Action<Bout, Batch>? OnActions { get; set; }

    public Action<long>? OnBurst { get; set; }

    public Action<Bout, EnemyOrder>? OnOrder { get; set; }

    /// <param name="strength">From 1, what a newcomer has.</param>
    public Player Party(int strength, params int[] masterIds)
    {
        // The starter's decks stand first, so First prefers them to those of the bots. It throws
        // for a character who has no deck in either.
        var decks = master.World.starter.characters.Concat(master.World.bots.SelectMany(bot => bot.characters).Select(one => new StarterCharacter { characterMasterId = one.characterMasterId, skillIds = one.skillIds }));
        return BotPlayer.Of(master, new Bot
        {
            id = 1, strength = strength, name = "", symbol = new(),
            characters = masterIds.Select(id => new BotCharacter { characterMasterId = id, skillIds = decks.First(deck => deck.characterMasterId == id).skillIds }).ToList(),
        });
    }

    /// <summary>Somebody who has gone from one story to the next since his first evening, and has never opened the growth map.</summary>
    public Player Ungrown(params int[] masterIds)
    {
        var player = Party(1, masterIds);
        // Strength 1 still comes with nodes, if any; clearing them leaves what somebody has who
        // never chose one.
        foreach (var fighter in player.Characters) fighter.Nodes.Clear();
        return player;
    }

    /// <param name="place">Which of its choices the party takes: 3 plays like a newcomer.</param>
    public Bout Fight(QuestRules quest, Player player, int place = 1)
    {
        var bout = new QuestMaker(master, Dice).Make(quest, player, player.Characters);
        bout.Id = 1;
        OnStart?.Invoke(bout);
        var course = new QuestCourse(master, Dice, bout, Now);
        while (!bout.IsClosed && bout.Turn <= Turns)
        {
            // Seconds 2, 6, 10 and so on up to 58. It also stops when no foe is active, and
            // Proceed then takes the battle on.
            for (var second = 2; second < 60 && !bout.IsClosed && Enumerable.Any(bout.Active(Battle.OrderSequence.Second)); second += 4)
            {
                // Reported before anybody acts, since the burst has taken a number of its own and
                // the next actions count on from it.
                if (course.Burst(second) is { } burst) OnBurst?.Invoke(burst.Number);
                var acted = false;
                // Copied, because an action can change who is active. For the same reason the next
                // line asks again before each fighter.
                foreach (var fighter in bout.Active(Battle.OrderSequence.First).ToList())
                {
                    if (bout.IsClosed || !fighter.IsActive) continue;
                    // Whims is tested first, so without whims no die is drawn here. If no card is
                    // playable, the pattern does not match and the fighter decides as usual.
                    if (Whims > 0 && Dice.Chance(Whims) && AnyCard(bout, fighter) is var (card, aim))
                    {
                        // Preceding is read before the card is played, so that the batch names
                        // what came before it and not itself.
                        var batch = new Batch(bout.Preceding());
                        batch.Skills.Add(course.Play(fighter, card, second, aim, continuesCombo: true));
                        OnActions?.Invoke(bout, batch);
                        continue;
                    }
                    // Only the leader plays by place; his friends always take their first choice.
                    var (actions, _) = course.Decide(fighter, second, null, fighter.IsLeader ? place : 1);
                    acted |= actions.Count > 0;
                    OnActions?.Invoke(bout, actions);
                }
                // A quiet round ends the order, but not before second 14: early on somebody may
                // only be waiting.
                if (!acted && second > 10) break;
            }
            if (bout.IsClosed) break;
            var order = course.Proceed();
            OnOrder?.Invoke(bout, order);
        }
        // May still be open when the turns ran out, so callers have to look at IsClosed.
        return bout;
    }

    /// <summary>Five turns between two parties of players.</summary>
    public void Duel(Bout bout, Action<Bout, Batch> onActions, Action<long> onBurst, Action<OrderCleanupInfoData> onEnd)
    {
        var referee = new Referee(master, Dice, bout, Now);
        var mind = new Tactician(referee);
        for (var order = 0; order < 2 * OnlineRun.FinalTurn && !bout.IsClosed; order++)
        {
            var side = order % 2 == 0 ? Battle.OrderSequence.First : Battle.OrderSequence.Second;
            // Two orders make a turn: orders 0 and 1 belong to turn 1, orders 2 and 3 to turn 2.
            referee.BeginOrder(order / 2 + 1, side);
            for (var second = 0; second < 20; second += 4)
            {
                if (!bout.IsClosed && referee.CanBurst(bout.Side(side))) onBurst(referee.Burst(bout.Side(side)));
                foreach (var fighter in bout.Active(side).ToList())
                {
                    if (bout.IsClosed || !fighter.IsActive) continue;
                    var batch = new Batch(bout.Preceding());
                    if (Dice.Chance(Whims) && AnyCard(bout, fighter) is var (whim, aim)) batch.Skills.Add(referee.Perform(fighter, whim, aim, second, continuesCombo: true, batch.After));
                    else if (mind.Decide(fighter, second) is { } choice)
                    {
                        // The move goes first, as the card was chosen for the new cell. Staying
                        // put makes no record: the rulebook refuses a move onto the mover's own
                        // cell.
                        if (choice.Cell != fighter.Cell) batch.Moves.Add(referee.Move(fighter, choice.Cell, second, batch.After));
                        if (choice.Card is { } card) batch.Skills.Add(referee.Perform(fighter, card, choice.Aim, second, continuesCombo: true, batch.After));
                    }
                    onActions(bout, batch);
                }
            }
            // Closes the order of this side before the other begins; a closed battle has no more
            // ends to report.
            if (!bout.IsClosed) onEnd(referee.EndOrder());
        }
    }

    (HandCard, IntVector2)? AnyCard(Bout bout, Combatant fighter)
    {
        var board = new Board(bout, master.Stages[bout.StageId]);
        // Lists pairs of card and target cell, for cards that are off their wait, affordable and
        // available. A card with nine possible targets is thus picked nine times as often as one
        // with a single target.
        var playable = (from card in fighter.Cards
                        let skill = master.Skills[card.SkillId]
                        where card.Wait == 0 && skill.consumeAp <= fighter.Ap && Hand.Of(fighter, card, skill) == Skill.AvailableType.Available
                        from x in Enumerable.Range(0, board.stageSizeX)
                        from y in Enumerable.Range(0, board.stageSizeY)
                        where Reach.CanAim(board, fighter, skill, new IntVector2(x, y))
                        select (card, new IntVector2(x, y))).ToList();
        return playable.Count > 0 ? Dice.Pick(playable) : null;
    }
}
