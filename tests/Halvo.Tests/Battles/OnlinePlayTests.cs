using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Halvo.BattleCore;
using Halvo.Models;
using Halvo.Models.Data;
using Halvo.Models.Formatters;
using Halvo.Models.Messages;
using Halvo.Server;
using Xunit;

namespace Halvo.Tests.Battles;

public sealed class OnlinePlayTests : BattlePlay
{
    readonly Queue<(bool IsResumed, OrderCleanupInfoData? Cleanup)> orders = [];
    readonly List<string> told = [];
    List<BattleCoreCharacter> fallen = [];
    bool isOver;

    /// <summary>Results on a bad line: they come when they like.</summary>
    readonly List<Action> late = [];
    readonly Random line = new(3);

    DateTime ServerNow => Server.World.Clock.Utc.AddHours(9);

    public enum Return { Never, InOrder, AfterOrder }

    [Theory]
    [InlineData(true, Return.Never)]
    [InlineData(false, Return.InOrder)]
    [InlineData(true, Return.AfterOrder)]
    public void The_mirror_shows_what_the_server_decided(bool isArena, Return returns)
    {
        Server.Developer.StepClock(TimeSpan.Zero);
        var channel = HalvoMultiplayerServiceManager.Instance;
        Finish(channel.ConnectAsync());
        var id = Server.Developer.Battle(Me.user.id, isArena);
        var logic = Enter(id, isArena, Battle.BattleStatus.PrepareBeforeLoadingCompleted);
        var knowsCleanup = false;
        logic.LoadingCompleted();
        Until(() => logic.othersLoadComplete);
        logic.StartMessageFlushing();
        while (!isOver)
        {
            Until(() => orders.Count > 0 || isOver || fallen.Count > 0, logic);
            if (isOver) break;
            if (fallen.Count > 0) SendSomebody(logic);
            if (orders.Count == 0) continue;
            // Healing that was part of the state at the entry would be shown twice.
            if (orders.Dequeue().Cleanup != null) Assert.False(knowsCleanup);
            knowsCleanup = false;
            Until(() => ServerNow >= logic.currentOrderStartAt, logic);
            Compare(logic, $"{logic.currentTurnNumber}/{logic.currentOrderSequence}");
            if (returns == Return.InOrder && logic.currentTurnNumber == 2)
            {
                returns = Return.Never;
                logic.StartAction();
                Play(logic, seconds: 5);
                logic = EnterAgain(logic);
            }
            logic.StartAction();
            Play(logic, seconds: 60);
            if (isOver || logic.isSettled) break;
            Run(logic.CoWaitOrderEndEvent(logic.currentTurnNumber, logic.currentOrderSequence), () =>
            {
                Deliver();
                Show(logic);
            });
            if (returns == Return.AfterOrder && logic.currentTurnNumber == 2)
            {
                returns = Return.Never;
                logic = EnterAgain(logic);
                knowsCleanup = true;
                logic.StartAction();
                // The clock stands still: whoever waits for it waits for ever.
                Run(logic.CoWaitOrderEndEvent(logic.currentTurnNumber, logic.currentOrderSequence), () =>
                {
                    Deliver();
                    Show(logic);
                });
            }
            logic.EndAction();
        }
        Until(() => isOver, logic);
        Assert.False(logic.isFatalError);
        Assert.Null(CriticalError);
        Assert.Equal(isArena ? "arena" : "faction", Assert.Single(told));
    }

    /// <summary>The server has said that everybody still takes his place. Before the client asks for more, they have.</summary>
    [Fact]
    public void The_first_order_may_begin_while_the_player_comes_back()
    {
        Server.Developer.StepClock(TimeSpan.Zero);
        Finish(HalvoMultiplayerServiceManager.Instance.ConnectAsync());
        var id = Server.Developer.Battle(Me.user.id, isArena: false);
        var bout = Server.World.Battles.Find(id)!;
        Server.Developer.Run(() => { new OnlineCourse(Server.World, bout, Server.World.Clock.Now).Loaded(); return true; });
        Until(() => bout.Status == Battle.BattleStatus.InBattle);
        var logic = Enter(id, isArena: false, Battle.BattleStatus.PrepareAfterLoadingCompleted);
        Assert.False(logic.isFatalError);
        Assert.True(orders.Dequeue().IsResumed);
        Compare(logic, "entered");
    }

