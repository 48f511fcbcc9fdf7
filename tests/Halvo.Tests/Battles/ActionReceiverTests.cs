/*
 * Checks that the receiver hands battle actions on once each and only after the actions they build
 * on. Make wires its three callbacks to two lists: released takes the number of whatever is handed
 * on, gains the gauge change of skills alone. One test shuffles a chain of actions with
 * duplicates, the other follows a single order step by step.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.CompilerServices;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Battles;

public class ActionReceiverTests
{
    readonly List<long> released = [];
    readonly List<int> gains = [];

    BattleActionReceiver Make(params long[] known) => new(known, move => released.Add(move.actionNumber), skill =>
    {
        released.Add(skill.actionNumber);
        gains.Add(skill.friendBurstGaugeDelta);
    }, burst => released.Add(burst.actionNumber));

    /// <summary>
    /// The numbers in after are the actions that must have been handed on before this one may be.
    /// </summary>
    static BattleCoreActionMove Move(long number, params long[] after) =>
        new(after, null, new MoveActionData { actionNumber = number, moveFrom = new(), moveTo = new() }, 1, Battle.OrderSequence.First, null!);

    static BattleCoreActionSkill Skill(long number, int gauge, params long[] after)
    {
        var skill = new BattleCoreActionSkill(after, null, new SkillActionData { actionNumber = number }, 1, Battle.OrderSequence.First, null!);
        skill.SetFriendBurstGaugeAfterApply(gauge);
        return skill;
    }

    /// <summary>
    /// The battle logic is created without running its constructor, so no battle has to be set up.
    /// Its fields are all at their defaults, which is enough only while nothing here reads them.
    /// </summary>
    static BattleCoreActionBurst Burst(long number, params long[] after) => new BattleCoreActionBurstPve(
        after, new PveRequestChainBurstResponse { actionNumber = number }, (BattleLogicPve)RuntimeHelpers.GetUninitializedObject(typeof(BattleLogicPve)));

    /// <summary>Results of one order in any sequence, some of them twice: each is handed on once, and never before what it builds on.</summary>
    [Fact]
    public void Whatever_comes_in_whatever_order_is_handed_on_once()
    {
        for (var seed = 0; seed < 200; seed++)
        {
            released.Clear();
            var (random, receiver, arrived) = (new Random(seed), Make(), new HashSet<long>());
            // Each number from 1 to 12 occurs once or twice, as the upper bound of Next is
            // exclusive. The seed makes a failing sequence repeatable.
            var numbers = Enumerable.Range(1, 12).SelectMany(number => Enumerable.Repeat(number, random.Next(1, 3))).ToArray();
            random.Shuffle(numbers);
            foreach (var number in numbers)
            {
                var after = number == 1 ? [] : new[] { number - 1L };
                // Receive must return true for a first arrival and false for a repeat, just as
                // HashSet.Add does. Number 7 is a burst, multiples of 3 are skills and the rest
                // moves.
                Assert.Equal(arrived.Add(number), number == 7 ? receiver.Receive(Burst(number, after))
                    : number % 3 == 0 ? receiver.Receive(Skill(number, 0, after)) : receiver.Receive(Move(number, after)));
            }
            Assert.Equal(Enumerable.Range(1, 12).Select(number => (long)number), released);
            Assert.True(receiver.HasAllFlushed());
        }
    }

    /// <summary>
    /// Action 5 is known from the start, so receiving it again is refused. 7 and 8 wait for 6; once
    /// that arrives, move 8 overtakes skill 7 although it came later. Gains are reckoned in the
    /// order of release: 50 - 20 = 30, then 30 - 50 = -20. The announced 9 keeps the receiver
    /// unflushed until it comes.
    /// </summary>
    [Fact]
    public void Moves_go_first_and_the_gauge_is_told_by_its_gains()
    {
        var receiver = Make(known: 5);
        receiver.ResetLastFriendBurstGauge(20);
        Assert.False(receiver.Receive(Move(5)));
        receiver.Receive(Skill(7, 30, 6));
        receiver.Receive(Move(8, 6));
        receiver.AddToBeArrived([9, 5], long.MaxValue);
        Assert.Empty(released);
        receiver.Receive(Skill(6, 50, 5));
        Assert.Equal([6, 8, 7], released);
        Assert.Equal([30, -20], gains);
        Assert.False(receiver.HasAllFlushed());
        receiver.Receive(Move(9));
        receiver.OnOrderStart(out var isError);
        Assert.False(isError);
    }
}
