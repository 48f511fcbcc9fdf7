using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>From one order to the next, and the end.</summary>
sealed partial class OnlineCourse
{
    const int WatchSeconds = 30, ReserveDelay = 1, ReserveSeconds = 8, OrderDelay = 2, CleanupDelay = 2, EntranceDelay = 3, LonelySeconds = 120, LookEvery = 30, BurstDelay = 1;

    public void Do(BoutStep step)
    {
        switch (step.Kind)
        {
            case BoutStepKind.ConfirmPlaces: BeginFight(); break;
            case BoutStepKind.EndOrder when !run.IsShowing: EndOrder(); break;
            case BoutStepKind.StopWatching when run.IsShowing: GoOn(); break;
            case BoutStepKind.BotEnters: SendSomebody(step.UserId, isTold: true); break;
            case BoutStepKind.EndReserve: EndReserve(); break;
            case BoutStepKind.LookForPlayers: LookForPlayers(); break;
            case BoutStepKind.GrantBurst when IsInOrder: BurstIfAgreed(bout.Order); break;
        }
    }

    public void Begin() => Plan(BoutStepKind.LookForPlayers, LookEvery);

    /// <summary>A player has seen everything of the order.</summary>
    public void Watched(long userId, int turn, Battle.OrderSequence order)
    {
        if (!run.IsShowing || run.ReserveEnd != null || turn != bout.Turn || order != bout.Order) return;
        if (!run.Watched.Contains(userId)) run.Watched.Add(userId);
        if (bout.Combatants.Where(IsPlayer).All(fighter => run.Watched.Contains(fighter.UserId!.Value))) GoOn();
    }

    /// <summary>A waiting fighter takes the place of one who fell.</summary>
    public void Enter(Combatant successor, IntVector2 cell)
    {
        var isDue = run.ReserveStart != null && successor.Status == BattleCharacter.Status.Waiting && Replaced(successor.UserId!.Value) != null;
        if (!isDue || !ReturnCells(successor.Side).Contains(cell)) throw QuestCourse.Outrun("そこからは復帰できません。");
        Send(successor, cell, isTold: true);
        if (run.Fallen.TrueForAll(id => HasReturned(bout.Find(id)!.UserId!.Value))) NextOrder([]);
    }

    /// <summary>Who comes back after the end of an order has not been told of it, and would wait. What it has changed is part of what he sees.</summary>
    public void Return(long userId)
    {
        if (!run.IsShowing || bout.IsClosed) return;
        var end = OrderEnd(null);
        world.Transactions.AfterCommit(() => world.Sockets.Send(userId, end));
    }

    /// <summary>For developers: it is over now, and this is how.</summary>
    public void Decide(Battle.OrderSequence side, Battle.ResultType result)
    {
        run.Decided = side == Battle.OrderSequence.First ? result : Verdict.Reverse(result);
        End();
    }

    /// <summary>Something in it is broken: nobody has won, and nobody pays for it.</summary>
    public void Abandon()
    {
        (run.Decided, run.IsVoid) = (Battle.ResultType.Draw, true);
        End();
    }

    public void Choose(Combatant successor) => run.Choices[successor.UserId!.Value] = successor.Id;

    Push OrderEnd(OrderCleanupInfoData? cleanup) => new Push(4, 13).Add(1, bout.Turn).Add(2, bout.Order).Add(3, cleanup).Add(4, bout.OrderActions());

    void BeginFight()
    {
        (bout.Status, run.PlacesUntil) = (Battle.BattleStatus.InBattle, null);
        referee.BeginOrder(1, Battle.OrderSequence.First);
        OpenOrder(FirstOrderDelay);
        Tell(new Push(4, 7).Add(1, run.OrderStart).Add(2, run.OrderEnd).Add(3, View.Left).Add(4, View.Right));
    }

    void OpenOrder(double delay)
    {
        run.OrderStart = now.AddSeconds(delay);
        run.OrderEnd = run.OrderStart.AddSeconds(bout.Active(bout.Order).Any(IsHuman) ? HumanSeconds : BotSeconds);
        (run.IsShowing, run.ReserveStart, run.ReserveEnd) = (false, null, null);
        run.Fallen.Clear();
        run.Watched.Clear();
        run.Rested.Clear();
        foreach (var fighter in bout.Combatants) fighter.Player!.EndsTurn = null;
        Plan(BoutStepKind.EndOrder, (run.OrderEnd - now).TotalSeconds);
        if (bout.Active(bout.Order).Any(fighter => fighter.WantsBurst)) Plan(BoutStepKind.GrantBurst, delay + BurstDelay);
    }

    void EndOrder()
    {
        run.Steps.RemoveAll(step => step.Kind == BoutStepKind.EndOrder);
        run.Cleanup = referee.EndOrder();
        (run.OrderEnd, run.IsShowing) = (now, true);
        Tell(OrderEnd(run.Cleanup));
        Plan(BoutStepKind.StopWatching, WatchSeconds);
    }

