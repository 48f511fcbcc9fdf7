using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Halvo.Tests.Battles;

public sealed class QuestPlayTests : BattlePlay
{
    const float FrameTime = 0.1f;

    readonly List<string> refused = [];

    /// <summary>Every quest of the second evening, played to its end; once it is entered anew in the middle of an order.</summary>
    [Theory]
    [InlineData(201, false)]
    [InlineData(204, true)]
    [InlineData(206, false)]
    public void The_mirror_shows_what_the_server_decided(int questId, bool returns)
    {
        Server.Developer.Story(GameStoryMasterData.FindByQuestId(questId)!.id - 1);
        Server.Developer.Lend(Me.user.id, new Loan { Level = 30, HasBestGear = true });
        var logic = Enter(questId, null);
        // Some answers get lost; the game asks again by itself, and nothing happens twice.
        foreach (var path in new[] { "pve/action/skill", "pve/request_ally_action" }) Server.Developer.Next(path, Trick.DropAfter, times: 1);
        Server.Developer.Next("pve/info/result", Trick.Error, 1001, times: 2);
        for (var turn = 1; logic.resultType == Battle.ResultType.NotDeterminedYet; turn++)
        {
            Assert.InRange(turn, 1, 30);
            if (returns && turn == 2)
            {
                PlayOrder(logic, seconds: 8);
                logic.Dispose();
                var resume = Ask<ResumeResponse>(Ardun.ServiceModel.Services.Get<Models.Service.UserService>().Resume());
                Assert.Equal(Battle.ResumeTarget.Pve, resume.resumeTarget);
                logic = Enter(questId, resume.questBattle!.questBattleInfo);
                Compare(logic, "entered again");
            }
            PlayOrder(logic, seconds: 60);
            Run(logic.CoEndMyOrder());
            if (logic.resultType != Battle.ResultType.NotDeterminedYet) break;
            logic.StartEnemyOrder();
            logic.BeginOrderTimer();
            logic.StartEnemyAction();
            Show(logic);
            if (logic.resultType != Battle.ResultType.NotDeterminedYet) break;
            logic.StartPlayerOrder(false);
            Compare(logic, $"turn {turn}");
        }
        Assert.Empty(refused);
        AssertWon(logic);
    }

    /// <summary>The computer plays on, order after order, and bursts as soon as it can.</summary>
    [Fact]
    public void Automatic_play_brings_a_quest_to_its_end()
    {
        const int questId = 204;
        Server.Developer.Dice([], seed: 1);
        Server.Developer.Story(GameStoryMasterData.FindByQuestId(questId)!.id - 1);
        Server.Developer.Lend(Me.user.id, new Loan { Level = 30, HasBestGear = true });
        var logic = Enter(questId, null);
        logic.SetAutoPlayEnabled(true);
        var bursts = 0;
        for (var turn = 1; logic.resultType == Battle.ResultType.NotDeterminedYet; turn++)
        {
            Assert.InRange(turn, 1, 30);
            Compare(logic, $"turn {turn}");
            if (logic.friendTeam!.isChainGaugeFull) logic.RequestBurst();
            logic.BeginOrderTimer();
            while (!logic.HasEndedOrder(turn, Battle.OrderSequence.First)) logic.UpdatePerFrame(FrameTime);
            Run(logic.CoEndMyOrder(), () =>
            {
                logic.UpdatePerFrame(0);
                Show(logic, action => bursts += action is BattleCoreActionBurst ? 1 : 0);
            });
            Show(logic);
            if (logic.resultType != Battle.ResultType.NotDeterminedYet) break;
            logic.StartEnemyOrder();
            logic.BeginOrderTimer();
            logic.StartEnemyAction();
            Show(logic);
            if (logic.resultType == Battle.ResultType.NotDeterminedYet) logic.StartPlayerOrder(false);
        }
        // The next battle would take it over.
        logic.SetAutoPlayEnabled(false);
        AssertWon(logic);
        Assert.True(bursts > 0);
    }