    /// <summary>Poison works at the end of an order. Who comes back while others still take their places finds it in what the server tells him.</summary>
    [Fact]
    public void What_an_order_has_left_behind_is_shown_once()
    {
        Server.Developer.StepClock(TimeSpan.Zero);
        Finish(HalvoMultiplayerServiceManager.Instance.ConnectAsync());
        var id = Server.Developer.Battle(Me.user.id, isArena: true);
        var bout = Server.World.Battles.Find(id)!;
        Server.Developer.Run(() => { Course().Loaded(); return true; });
        Until(() => bout.Status == Battle.BattleStatus.InBattle);
        Until(() => ServerNow > bout.Online!.OrderStart);
        var logic = Enter(id, isArena: true, Battle.BattleStatus.InBattle, () =>
        {
            Server.Developer.Run(() =>
            {
                var (victim, fallen) = (bout.Active(bout.Order).First(), bout.Active(bout.Order).Last());
                victim.Conditions.Add(new Condition { Type = BattleCharacter.SkillEffectType.DamageOverTime, Amount = 45, Turns = 3 });
                (fallen.Status, fallen.Hp, fallen.KnockedOutAt) = (BattleCharacter.Status.KnockedOut, 0, Server.World.Clock.Now);
                return true;
            });
            Until(() => bout.Online!.IsShowing);
            Server.Developer.Run(() => { Course().Watched(Me.user.id, bout.Turn, bout.Order); return true; });
            // Its events have arrived.
            for (var i = 0; i < 20; i++) Frame(isWaiting: true);
        });
        Assert.Single(fallen);
        fallen = [];
        logic.StartMessageFlushing();
        Until(() => orders.Count > 0, logic);
        Assert.Equal((false, 0), (orders.Peek().IsResumed, orders.Peek().Cleanup?.damageOverTimeEffects.Count ?? 0));
        Assert.Empty(fallen);
        Compare(logic, "next order");

        OnlineCourse Course() => new(Server.World, bout, Server.World.Clock.Now);
    }

    /// <summary>While the state of the battle is on its way, and after it, the client still hears of the order before, and that this one begins.</summary>
    BattleLogicGvg EnterAgain(BattleLogicGvg former)
    {
        var (turn, order) = (former.currentTurnNumber, (int)former.currentOrderSequence);
        former.Dispose();
        orders.Clear();
        Server.Developer.Next("battle/info", Trick.Delay, 100);
        var logic = Enter(former.battleId, former.isArena, Battle.BattleStatus.InBattle, () =>
        {
            EndPast();
            Server.Developer.Push(4, 3, new() { ["1"] = turn, ["2"] = order });
        });
        EndPast();
        Compare(logic, "entered again");
        logic.StartMessageFlushing();
        Assert.True(orders.Dequeue().IsResumed);
        return logic;

        void EndPast() => Server.Developer.Push(4, 13, new() { ["1"] = turn - 1, ["2"] = order, ["4"] = new List<object?> { 1 } });
    }