    void GoOn()
    {
        run.Steps.RemoveAll(step => step.Kind == BoutStepKind.StopWatching);
        if (bout is { IsEndless: false, Turn: >= OnlineRun.FinalTurn, Order: Battle.OrderSequence.Second })
        {
            End();
            return;
        }
        run.Fallen = bout.Combatants.Where(fighter => fighter.Status == BattleCharacter.Status.KnockedOut).GroupBy(fighter => fighter.UserId!.Value)
            .Where(user => !HasReturned(user.Key) && Successors(user.Key).Any()).Select(user => user.MaxBy(fighter => fighter.KnockedOutAt)!.Id).ToList();
        if (run.Fallen.Count == 0)
        {
            NextOrder([]);
            return;
        }
        (run.ReserveStart, run.ReserveEnd) = (now.AddSeconds(ReserveDelay), now.AddSeconds(ReserveDelay + ReserveSeconds));
        Tell(new Push(4, 19).Add(1, bout.Turn).Add(2, bout.Order).Add(3, run.Fallen.ToList()).Add(4, run.ReserveStart).Add(5, run.ReserveEnd));
        foreach (var fallen in run.Fallen.ConvertAll(id => bout.Find(id)!).Where(fallen => !IsHuman(fallen)))
            Plan(BoutStepKind.BotEnters, ReserveDelay + 2 + world.Dice.Roll(3), fallen.UserId!.Value);
        Plan(BoutStepKind.EndReserve, ReserveDelay + ReserveSeconds);
    }

    /// <summary>Who has not chosen by now is sent somebody.</summary>
    void EndReserve()
    {
        var entered = run.Fallen.Select(id => SendSomebody(bout.Find(id)!.UserId!.Value, isTold: false)).OfType<NewActiveBattleCharacterData>().ToList();
        NextOrder(entered);
    }

    NewActiveBattleCharacterData? SendSomebody(long userId, bool isTold)
    {
        if (HasReturned(userId) || Successors(userId).OrderByDescending(fighter => fighter.Id == run.Choices.GetValueOrDefault(userId)).FirstOrDefault() is not { } successor) return null;
        var entered = Send(successor, ReturnCells(successor.Side).First(), isTold);
        if (isTold && run.Fallen.TrueForAll(id => HasReturned(bout.Find(id)!.UserId!.Value))) NextOrder([]);
        return entered;
    }

    NewActiveBattleCharacterData Send(Combatant successor, IntVector2 cell, bool isTold)
    {
        successor.Status = BattleCharacter.Status.Active;
        successor.WantsBurst = bout.Find(Replaced(successor.UserId!.Value)!.Value)!.WantsBurst;
        successor.Stand(cell);
        var entered = new NewActiveBattleCharacterData
        {
            userId = successor.UserId!.Value, replacedBattleCharacterId = Replaced(successor.UserId.Value)!.Value, battleCharacterId = successor.Id,
            positionX = cell.x, positionY = cell.y, ap = successor.Ap,
        };
        if (isTold) Tell(new Push(4, 14).Add(1, bout.Turn).Add(2, bout.Order).Add(3, entered));
        return entered;
    }

    /// <param name="entered">Those who have not been told of yet.</param>
    void NextOrder(List<NewActiveBattleCharacterData> entered)
    {
        var hadReserve = run.ReserveStart != null;
        run.Steps.RemoveAll(step => step.Kind is BoutStepKind.BotEnters or BoutStepKind.EndReserve);
        var isSecond = bout.Order == Battle.OrderSequence.First;
        referee.BeginOrder(isSecond ? bout.Turn : bout.Turn + 1, isSecond ? Battle.OrderSequence.Second : Battle.OrderSequence.First);
        var hasCleanup = run.Cleanup is { } info && info.damageOverTimeEffects.Count + info.healOverTimeEffects.Count + info.releasedEffectDescriptions.Count > 0;
        OpenOrder(OrderDelay + (hasCleanup ? CleanupDelay : 0) + (hadReserve ? EntranceDelay : 0));
        Tell(new Push(4, 3).Add(1, bout.Turn).Add(2, bout.Order).Add(3, run.OrderStart).Add(4, run.OrderEnd).Add(5, run.Cleanup).Add(6, entered).Add(7, View.Left).Add(8, View.Right)
            .Add(9, bout.Combatants.Where(fighter => fighter.IsBot || fighter.IsAutomatic).Select(fighter => fighter.Id).ToList()));
    }

    void End()
    {
        bout.Status = Battle.BattleStatus.Closed;
        Tell(new Push(4, 4).Add(1, run.Cleanup).Add(2, bout.OrderActions()));
        Close();
    }

    /// <summary>Without anybody to fight for, a battle is decided as it stands.</summary>
    void LookForPlayers()
    {
        if (bout.Combatants.Exists(fighter => IsPlayer(fighter) && world.Sockets.IsConnected(fighter.UserId!.Value))) run.LastSeen = now;
        if ((now - run.LastSeen).TotalSeconds < LonelySeconds)
        {
            Plan(BoutStepKind.LookForPlayers, LookEvery);
            return;
        }
        bout.Status = Battle.BattleStatus.Closed;
        Close();
    }

    void Close()
    {
        run.Steps.Clear();
        run.ClosedAt = now;
        new OnlineRewards(world, bout, now).Pay();
    }

    bool HasReturned(long userId) => bout.Combatants.Exists(fighter => fighter.UserId == userId && fighter.IsActive);

    IEnumerable<Combatant> Successors(long userId) => bout.Combatants.Where(fighter => fighter.UserId == userId && fighter.Status == BattleCharacter.Status.Waiting);

    long? Replaced(long userId) => run.Fallen.Find(id => bout.Find(id)!.UserId == userId) is not 0 and var id ? id : null;

    /// <summary>Free cells from the own edge on, as many as the board has rows.</summary>
    IEnumerable<IntVector2> ReturnCells(Battle.OrderSequence side)
    {
        var (board, isLeft) = (referee.Board, side == run.LeftOrder);
        return (from x in Enumerable.Range(0, board.stageSizeX).Select(x => isLeft ? x : board.stageSizeX - 1 - x)
                from y in Enumerable.Range(0, board.stageSizeY)
                where board.IsFree(new IntVector2(x, y))
                select new IntVector2(x, y)).Take(board.stageSizeY);
    }
}