    public enum Meanwhile { OrderEnds, AutomaticPlay, ChainBurst, AllyDecides }

    /// <summary>The last blow is on its way to the server when something else is asked for.</summary>
    [Theory]
    [InlineData(Meanwhile.OrderEnds)]
    [InlineData(Meanwhile.AutomaticPlay)]
    [InlineData(Meanwhile.ChainBurst)]
    [InlineData(Meanwhile.AllyDecides)]
    public void Nothing_that_comes_after_the_last_blow_takes_the_victory_away(Meanwhile meanwhile)
    {
        const int questId = 201, Slow = 100;
        Enter(questId, null).Dispose();
        Server.Developer.Run(() => LeaveOneEnemy(Server.World.Battles.Find(Server.World.Player(Me.user.id).Quest)!));
        var logic = Enter(questId, Ask<ResumeResponse>(Ardun.ServiceModel.Services.Get<Models.Service.UserService>().Resume()).questBattle!.questBattleInfo);
        logic.BeginOrderTimer();
        logic.UpdatePerFrame(FrameTime);

        Server.Developer.Next("pve/action/skill", Trick.Delay, Slow);
        Server.Developer.Next("pve/request_ally_action", Trick.Delay, 3 * Slow);
        var ally = new RetVal<PveRequestAllyActionResponse>();
        var deciding = new UserCoroutine(meanwhile == Meanwhile.AllyDecides
            ? logic.CoRequestAllyAction(ally, logic.GetFriendsExceptMe().First(), -1, -1, -1, -1) : Array.Empty<object>().GetEnumerator());
        Assert.True(Act(logic));
        logic.UpdatePerFrame(FrameTime);
        if (meanwhile == Meanwhile.ChainBurst) logic.RequestBurst();
        if (meanwhile == Meanwhile.AutomaticPlay) logic.SetAutoPlayEnabled(true);
        if (meanwhile is Meanwhile.AutomaticPlay or Meanwhile.OrderEnds)
        {
            logic.UpdatePerFrame(1);
            logic.EndOrder();
            Run(logic.CoEndMyOrder(), () => logic.UpdatePerFrame(0));
        }
        for (var i = 0; i < 1000 && (!logic.isSettled || deciding.MoveNext()); i++)
        {
            logic.UpdatePerFrame(0);
            Frame(isWaiting: true);
        }
        for (var i = 0; i < 20; i++) Frame(isWaiting: true);
        Show(logic);
        AssertWon(logic);
    }

    /// <summary>Three quick taps: the first blow fells the one whom the second is meant for; the third is for somebody else.</summary>
    [Fact]
    public void A_blow_that_comes_too_late_is_refused_when_the_fall_has_been_seen_and_takes_no_other_with_it()
    {
        const int questId = 201;
        // Equal rolls leave the deck as it lies: he can pay its first three cards.
        Server.Developer.Dice(new double[24]);
        Enter(questId, null).Dispose();
        Server.Developer.Run(() => LeaveOneEnemy(Server.World.Battles.Find(Server.World.Player(Me.user.id).Quest)!, others: 1));
        var (callbacks, isSeen) = (Callbacks, false);
        callbacks.watchDeeds = () => () => !isSeen;
        var logic = Enter(questId, Ask<ResumeResponse>(Ardun.ServiceModel.Services.Get<Models.Service.UserService>().Resume()).questBattle!.questBattleInfo, callbacks);
        logic.BeginOrderTimer();
        logic.UpdatePerFrame(FrameTime);
        var (me, foes) = (logic.myCharacter!, logic.enemyTeam!.GetActiveCharacters().ToList());
        var cards = me.skillsInHand.Where(card => card.skill!.ContainsEffect(Skill.EffectType.Attack) && foes.TrueForAll(foe => card.IsInvokableTo(logic, me, foe))).Take(3).ToList();
        Assert.Equal(3, cards.Count);
        foreach (var (card, foe) in cards.Zip([foes[0], foes[0], foes[1]])) logic.RequestSkill(card.skill, foe.position.x, foe.position.y);
        void Pass(Func<bool> isEnough)
        {
            for (var i = 0; i < 3000 && !isEnough(); i++)
            {
                logic.UpdatePerFrame(0);
                Frame(isWaiting: true);
            }
        }

        Pass(() => !logic.isAwaitingAnswer);
        Pass(() => Rejected.Count > 0);
        Assert.Empty(Rejected);
        isSeen = true;
        Show(logic);
        Pass(() => logic.isSettled);
        Show(logic);
        Assert.Equal([cards[1].skill!.name], Rejected);
        AssertWon(logic);
    }

