using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Threading;
using Ardun;
using Ardun.ServiceModel;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Halvo.Tests.Net;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>
/// The game's own battle logic against the real server, without pictures: what it hands on is applied in the order of its numbers,
/// as if it were shown in no time.
/// </summary>
public abstract class BattlePlay : OnlineTest
{
    static readonly ClientDataJsonResponse Document = ShippedContent.ReadMaster();

    readonly List<BattleCoreAction> shown = [];

    private protected BattlePlay() : base(ShippedContent.Folder)
    {
        Document.SetGlobalValues();
        Document.SetGameDb();
        SkillData.MakeSkillEffectMasterDataTable();
        SetErrors((Halvo.Server.Error.BattleInvalid, Models.Data.Error.ActionType.ApplicationDecide));
        SignIn();
        Finish(Services.Get<UserService>().Userinfo());
        BattleScene.instance = new BattleScene();
    }

    /// <summary>What would have thrown the player out of the battle.</summary>
    private protected static string? CriticalError => BattleScene.instance!.criticalError;

    public override void Dispose()
    {
        BattleScene.instance = null;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    private protected static UserinfoResponse Me => MyUserData.Instance!;

    private protected BattleLogic.Callbacks Callbacks => new()
    {
        onMove = shown.Add, onSkill = shown.Add, onBurst = shown.Add, onBurstRequest = _ => { }, onBurstRequestFail = () => { }, onSkillAccept = _ => { },
        onSkillReject = (skill, _) => Rejected.Add(skill.name), onAfterSkillPositionMismatch = (skill, _) => Rejected.Add($"{skill.name} ends elsewhere"),
        onMoveAccept = () => { }, onMoveReject = _ => Rejected.Add("move"),
    };

    /// <summary>Another one may always be quicker; then the player's wish comes back.</summary>
    private protected List<string> Rejected { get; } = [];

    /// <summary>Something has been handed on that the mirror does not show yet.</summary>
    private protected bool IsShowing => shown.Count > 0;

    private protected void Await(Operation operation) => Finish(operation);

    /// <summary>Steps the game until the routine has ended.</summary>
    private protected void Run(IEnumerator steps, Action? eachFrame = null)
    {
        var routine = new UserCoroutine(steps);
        var since = Stopwatch.GetTimestamp();
        while (routine.MoveNext())
        {
            Assert.True(Stopwatch.GetElapsedTime(since).TotalSeconds < 30, "Something waits for ever.");
            Frame(isWaiting: true);
            eachFrame?.Invoke();
        }
    }

    /// <param name="isWaiting">For the server, which takes its real time.</param>
    private protected void Frame(bool isWaiting)
    {
        Host.Step();
        if (isWaiting) Thread.Sleep(1);
    }

    /// <summary>Whatever was handed on happens in the mirror.</summary>
    private protected void Show(BattleLogic logic, Action<BattleCoreAction>? told = null)
    {
        foreach (var action in shown.OrderBy(action => action.actionNumber).ToList())
        {
            shown.Remove(action);
            Assert.True(logic.TryApplyAction(action));
            if (action is BattleCoreActionSkill { data.effects: { } effects })
                foreach (var effect in effects.Where(effect => effect.isKnockedOut == true)) logic.NotifyKnockOut(logic.FindCharacter(effect.toBattleCharacterId)!);
            told?.Invoke(action);
        }
    }

    /// <summary>Everybody is in the mirror as he is on the server. It may be answering a call right now: its state is read in its turn.</summary>
    private protected void Compare(BattleLogic logic, string when) => Server.Developer.Run(() =>
    {
        Compare(logic, Server.World.Battles.Find(logic.battleId)!, when);
        return true;
    });

    static void Compare(BattleLogic logic, Bout bout, string when)
    {
        foreach (var who in bout.Combatants)
        {
            var mirrored = logic.FindCharacter(who.Id)!;
            Assert.Equal((when, who.Id, who.Status), (when, mirrored.id, mirrored.status));
            if (who.IsActive)
                Assert.Equal((when, who.Id, who.Hp, who.Ap, who.Barrier, who.X, who.Y), (when, mirrored.id, mirrored.hp, mirrored.ap, mirrored.barrier, mirrored.position.x, mirrored.position.y));
            if (who.IsActive) Assert.Equal((when, who.Id, Names(who.Conditions.Select(condition => condition.Type))), (when, mirrored.id, Names(mirrored.skillEffects.Select(effect => effect.type))));
        }
        Assert.Equal((when, bout.Side(logic.GetMyOrderSequence()).Gauge), (when, logic.friendTeam!.chainGauge));
        if (bout.Online != null)
            foreach (var team in new[] { logic.friendTeam, logic.enemyTeam! }) Assert.Equal((when, bout.Side(team.orderSequence).KnockOuts), (when, team.knockOutCount));
        Assert.True(logic.HasAllActionFlushed() && !logic.isFatalError, when);
    }

    /// <summary>Seen already.</summary>
    private protected sealed class Shown : BattleActionScheduler.Schedule
    {
        public Shown(BattleCoreAction action) : base(null!, null) => (coreAction, state) = (action, State.End);

        public override BattleCoreAction coreAction { get; }

        public override void UpdateCharacterToCellMap(Dictionary<long, int> map) { }
    }

    static string Names(IEnumerable<BattleCharacter.SkillEffectType> types) => string.Join(' ', types.Order());

    /// <summary>As a player would: a card that reaches an opponent, else some steps towards him.</summary>
    /// <returns>False when there is nothing to do.</returns>
    private protected static bool Act(BattleLogic logic)
    {
        var me = logic.myCharacter!;
        if (!me.IsActive() || !logic.IsInMyOrderTime()) return false;
        foreach (var card in me.skillsInHand.Where(card => card.IsInvokable(logic, me)))
            if (logic.GetActiveCharacters().OrderByDescending(target => !logic.IsAlly(target)).FirstOrDefault(target => card.IsInvokableTo(logic, me, target)) is { } target)
            {
                logic.RequestSkill(card.skill, target.position.x, target.position.y);
                return true;
            }
        if (logic.myMovingRange is not { } range || !me.IsMoveGaugeFull(logic.secondsSinceOrderStart) || me.ContainsSkillEffect(BattleCharacter.SkillEffectType.MoveForbidden)) return false;
        var cells = WalkingRange.Find(logic, me, range);
        var foes = logic.enemyTeam!.GetActiveCharacters().Select(foe => foe.position).ToList();
        if (foes.Count == 0) return false;
        int Far(IntVector2 cell) => foes.Min(foe => Math.Abs(foe.x - cell.x) + Math.Abs(foe.y - cell.y));
        var reachable = from x in Enumerable.Range(0, cells.GetLength(0))
                        from y in Enumerable.Range(0, cells.GetLength(1))
                        where cells[x, y] == Battle.MovingRangeStatus.Movable
                        select new IntVector2(me.position.x + x - cells.GetLength(0) / 2, me.position.y + y - cells.GetLength(1) / 2);
        var best = reachable.Prepend(me.position).MinBy(Far);
        return best != me.position && logic.RequestMove(best.x, best.y);
    }
}