    BattleLogicGvg Enter(long id, bool isArena, Battle.BattleStatus status, Action? meanwhile = null)
    {
        var callbacks = new BattleLogicGvg.Callbacks
        {
            onOrderStart = (isResumed, _, cleanup) => orders.Enqueue((isResumed, cleanup)),
            onStartReserveSelect = (knockedOut, _, _) => fallen = knockedOut.ToList(),
            onCharacterActivate = _ => { }, onTalk = (_, _, _, _) => { }, onPublicEmoticon = (_, _) => { }, onPrivateEmoticon = (_, _) => { },
            onEndOrderRequest = _ => { }, onRequestProceedOrderFailed = () => { }, onAddScore = (_, _, _, _, _) => { },
            onInitialPositionChange = _ => { }, onInitialPositionChangeAccept = () => { }, onInitialPositionChangeReject = () => { },
            onEnd = (faction, arena) =>
            {
                if (!isOver) told.Add(arena != null ? "arena" : faction != null ? "faction" : "nothing");
                isOver = true;
            },
            baseCallbacks = Callbacks,
        };
        var logic = new BattleLogicGvg(Me.user.id, HalvoMultiplayerServiceManager.Instance.GetService(), isArena, () => ServerNow, null, callbacks, false);
        var service = HalvoMultiplayerServiceManager.Instance.GetService();
        Delay<BattleMoveActionMessage>(logic, "HandleMoveAction", handler => service.OnBattleMoveAction -= handler, handler => service.OnBattleMoveAction += handler);
        Delay<BattleSkillActionMessage>(logic, "HandleSkillAction", handler => service.OnBattleSkillAction -= handler, handler => service.OnBattleSkillAction += handler);
        meanwhile?.Invoke();
        Run(logic.CoStart(id, status));
        return logic;
    }

    void Delay<T>(BattleLogicGvg logic, string name, Action<MultiplayerEventHandler<T>> remove, Action<MultiplayerEventHandler<T>> add) where T : MsgPackProtocolObject
    {
        var handler = (MultiplayerEventHandler<T>)Delegate.CreateDelegate(typeof(MultiplayerEventHandler<T>), logic, name);
        remove(handler);
        add(message => late.Add(() =>
        {
            if (!logic.IsDisposed) handler(message);
        }));
    }

    void Deliver()
    {
        for (var i = late.Count; i > 0; i--)
        {
            if (line.Next(3) == 0) continue;
            var one = line.Next(late.Count);
            var deliver = late[one];
            late.RemoveAt(one);
            deliver();
        }
    }

    void Play(BattleLogicGvg logic, float seconds)
    {
        var (isBusy, kicks) = (false, new Dictionary<long, float>());
        var (turn, order) = (logic.currentTurnNumber, logic.currentOrderSequence);
        while (!logic.HasEndedOrder(turn, order) && logic.secondsSinceOrderStart < seconds)
        {
            logic.TryKickAi(kicks);
            if (!isBusy) isBusy = Act(logic);
            Pass(logic, action => isBusy &= action.character != logic.myCharacter);
            isBusy &= Rejected.Count == 0;
            Rejected.Clear();
        }
    }

    void SendSomebody(BattleLogicGvg logic)
    {
        if (fallen.Find(one => one.userId == logic.myUserId) != null && logic.FindWaitingByUserId(logic.myUserId).FirstOrDefault() is { } successor)
        {
            Until(() => logic.GetReturnPositions(true).Any(), logic);
            var cell = logic.GetReturnPositions(true).First();
            Finish(logic.ToActive(successor, cell.x, cell.y));
        }
        fallen = [];
    }

    void Until(Func<bool> condition, BattleLogicGvg? logic = null)
    {
        for (var i = 0; !condition(); i++)
        {
            Assert.True(i < 3000, "Nothing happens any more.");
            Pass(logic, null);
        }
    }

    /// <summary>A fifth of a second for the server, a moment for the messages on their way.</summary>
    void Pass(BattleLogicGvg? logic, Action<BattleCoreAction>? shown)
    {
        Server.Developer.StepClock(TimeSpan.FromSeconds(0.2));
        Thread.Sleep(1);
        logic?.UpdatePerFrame(0.2f);
        Frame(isWaiting: false);
        Deliver();
        if (logic is { IsDisposed: false }) Show(logic, shown);
    }
}
