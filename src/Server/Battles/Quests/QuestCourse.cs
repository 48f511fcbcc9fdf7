using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The course of a quest battle: the player's order step by step, then that of the enemies at once.</summary>
sealed partial class QuestCourse
{
    const int MostEnemy = 6, EnemyPause = 3, BeginnersChoice = 3, Patience = 2, PatienceWithReaders = 3, LongFight = 8;

    /// <summary>A second of the order in which all legs are ready.</summary>
    const int Late = 999;

    readonly Referee referee;
    readonly Tactician mind;
    readonly Muster muster;
    readonly Bout bout;
    readonly QuestRun quest;

    public QuestCourse(Master master, Dice dice, Bout bout, DateTime now)
    {
        (this.bout, quest) = (bout, bout.Quest!);
        referee = new Referee(master, dice, bout, now);
        mind = new Tactician(referee);
        muster = new Muster(master);
    }

    /// <summary>The seconds that a client sends are cut to whole ones, so it may be up to one further.</summary>
    public MoveActionData Move(Combatant mover, int second, IntVector2 to)
    {
        Pass(second);
        if (!mover.CanMove(second + 1) || !referee.CanReach(mover, to)) throw Outrun("そこへは移動できません。");
        if (mover.IsLeader && Last is { } last && new Trail(referee.Board, mover, [last.Cell]) is var way && way.From(to) is var steps && steps < way.From(mover.Cell) && steps < quest.Nearest)
            (quest.PlayedTurn, quest.Nearest) = (bout.Turn, steps);
        return referee.Move(mover, to, second);
    }

    public SkillActionData Play(Combatant performer, HandCard card, int second, IntVector2 aim, bool continuesCombo)
    {
        Pass(second);
        if (referee.Refuses(performer, card, aim) is { } reason) throw Outrun(reason);
        return NotePlaying(referee.Perform(performer, card, aim, second, continuesCombo));
    }

    /// <returns>One decision of an ally, and whether it may find something to do later in this order.</returns>
    public (Batch Actions, bool HasMore) Decide(Combatant ally, int second, IntVector2? pin, int place = 1)
    {
        Pass(second);
        var batch = new Batch(bout.Preceding());
        if (mind.Decide(ally, second, pin, place, Spared(ally)) is { } choice) Act(ally, choice, second, batch, combo: true);
        if (bout.IsClosed || !ally.IsActive) return (batch, false);
        if (HasCardToCome(ally, pin)) return (batch, true);
        // Nobody asks him again in this order, so he goes on towards the others now: else he would stand in his corner for ever.
        if (batch.Skills.Count > 0 && batch.Moves.Count == 0 && mind.Decide(ally, second, pin, place, Spared(ally)) is { Card: null } walk) Act(ally, walk, second, batch, combo: true);
        return (batch, false);
    }

    /// <returns>The number of the action; null when the gauge is not full.</returns>
    public (long Number, List<long> After)? Burst(int second)
    {
        Pass(second);
        if (!referee.CanBurst(bout.First)) return null;
        var after = bout.Preceding();
        return (referee.Burst(bout.First), after);
    }

    /// <summary>Ends the player's order, lets the enemies act and prepares the next turn.</summary>
    public EnemyOrder Proceed()
    {
        var order = new EnemyOrder { PlayerEnd = referee.EndOrder(), Raging = referee.Rage() };
        referee.BeginOrder(bout.Turn, Battle.OrderSequence.Second);
        order.Actions = Fight();
        if (bout.IsClosed) return order;
        order.EnemyEnd = referee.EndOrder();
        if (!bout.HasActive(Battle.OrderSequence.Second)) NextWave();
        else CallForHelp(order);
        referee.BeginOrder(bout.Turn + 1, Battle.OrderSequence.First);
        quest.Elapsed = 0;
        return order;
    }

    /// <summary>Somebody else was quicker. No message interrupts the fight: the client takes back what it has shown.</summary>
    public static Refusal Outrun(string reason) => new(Error.BattleInvalid, reason);

    /// <summary>The boss, or else the strongest.</summary>
    Combatant? Last => bout.Active(Battle.OrderSequence.Second).MaxBy(static foe => (foe.IsLeader, foe.Vigour));

    /// <summary>Who strikes plays, and who comes nearer to the last one than before. Who only walks to and fro may never reach anybody: then his friends do it.</summary>
    SkillActionData NotePlaying(SkillActionData deed)
    {
        if (bout.Find(deed.battleCharacterId) is { Enemy: null, IsLeader: true } && deed.effects.Exists(effect => bout.Find(effect.toBattleCharacterId) is { Enemy: not null }))
            (quest.PlayedTurn, quest.Nearest) = (bout.Turn, int.MaxValue);
        return deed;
    }

