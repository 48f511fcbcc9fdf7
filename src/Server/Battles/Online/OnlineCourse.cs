using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The course of a battle between players. Everybody is told at once what happens; the clock of the server rules.</summary>
sealed partial class OnlineCourse
{
    const int PlaceSeconds = 15, FirstOrderDelay = 3, HumanSeconds = 20, BotSeconds = 12, BeginnersChoice = 3, FirstGoodStrength = 4;

    /// <summary>In percent, of the deeds against somebody.</summary>
    const int FlagChance = 30;

    readonly World world;
    readonly Bout bout;
    readonly OnlineRun run;
    readonly DateTime now;
    readonly Referee referee;
    readonly Tactician mind;

    public OnlineCourse(World world, Bout bout, DateTime now)
    {
        (this.world, this.bout, this.now, run) = (world, bout, now, bout.Online!);
        referee = new Referee(world.Master, world.Dice, bout, now);
        mind = new Tactician(referee);
        View = new OnlineView(world.Master, bout, now);
    }

    public OnlineView View { get; }

    /// <summary>The second of the running order; below 0 before it.</summary>
    double Second => (now - run.OrderStart).TotalSeconds;

    bool IsInOrder => bout.Status == Battle.BattleStatus.InBattle && !run.IsShowing && Second >= 0 && now <= run.OrderEnd;

    /// <param name="userId">Who is ready. Everybody waits for the first; whoever was not there yet when he was is told when he comes.</param>
    public void Loaded(long userId = 0)
    {
        if (bout.Status != Battle.BattleStatus.PrepareBeforeLoadingCompleted)
        {
            var push = new Push(4, 16).Add(1, run.PlacesUntil ?? now);
            if (!bout.IsClosed && userId != 0) world.Transactions.AfterCommit(() => world.Sockets.Send(userId, push));
            return;
        }
        (bout.Status, run.PlacesUntil) = (Battle.BattleStatus.PrepareAfterLoadingCompleted, now.AddSeconds(PlaceSeconds));
        Plan(BoutStepKind.ConfirmPlaces, PlaceSeconds);
        Tell(new Push(4, 16).Add(1, run.PlacesUntil));
    }

    public void Place(Combatant fighter, IntVector2 cell)
    {
        var side = IsLeft(fighter) ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right;
        var isStart = world.Master.Document.stageInitialPositions.Exists(row => row.stageId == bout.StageId && row.stageSide == side && row.x == cell.x && row.y == cell.y);
        if (bout.Status > Battle.BattleStatus.PrepareAfterLoadingCompleted || !isStart || !referee.Board.IsFree(cell)) throw QuestCourse.Outrun("そこには配置できません。");
        fighter.Stand(cell);
        TellSide(fighter, new Push(4, 6).Add(1, fighter.Id).Add(2, new PointData(cell.x, cell.y)));
    }

    public void Move(Combatant mover, IntVector2 to)
    {
        Check(mover);
        // The client's clock may be up to a second ahead.
        if (!mover.CanMove(Second + 1) || !referee.CanReach(mover, to)) throw QuestCourse.Outrun("そこへは移動できません。");
        Tell(mover, referee.Move(mover, to, (int)Second));
    }

    public void Play(Combatant performer, HandCard card, IntVector2 aim, bool continuesCombo)
    {
        Check(performer);
        if (referee.Refuses(performer, card, aim) is { } reason) throw QuestCourse.Outrun(reason);
        Tell(referee.Perform(performer, card, aim, (int)Second, continuesCombo));
    }

    /// <summary>One decision of a computer player, or of one whose player has left. It may be that there is nothing to do.</summary>
    public void Decide(Combatant who)
    {
        if (!IsInOrder || !who.IsActive || who.Side != bout.Order || !(who.IsBot || who.IsAutomatic)) return;
        if (!bout.Active(who.Side).Any(IsHuman)) BurstIfAgreed(who.Side);
        var place = who.IsBot && who.Strength < FirstGoodStrength ? BeginnersChoice : 1;
        if (mind.Decide(who, Second, Pin(who), place) is { } choice)
        {
            Signal(who, choice);
            if (choice.Cell != who.Cell) Tell(who, referee.Move(who, choice.Cell, (int)Second));
            if (choice.Card is { } card && who.IsActive)
            {
                Tell(referee.Perform(who, card, choice.Aim, (int)Second, continuesCombo: true));
                if (bout.IsClosed || who.Cards.Exists(other => other.Wait == 0 && referee.Skill(other).consumeAp <= who.Ap)) return;
            }
        }
        Rest(who);
    }

    /// <summary>A wish stands until it is fulfilled, also through the rivals' order.</summary>
    public Battle.ChainBurstRequestResultType WishBurst(Combatant wisher)
    {
        if (bout.IsClosed || !wisher.IsActive || !referee.CanBurst(bout.Side(wisher.Side))) return Battle.ChainBurstRequestResultType.Failed;
        wisher.WantsBurst = true;
        Tell(new Push(4, 17).Add(1, wisher.Id), except: wisher.UserId);
        return IsInOrder && wisher.Side == bout.Order && BurstIfAgreed(wisher.Side) ? Battle.ChainBurstRequestResultType.Invoked : Battle.ChainBurstRequestResultType.Accepted;
    }

