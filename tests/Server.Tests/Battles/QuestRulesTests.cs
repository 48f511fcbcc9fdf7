/*
 * Plays seeded battles on the shipped content and checks what comes of them: records that stay
 * consistent, battles that end, fair odds for newcomers, and friends who behave. Sparring supplies
 * parties and drives whole fights, while Rulebook, hung on its callbacks, replays the records and
 * compares them with the bout. Tests that need a finer grip build the Bout with QuestMaker and ask
 * QuestCourse for single decisions themselves. Master is read once and shared, whereas dice, bout
 * and rulebook are made anew for a battle, so that a seed decides how it goes. Tests over many
 * battles often gather their failures first and name them together at the end.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class QuestRulesTests
{
    /// <summary>
    /// Read with a fixed date rather than today's, so that the content does not depend on the day
    /// of the run.
    /// </summary>
    static readonly Master Master = Library.Read(ShippedContent.Folder, new DateTime(2024, 1, 1));

    /// <summary>Everybody plays cards that he could never have together: what one skill does to another shows only then.</summary>
    static Player Anybody(Sparring sparring, Random random, int strength)
    {
        // One random character for each job, shuffled, then three of them: the party never has two
        // of the same job.
        var all = Master.Document.characterMasters.GroupBy(row => row.jobId).Select(job => job.ElementAt(random.Next(job.Count())).id).OrderBy(_ => random.Next()).Take(3);
        // Party looks up a deck by character and throws when there is none, so only those whom a
        // bot plays, or the three listed ids, may pass. The party can therefore be smaller than
        // three.
        var player = sparring.Party(strength, [.. all.Where(id => Master.World.bots.Exists(bot => bot.characters.Exists(one => one.characterMasterId == id)) || id is 11001 or 23001 or 32001)]);
        // Counters are left out, and so are skills that contain an attack warning. What remains
        // may land on any card, whoever holds it.
        var skills = Master.Skills.All.Where(skill => skill.usableType != Skill.UsableType.Counter && !skill.ContainsEffect(Skill.EffectType.AttackWarning)).ToList();
        // Drawn with replacement: two cards of one fighter may carry the same skill.
        foreach (var card in player.Cards) card.SkillId = skills[random.Next(skills.Count)].id;
        return player;
    }

    [Fact]
    public void A_thousand_battles_keep_every_rule_of_their_records()
    {
        // One random source serves all thousand battles, so the party of a seed depends on the
        // draws before it. To replay a failing seed, the loop has to run up to it.
        var (random, played) = (new Random(5), new HashSet<int>());
        var quests = Master.Quests.All.ToList();
        for (var seed = 0; seed < 1000; seed++)
        {
            // The rulebook remembers numbers and positions of a single battle, so each battle gets
            // its own. Whims of 10 lets about one decision in ten be a random card, which brings
            // up skills that a sensible choice would pass over.
            var (sparring, book) = (new Sparring(Master, seed) { Whims = 10 }, new Rulebook(Master));
            (sparring.OnStart, sparring.OnBurst) = (book.Begin, book.Burst);
            sparring.OnActions = (bout, batch) =>
            {
                // Collected from both sides, here and in OnOrder, for the count of unplayed skills
                // at the end.
                played.UnionWith(batch.Skills.Select(skill => skill.skillId));
                book.Check(bout, batch);
            };
            sparring.OnOrder = (bout, order) =>
            {
                played.UnionWith(order.Actions.Skills.Select(skill => skill.skillId));
                book.Check(bout, order);
            };
            // Quests take turns and strength runs from 1 to 10: seed 23 gives strength 4.
            var bout = sparring.Fight(quests[seed % quests.Count], Anybody(sparring, random, 1 + seed % 10));
            // Fight gives up only when the turn has passed its limit. A battle that is still open
            // earlier would mean that the loop was left for another reason.
            Assert.True(bout.IsClosed || bout.Turn > Sparring.MostTurns);
            // A result exists exactly when the battle is closed: an open one must not have been
            // decided yet.
            Assert.Equal(bout.IsClosed, bout.Quest!.IsCleared != null);
        }
        // Keeps the test from passing without having tried a skill. Skills with an attack warning
        // count here too although Anybody deals none, so they have to come from somebody else. A
        // change to seeds, whims or the pool can make a rare skill go missing.
        var never = Master.Skills.All.Where(skill => skill.usableType != Skill.UsableType.Counter && !played.Contains(skill.id)).Select(skill => skill.name).ToList();
        Assert.True(never.Count == 0, string.Join(' ', never));
    }

    /// <summary>Both sides play everything, and cover, counter and hold each other.</summary>
    [Fact]
    public void Battles_between_players_keep_them_too()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            // Unlike in the test above, the random source is made from the seed, so a single
            // battle can be repeated alone.
            var (random, sparring, book) = (new Random(seed), new Sparring(Master, seed) { Whims = 30 }, new Rulebook(Master));
            // Duel makes no bout of its own, so stage, sides and fighters are put together here.
            // The stages take turns with the seed.
            var bout = new Bout { StageId = Master.Stages.All.ElementAt(seed % Master.Stages.All.Count()).id, Online = new OnlineRun() };
            foreach (var side in new[] { Battle.OrderSequence.First, Battle.OrderSequence.Second })
            {
                // The cast needs both enums to number the two sides alike, otherwise a party would
                // start on the cells of the other.
                var (party, stageSide) = (Anybody(sparring, random, 1 + seed % 10), (BattleRoom.StageSide)side);
                var cells = Master.Document.stageInitialPositions.FindAll(cell => cell.stageId == bout.StageId && cell.stageSide == stageSide);
                // Ids are ten times the side plus the place, so they stay distinct while a party
                // has fewer than ten members: place 2 of a side numbered 1 gets 12. The stage must
                // offer a starting cell for each place.
                foreach (var (place, fighter) in party.Characters.Index())
                    bout.Combatants.Add(new Muster(Master).Fighter((int)side * 10 + place, party, fighter, side, new(cells[place].x, cells[place].y)));
            }
            // Duel does not call OnStart, so the rulebook has to be told of the fighters by hand,
            // and before the first record.
            book.Begin(bout);
            // Duel reports the end of an order as bare cleanup data. Wrapped in an EnemyOrder
            // without actions, it lets the rulebook apply poison and healing, compare, and begin
            // counting a new order.
            sparring.Duel(bout, book.Check, book.Burst, end => book.Check(bout, new EnemyOrder { PlayerEnd = end, Raging = [] }));
        }
    }

    /// <summary>Wherever people stand when they leave the battle to the computer, it finds its way round walls and comes to an end.</summary>
    [Fact]
    public void Automatic_battles_end_from_any_position()
    {
        var quests = Master.Quests.All.ToList();
        var endless = new List<string>();
        for (var seed = 0; seed < 500; seed++)
        {
            var random = new Random(seed);
            // Twice the usual number of turns, and no whims: whoever is not done by then is taken
            // to be stuck.
            var sparring = new Sparring(Master, seed) { Turns = 60 };
            // Runs after the bout is made and before its course, so the course starts from the
            // shuffled positions.
            sparring.OnStart = bout =>
            {
                var board = new Board(bout, Master.Stages[bout.StageId]);
                // Becomes an array before anybody moves, so that usable cells are judged on the
                // untouched board.
                var cells = (from x in Enumerable.Range(0, board.stageSizeX) from y in Enumerable.Range(0, board.stageSizeY) select new IntVector2(x, y)).Where(board.IsUsable).ToArray();
                random.Shuffle(cells);
                // Each active fighter takes another index of the shuffled array, hence nobody
                // shares a cell.
                foreach (var (place, fighter) in bout.Combatants.Where(fighter => fighter.IsActive).Index()) fighter.Stand(cells[place]);
            };
            var quest = quests[seed % quests.Count];
            var heroes = new[] { 11001, 23001, 32001 };
            // Gathered instead of asserted, so that one run shows all stuck pairs of quest and
            // seed. The message gives their number and the first twenty.
            if (!sparring.Fight(quest, sparring.Party(1 + seed % 12, heroes)).IsClosed) endless.Add($"quest {quest.id}, seed {seed}");
        }
        Assert.True(endless.Count == 0, $"{endless.Count}: {string.Join("; ", endless.Take(20))}");
    }

    [Fact]
    public void The_same_chance_leads_to_the_same_battle()
    {
        // Builds its own Sparring with seed 7, so both runs start with fresh dice. Anything that
        // drew from another source, or depended on an unstable order, would make the two texts
        // differ.
        string Play()
        {
            var sparring = new Sparring(Master, 7);
            var told = new List<object>();
            // Moves come before skills whatever their numbers are. That does no harm, since both
            // runs are written down in the same way.
            sparring.OnActions = (_, batch) => told.AddRange([.. batch.Moves, .. batch.Skills]);
            sparring.OnOrder = (_, order) => told.AddRange([.. order.Actions.Moves, .. order.Actions.Skills]);
            sparring.Fight(Master.Quests[301], sparring.Party(3, 11001, 23001, 32001));
            return string.Join('\n', told.Select(record => Json.Write(record)));
        }

        Assert.Equal(Play(), Play());
    }

    /// <summary>The client never asks again for whoever has nothing more to do in an order.</summary>
    [Fact]
    public void Nobody_is_done_whom_a_chain_burst_would_bring_back()
    {
        // Counts the allies who did play a card after the burst. Without it the test could pass
        // merely because no burst ever brought anybody a card.
        var returned = 0;
        foreach (var quest in Master.Quests.All)
        {
            var sparring = new Sparring(Master, quest.id);
            var player = sparring.Party(3, 11001, 23001, 32001);
            var bout = new QuestMaker(Master, sparring.Dice).Make(quest, player, player.Characters);
            var course = new QuestCourse(Master, sparring.Dice, bout, new DateTime(2024, 1, 3));
            // A quest without an active companion beside the leader has nothing to show here.
            if (bout.Active(Battle.OrderSequence.First).FirstOrDefault(fighter => !fighter.IsLeader) is not { } ally) continue;
            // Fills the gauge at once, so that a burst does not have to be earned first.
            bout.First.Gauge = Master.Constant("battle_chain_gauge_max");
            var (isDone, second) = (false, 0);
            // Asks every five seconds until the ally reports nothing more. The step is added
            // before the loop ends: done at second 10 means that the burst comes at 15.
            for (; second < 50 && !isDone && !bout.IsClosed; second += 5) isDone = !course.Decide(ally, second, null).HasMore;
            if (bout.IsClosed || course.Burst(second) == null) continue;
            // The same ally at the same second, with only the burst in between, so a new card is
            // owed to the burst. If he had already said that he was done, a client would no longer
            // ask and the card would be lost.
            var hasCard = course.Decide(ally, second, null).Actions.Skills.Count > 0;
            Assert.False(isDone && hasCard, quest.name);
            if (hasCard) returned++;
        }
        Assert.True(returned > 0);
    }

    /// <summary>The client asks an ally only until he has nothing more to play in an order.</summary>
    [Theory]
    [InlineData(203)]
    [InlineData(204)]
    public void Allies_who_only_help_from_afar_come_nearer_all_the_same(int questId)
    {
        var sparring = new Sparring(Master, 1);
        var player = sparring.Party(2, 11001, 23001, 32001);
        var bout = new QuestMaker(Master, sparring.Dice).Make(Master.Quests[questId], player, player.Characters);
        var course = new QuestCourse(Master, sparring.Dice, bout, new DateTime(2024, 1, 3));
        // The starting cell is noted before the first decision, for the comparison at the end.
        var (guard, start) = (bout.Combatants[1], bout.Combatants[1].Cell);
        for (var turn = 1; turn <= 3 && !bout.IsClosed; turn++)
        {
            // The body is empty because Decide itself carries out what it decides. The loop stops
            // asking as soon as HasMore is false, as the client does.
            for (var second = 5; second < 50 && course.Decide(guard, second, null).HasMore; second += 5) { }
            if (!bout.IsClosed) course.Proceed();
        }
        Assert.NotEqual(start, guard.Cell);
    }

    /// <summary>Somebody who always takes his third-best choice: a quest is no wall, and no walk either.</summary>
    [Fact]
    public void A_newcomer_wins_nine_of_ten_first_quests()
    {
        var told = new List<string>();
        foreach (var quest in Master.Quests.All.Where(quest => quest.id < 300))
        {
            // Twenty seeds at strength 2, with the leader taking his third choice and his friends
            // their first.
            var battles = Enumerable.Range(0, 20).Select(seed => new Sparring(Master, seed)).Select(sparring => sparring.Fight(quest, sparring.Party(2, 11001, 23001, 32001), place: 3)).ToList();
            var (won, turns) = (battles.Count(bout => bout.Quest!.IsCleared == true), battles.Average(bout => bout.Turn));
            // 18 of 20 is nine in ten. The average counts lost battles too and may be 2 or 7 but
            // not beyond: 19 wins in 7.5 turns are reported as too long.
            if (won < 18 || turns is < 2 or > 7) told.Add($"quest {quest.id}: {won} of 20 won, {turns} turns");
        }
        Assert.True(told.Count == 0, string.Join("; ", told));
    }

    [Fact]
    public void Fights_of_the_story_that_follow_each_other_share_neither_foes_nor_a_board()
    {
        // The first two are lessons on the street.
        var quests = Master.Document.gameStoryMasters.Where(story => story.questId != null).OrderBy(story => story.id).Select(story => Master.Quests[story.questId!.Value]).Skip(2).ToList();
        // Zipping the list with itself shifted by one gives the neighbours: A, B, C become A with
        // B and B with C. Boards are compared by the first wave only, foes over all waves.
        foreach (var (before, next) in quests.Zip(quests.Skip(1)))
            Assert.True(before.waves[0].stageId != next.waves[0].stageId && !Foes(before).Intersect(Foes(next)).Any(), $"{before.id} and {next.id}");

        static IEnumerable<long> Foes(QuestRules quest) => quest.waves.SelectMany(wave => wave.enemies).Select(enemy => enemy.enemyMasterId);
    }

    /// <summary>The lesson comes before the one about growth, which follows the first defeat.</summary>
    [Fact]
    public void Whoever_tries_automatic_play_in_its_lesson_wins()
    {
        // Found through the constant, so the test follows the lesson if it moves to another story.
        // Single throws unless exactly one story has that id.
        var quest = Master.Quests[Master.Document.gameStoryMasters.Single(story => story.id == Master.Constant("tutorial_for_auto_game_story_id")).questId!.Value];
        var won = 0;
        for (var seed = 0; seed < 20; seed++)
        {
            var sparring = new Sparring(Master, seed);
            var player = sparring.Ungrown(11001, 23001, 32001);
            var bout = new QuestMaker(Master, sparring.Dice).Make(quest, player, player.Characters);
            bout.Id = seed;
            var course = new QuestCourse(Master, sparring.Dice, bout, new DateTime(2024, 1, 3));
            // Here the course plays for the whole party, the leader included, so the loop replaces
            // Sparring.Fight. A battle still open after turn 15 is not a win.
            while (!bout.IsClosed && bout.Turn <= 15)
            {
                course.PlayForParty(1, []);
                if (!bout.IsClosed) course.Proceed();
            }
            if (bout.Quest!.IsCleared == true) won++;
        }
        // Three quarters of the seeds must be won.
        Assert.True(won >= 15, $"{won} of 20 won");
    }

    /// <summary>A crane, barrels and bricks at once: no single mistake may be the last one.</summary>
    [Fact]
    public void Whoever_has_never_grown_stops_the_crane_too()
    {
        // Three ways of choosing times eight seeds make 24 fights, of which four may fail. An
        // unfinished fight counts as lost, since its IsCleared is not true.
        var lost = (from place in Enumerable.Range(1, 3)
                    from seed in Enumerable.Range(0, 8)
                    let sparring = new Sparring(Master, seed)
                    where sparring.Fight(Master.Quests[206], sparring.Ungrown(11001, 23001, 32001), place).Quest!.IsCleared != true
                    select (place, seed)).ToList();
        Assert.True(lost.Count <= 4, string.Join(' ', lost));
    }

    [Fact]
    public void Friends_leave_the_last_blows_of_the_first_quests_to_the_player()
    {
        // Takes 102, 104 and 201 to 206, because "and" binds more closely than "or" in a pattern.
        foreach (var quest in Master.Quests.All.Where(quest => quest.id is 102 or 104 or > 200 and < 207))
            for (var seed = 0; seed < 5; seed++)
            {
                var sparring = new Sparring(Master, seed);
                sparring.OnActions = (bout, batch) =>
                {
                    // Only a batch that leaves no foe standing can hold the last blow.
                    if (bout.HasActive(Battle.OrderSequence.Second)) return;
                    // The last skill in the batch that knocked out somebody with an Enemy, so a
                    // fallen friend does not count. A batch without one is passed over.
                    var last = batch.Skills.FindLast(skill => skill.effects.Exists(effect => effect.isKnockedOut == true && bout.Find(effect.toBattleCharacterId)!.Enemy != null));
                    if (last != null) Assert.True(bout.Find(last.battleCharacterId)!.IsLeader, quest.name);
                };
                sparring.Fight(quest, sparring.Party(2, 11001, 23001, 32001));
            }
    }

    /// <summary>One foe is left, with a single hit point, beside a friend.</summary>
    [Theory]
    [InlineData(5, 5, false, 0, false)]
    [InlineData(5, 3, false, 0, false)]
    [InlineData(5, 2, false, 0, true)]
    [InlineData(5, 2, true, 0, false)]
    [InlineData(5, 1, true, 0, true)]
    [InlineData(5, 1, false, 1, false)]
    [InlineData(5, 1, false, -1, true)]
    [InlineData(9, 9, true, 0, true)]
    [InlineData(5, 1, false, 1, true, true)]
    public void The_last_one_waits_for_a_player_who_still_plays(int turn, int playedTurn, bool isBesidePlayer, int stepsTowards, bool isFelled, bool hasBeenNearer = false)
    {
        // The rows differ by little on purpose. In turn 5 the friend waits with a PlayedTurn of 3
        // but not of 2, and beside the player he waits at 2 but not at 1. One step towards the foe
        // makes him wait, a step away does not, nor does a step when Nearest was already 1. In
        // turn 9 he strikes in any case.
        var sparring = new Sparring(Master, 1);
        var bout = new QuestMaker(Master, sparring.Dice).Make(Master.Quests[201], sparring.Party(2, 11001, 23001, 32001), sparring.Party(2, 11001, 23001, 32001).Characters);
        var friend = bout.Combatants[1];
        // The list is copied first because the loop changes the very status by which Active
        // chooses.
        foreach (var foe in bout.Active(Battle.OrderSequence.Second).Skip(1).ToList()) foe.Status = BattleCharacter.Status.KnockedOut;
        var last = bout.Active(Battle.OrderSequence.Second).Single();
        (last.Hp, last.Barrier, friend.Ap, bout.Turn, bout.Quest!.PlayedTurn) = (1, 0, 10, turn, playedTurn);
        if (hasBeenNearer) bout.Quest.Nearest = 1;
        // The foe stands next to the friend and has one hit point and no barrier, while the friend
        // has 10 AP. If he is spared, it is by choice and not for want of reach or strength.
        last.Stand(new IntVector2(friend.X + 1, friend.Y));
        bout.Combatants[0].Ap = 10;
        // Beside the player means that the foe stands between the two: friend at X, foe at X + 1,
        // player at X + 2. Otherwise the player starts at (1, 0).
        bout.Combatants[0].Stand(isBesidePlayer ? new IntVector2(last.X + 1, last.Y) : new IntVector2(1, 0));
        var course = new QuestCourse(Master, sparring.Dice, bout, new DateTime(2024, 1, 3));
        // Goes through the course, not through Stand, so that it counts as a move of the player: 1
        // leads to (2, 0), -1 to (0, 0).
        if (stepsTowards != 0) course.Move(bout.Combatants[0], 0, new IntVector2(1 + stepsTowards, 0));
        for (var second = 0; second < 50 && last.IsActive; second += 10) course.Decide(friend, second, null);
        Assert.Equal(isFelled, !last.IsActive);
    }
}