    /// <summary>
    /// In the first quests the boss, or else the strongest of a wave, is the player's as long as he plays: friends wear him down and help,
    /// but the last blow is not theirs. Whoever has him before his fists may take his time, though no fight grows long by it.
    /// </summary>
    Combatant? Spared(Combatant ally)
    {
        if (!quest.IsPlayersFight || bout.Turn > LongFight || ally.IsLeader || Last is not { } last) return null;
        return bout.Turn <= quest.PlayedTurn + (IsWithinPlayersReach(last) ? PatienceWithReaders : Patience) ? last : null;
    }

    bool IsWithinPlayersReach(Combatant foe) => bout.Active(Battle.OrderSequence.First).FirstOrDefault(fighter => fighter.IsLeader) is { } player
        && player.Cards.Exists(card => referee.Skill(card).ContainsEffect(Skill.EffectType.Attack) && referee.Refuses(player, card, foe.Cell) == null);

    /// <summary>Who lacks points only may still get them from a chain burst.</summary>
    bool HasCardToCome(Combatant ally, IntVector2? pin)
    {
        var points = ally.Ap;
        if (referee.MayBurst(bout.First)) ally.Ap += referee.BurstPoints;
        var hasCard = mind.Decide(ally, Late, pin, spared: Spared(ally)) is { Card: not null };
        ally.Ap = points;
        return hasCard;
    }

    IEnumerable<IntVector2> Cells =>
        from x in Enumerable.Range(0, referee.Board.stageSizeX) from y in Enumerable.Range(0, referee.Board.stageSizeY) select new IntVector2(x, y);

    void Pass(int second)
    {
        if (second is < 0 or > QuestRun.OrderSeconds) throw Refusal.Malformed();
        quest.Elapsed = Math.Max(quest.Elapsed, second);
    }

    Batch Fight()
    {
        var (batch, decisions) = (new Batch(bout.Preceding()), 0);
        foreach (var enemy in bout.Active(Battle.OrderSequence.Second).OrderBy(enemy => enemy.Id).ToList())
            for (var i = 0; i < enemy.Enemy!.Actions && decisions < MostEnemy && enemy.IsActive && !bout.IsClosed; i++)
            {
                var second = decisions * EnemyPause;
                var choice = enemy.Enemy.Warned is { } skillId ? Strike(enemy, skillId) : mind.Decide(enemy, second, place: quest.IsEasy ? BeginnersChoice : 1);
                if (choice == null) break;
                Act(enemy, choice, second, batch, combo: false);
                decisions++;
                // What he has announced falls in his next order: the player has his own to leave the marked cells.
                if (enemy.Enemy.Warned != null) break;
            }
        return batch;
    }

    /// <summary>The announced attack falls on the marked cells; nobody there, nobody hit.</summary>
    Choice? Strike(Combatant enemy, int skillId)
    {
        enemy.Enemy!.Warned = null;
        return mind.Aim(enemy, muster.Card(enemy.Id, skillId, 1));
    }

    void Act(Combatant who, Choice choice, int second, Batch batch, bool combo)
    {
        if (choice.Cell != who.Cell) batch.Moves.Add(referee.Move(who, choice.Cell, second, batch.After));
        if (choice.Card is { } card && who.IsActive) batch.Skills.Add(NotePlaying(referee.Perform(who, card, choice.Aim, second, combo, batch.After)));
    }

    void NextWave()
    {
        quest.Wave++;
        quest.Nearest = int.MaxValue;
        referee.ChangeStage(quest.Waves[quest.Wave - 1]);
        // The board may have changed below somebody's feet.
        foreach (var fighter in bout.Active(Battle.OrderSequence.First).Where(fighter => !referee.Board.IsUsable(fighter.Cell)).ToList()) Enter(fighter);
        foreach (var enemy in bout.Combatants.Where(enemy => enemy.Enemy is { IsReinforcement: false } part && part.Wave == quest.Wave)) Enter(enemy);
    }

    /// <summary>Who is left alone calls those who wait for it.</summary>
    void CallForHelp(EnemyOrder order)
    {
        if (bout.Active(Battle.OrderSequence.Second).ToList() is not [{ Enemy.Calls: true } caller]) return;
        var called = bout.Combatants.FindAll(enemy => enemy is { Status: BattleCharacter.Status.Waiting, Enemy.IsReinforcement: true } && enemy.Enemy.Wave == quest.Wave);
        if (called.Count == 0) return;
        called.ForEach(Enter);
        (order.Callers, order.Called) = ([caller.Id], called.ConvertAll(enemy => enemy.Id));
    }

    /// <summary>On its own cell, or the nearest free one.</summary>
    void Enter(Combatant who)
    {
        var (board, home) = (referee.Board, who.Cell);
        who.Status = BattleCharacter.Status.Waiting;
        who.Stand(Cells.Where(board.IsFree).MinBy(cell => (Board.Distance(cell, home), Math.Abs(cell.x - home.x), -cell.x)));
        who.Status = BattleCharacter.Status.Active;
    }
}