    [Fact]
    public void A_friend_who_has_played_all_his_cards_still_goes_to_his_pin()
    {
        const int questId = 204;
        Server.Developer.Story(GameStoryMasterData.FindByQuestId(questId)!.id - 1);
        var logic = Enter(questId, null);
        logic.BeginOrderTimer();
        using var friends = new BattlePveFriendAiScheduler(logic);
        var friend = logic.GetActiveFriendsExceptMe().First();
        LetThemPlay(until: 25);
        var pin = new IntVector2(0, friend.position.y > 2 ? 0 : 4);
        var before = Way();
        friend.SetNavigation(pin.x, pin.y);
        LetThemPlay(until: 50);
        Assert.True(Way() < before);

        int Way() => Math.Abs(friend.position.x - pin.x) + Math.Abs(friend.position.y - pin.y);

        void LetThemPlay(float until)
        {
            while (logic.secondsSinceOrderStart < until)
            {
                friends.Update();
                var isWaiting = !friends.IsAllResponded();
                logic.UpdatePerFrame(isWaiting ? 0 : FrameTime);
                Frame(isWaiting);
                Show(logic, action => friends.RegisterSchedule(action.character?.id ?? 0, new Shown(action)));
            }
        }
    }

    /// <summary>The first of two quick blows throws him two cells away. The second is still meant for him, and reaches as far.</summary>
    [Fact]
    public void A_second_blow_follows_whom_the_first_has_carried_away()
    {
        const int questId = 201, Throw = 12001, Kick = 1002, Leap = 14001;
        Enter(questId, null).Dispose();
        Server.Developer.Run(() =>
        {
            var bout = Server.World.Battles.Find(Server.World.Player(Me.user.id).Quest)!;
            var hero = bout.Combatants.Single(who => who.IsLeader && who.Enemy == null);
            hero.Stand(new IntVector2(3, Enumerable.Range(0, 4).First(y => bout.Combatants.TrueForAll(who => who == hero || who.Enemy != null || who.Y != y))));
            LeaveOneEnemy(bout);
            bout.Combatants.Last(static who => who.Enemy != null).Hp = 500;
            hero.Cards.Find(static card => card.SkillId == Kick)!.SkillId = Leap;
            hero.Cards.Sort((a, b) => Rank(a).CompareTo(Rank(b)));
            return true;
        });
        static int Rank(HandCard card) => card.IsExclusive ? 0 : card.SkillId is Throw or Leap ? 1 : 2;

        var logic = Enter(questId, Ask<ResumeResponse>(Ardun.ServiceModel.Services.Get<Models.Service.UserService>().Resume()).questBattle!.questBattleInfo);
        logic.BeginOrderTimer();
        logic.UpdatePerFrame(FrameTime);
        var foe = logic.enemyTeam!.GetActiveCharacters().Single();
        var (hp, from) = (foe.hp, foe.position);
        foreach (var card in new[] { Throw, Leap }) logic.RequestSkill(SkillData.Get(card), from.x, from.y);
        for (var i = 0; i < 3000 && (logic.isAwaitingAnswer || i < 20); i++)
        {
            logic.UpdatePerFrame(0);
            Frame(isWaiting: true);
        }
        var blows = 0;
        Show(logic, action => blows += action is BattleCoreActionSkill ? 1 : 0);
        Assert.Empty(Rejected);
        Assert.NotEqual(from, foe.position);
        Assert.Equal(2, blows);
        Assert.True(foe.hp < hp);
    }