    public Battle.ProceedOrderRequestResultType WishEnd(Combatant wisher, int turn)
    {
        if (!IsInOrder || turn != bout.Turn || wisher.Side != bout.Order) return Battle.ProceedOrderRequestResultType.Failed;
        wisher.Player!.EndsTurn = turn;
        Tell(new Push(4, 20).Add(1, wisher.Id));
        if (bout.Active(bout.Order).Where(IsHuman).All(other => other.Player!.EndsTurn == turn)) EndOrder();
        return Battle.ProceedOrderRequestResultType.Accepted;
    }

    /// <summary>The player has nothing more to do with it, and gets nothing for it.</summary>
    public void LeaveToComputer(long userId)
    {
        if (!run.Deserters.Contains(userId)) run.Deserters.Add(userId);
        foreach (var fighter in bout.Combatants.Where(fighter => fighter.UserId == userId && !fighter.IsAutomatic))
        {
            fighter.IsAutomatic = true;
            Tell(new Push(4, 9).Add(1, fighter.Id).Add(2, true));
        }
    }

    public void Talk(Combatant sender, long? target, int? x, int? y)
    {
        (sender.TalkTarget, sender.TalkX, sender.TalkY) = (target, x, y);
        TellSide(sender, new Push(4, 15).Add(1, sender.Id).Add(2, target).Add(3, x).Add(4, y));
    }

    /// <summary>As people do, the computer's fighters now and then show their friends whom they are after, and take the flag away again.</summary>
    void Signal(Combatant who, Choice choice)
    {
        if (!who.IsBot || !bout.Active(who.Side).Any(IsPlayer)) return;
        var foe = choice.Card == null ? null : referee.Board.At(choice.Aim) is { IsActive: true } target && target.Side != who.Side ? target : null;
        if (who.TalkTarget != null) Talk(who, null, null, null);
        else if (foe != null && world.Dice.Chance(FlagChance)) Talk(who, foe.Id, null, null);
    }

    public void ShowEmoticon(Combatant sender, int type, bool isPublic)
    {
        if (type < 1 || type > (isPublic ? 8 : 4)) throw Refusal.Malformed();
        var push = new Push(4, isPublic ? 11 : 12).Add(1, sender.Id).Add(2, type);
        if (isPublic) Tell(push, except: sender.UserId);
        else TellSide(sender, push);
    }

    /// <summary>Where only computer players fight, nobody waits for the clock once all of them have done what they can.</summary>
    void Rest(Combatant who)
    {
        if (!run.Rested.Contains(who.Id)) run.Rested.Add(who.Id);
        if (bout.Active(bout.Order).All(fighter => !IsHuman(fighter) && run.Rested.Contains(fighter.Id))) EndOrder();
    }

    void Check(Combatant actor)
    {
        if (!IsInOrder || actor.Side != bout.Order) throw QuestCourse.Outrun("いまは行動できません。");
        if (!actor.IsActive) throw QuestCourse.Outrun("このキャラは行動できません。");
    }

    /// <summary>Where an ally has put his flag.</summary>
    IntVector2? Pin(Combatant who)
    {
        foreach (var ally in bout.Active(who.Side).Where(ally => ally != who && IsHuman(ally)))
        {
            if (ally.TalkTarget is { } id && bout.Find(id) is { IsActive: true } target) return target.Cell;
            if (ally is { TalkX: { } x, TalkY: { } y }) return new IntVector2(x, y);
        }
        return default;
    }

    bool BurstIfAgreed(Battle.OrderSequence order)
    {
        var side = bout.Side(order);
        if (!referee.CanBurst(side) || !bout.Active(order).Where(IsHuman).All(fighter => fighter.WantsBurst)) return false;
        var after = bout.Preceding();
        Tell(new Push(4, 18).Add(1, referee.Burst(side)).Add(2, after).Add(3, View.State(order)));
        return true;
    }

    void Tell(Combatant mover, MoveActionData move) =>
        Tell(new Push(4, 1).Add(1, bout.Turn).Add(2, bout.Order).Add(3, move).Add(4, View.People.State(mover)));

    void Tell(SkillActionData skill)
    {
        Tell(new Push(4, 2).Add(1, bout.Turn).Add(2, bout.Order).Add(3, skill).Add(4, View.Left).Add(5, View.Right));
        if (bout.IsClosed) Close();
    }

    void Tell(Push push, long? except = null) => Tell(push, except, _ => true);

    void TellSide(Combatant sender, Push push) => Tell(push, sender.UserId, fighter => fighter.Side == sender.Side);

    void Tell(Push push, long? except, Func<Combatant, bool> whom)
    {
        foreach (var user in bout.Combatants.Where(fighter => IsPlayer(fighter) && fighter.UserId != except && whom(fighter)).Select(fighter => fighter.UserId!.Value).Distinct())
            world.Transactions.AfterCommit(() => world.Sockets.Send(user, push));
    }

    void Plan(BoutStepKind kind, double seconds, long userId = 0)
    {
        var at = now.AddSeconds(seconds);
        run.Steps.Add(new BoutStep(kind, at, userId));
        world.LobbyClock.Wake(at);
    }

    bool IsLeft(Combatant fighter) => fighter.Side == run.LeftOrder;

    static bool IsPlayer(Combatant fighter) => !fighter.IsBot;

    /// <summary>Somebody sits in front of the screen and decides.</summary>
    static bool IsHuman(Combatant fighter) => fighter is { IsBot: false, IsAutomatic: false };
}