    void AssertWon(BattleLogicPve logic)
    {
        Assert.False(logic.isFatalError);
        Assert.Null(CriticalError);
        Assert.Equal(Battle.ResultType.Win, logic.resultType);
        Run(logic.CoResult());
        Assert.True(logic.result.isFirstClear && logic.result.gotCoin > 0);
    }

    /// <summary>In the last wave, before the player's feet, with hardly any strength left.</summary>
    static bool LeaveOneEnemy(Bout bout, int others = 0)
    {
        var (hero, enemies) = (bout.Combatants.Single(who => who.IsLeader && who.Enemy == null), bout.Combatants.FindAll(who => who.Enemy != null));
        foreach (var enemy in enemies) enemy.Status = BattleCharacter.Status.KnockedOut;
        (hero.Ap, bout.Quest!.Wave, bout.StageId) = (10, bout.Quest.Waves.Count, bout.Quest.Waves[^1]);
        for (var i = 0; i <= others; i++)
        {
            var last = enemies[^(i + 1)];
            (last.Status, last.Hp, last.Barrier) = (BattleCharacter.Status.Active, 1, 0);
            last.Stand(new IntVector2(hero.X + 1, hero.Y - i));
        }
        return true;
    }

    BattleLogicPve Enter(int questId, QuestBattleInfoData? info, BattleLogic.Callbacks? told = null)
    {
        var callbacks = new BattleLogicPve.Callbacks { onOrderStart = (_, _, _, _, _) => { }, onBuchikire = (_, _) => { }, baseCallbacks = told ?? Callbacks };
        var logic = new BattleLogicPve(Me.user.id, questId, callbacks, () => SyncTime.now, false);
        Run(logic.CoStart(info, questId, Me.characters.Select(fighter => fighter.id).ToList()));
        return logic;
    }

    T Ask<T>(Ardun.Operation<T> operation)
    {
        Await(operation);
        return operation.Result;
    }

    void PlayOrder(BattleLogicPve logic, float seconds)
    {
        logic.BeginOrderTimer();
        using var friends = new BattlePveFriendAiScheduler(logic);
        var (isBusy, alliesActed, idle) = (false, false, 0);
        while (!logic.HasEndedOrder(logic.currentTurnNumber, Battle.OrderSequence.First) && logic.secondsSinceOrderStart < seconds)
        {
            friends.Update();
            alliesActed |= !friends.IsAllResponded() || !logic.HasAllActionFlushed() || IsShowing;
            if (!isBusy) isBusy = Act(logic);
            // The order's clock stands still while the server thinks: it would run out on a slow machine.
            var isWaiting = isBusy || !friends.IsAllResponded();
            logic.UpdatePerFrame(isWaiting ? 0 : FrameTime);
            Frame(isWaiting);
            Show(logic, action =>
            {
                isBusy &= action.character != logic.myCharacter;
                friends.RegisterSchedule(action.character?.id ?? 0, new Shown(action));
            });
            idle = isBusy || !friends.IsAllResponded() ? 0 : idle + 1;
            if (idle > 100) logic.EndOrder();
            alliesActed |= !friends.IsAllResponded() || !logic.HasAllActionFlushed();
            if (isBusy && Rejected.Count == 0) continue;
            // Only an ally who was quicker is a reason.
            if (!alliesActed) refused.AddRange(Rejected);
            (isBusy, alliesActed) = (false, false);
            Rejected.Clear();
        }
        Run(friends.CoWaitAllResponse(), () => Show(logic));
        for (var i = 0; i < 5000 && isBusy && Rejected.Count == 0; i++)
        {
            logic.UpdatePerFrame(0);
            Frame(isWaiting: true);
            Show(logic, action => isBusy &= action.character != logic.myCharacter);
        }
        if (!alliesActed) refused.AddRange(Rejected);
        Rejected.Clear();
        Show(logic);
        Compare(logic, $"order {logic.currentTurnNumber}");
    }
}
