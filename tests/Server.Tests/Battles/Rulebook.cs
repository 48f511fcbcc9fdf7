/*
 * Replays the records of a battle on a small model of its own and asserts that they are complete
 * and in order. Begin notes how everybody starts; after that Burst and the two public Checks must
 * be called in the order in which things happened, because they share one running action number.
 * Each record is first tested against the model and then applied to it, and at the end of a batch
 * Compare holds the model against the bout. Somebody forbidden to move is learnt from the bout in
 * Compare and binds the records of the next batch.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>What every record of a battle keeps. A client that gets one that does not would hang, or begin the battle anew.</summary>
sealed class Rulebook(Master master)
{
    /// <summary>
    /// What the records have told so far, by combatant. A knocked-out fighter stays in with 0 hit
    /// points.
    /// </summary>
    readonly Dictionary<long, (int Hp, int Barrier, int X, int Y)> known = [];

    /// <summary>Those who cannot leave their cell.</summary>
    readonly HashSet<long> held = [];

    /// <summary>Those who come when the order is over: while it runs their cells are free.</summary>
    readonly HashSet<long> called = [];
    /// <summary>
    /// The number of the latest action or burst, and what it was when the current order began. They
    /// are equal while nothing has happened in the order.
    /// </summary>
    long last, orderStart;

    public void Begin(Bout bout)
    {
        (last, orderStart) = (0, 0);
        Note(bout);
    }

    /// <summary>
    /// Bursts are numbered in the same series as moves and skills: after action 6 a burst must be
    /// 7, and the next action 8.
    /// </summary>
    public void Burst(long number) => Assert.Equal(++last, number);

    public void Check(Bout bout, Batch batch)
    {
        Read(bout, batch);
        Compare(bout);
    }

    public void Check(Bout bout, EnemyOrder order)
    {
        // The player's order ends before the enemies act, so its poison and healing must be
        // applied first. Otherwise the first hit would meet the wrong hit points.
        Clean(order.PlayerEnd);
        orderStart = last;
        // What somebody announces falls in his next order: the player has his own to leave the marked cells.
        foreach (var warning in order.Actions.Skills.Where(skill => skill.effects.Exists(effect => effect.warningSkillId != null)))
            Assert.DoesNotContain(order.Actions.Skills, skill => skill.battleCharacterId == warning.battleCharacterId && skill.actionNumber > warning.actionNumber);
        // Needed only while the actions are read: Stands then ignores those called, and others may
        // walk over the cells kept for them.
        called.UnionWith(order.Called);
        Read(bout, order.Actions);
        called.Clear();
        if (order.EnemyEnd != null) Clean(order.EnemyEnd);
        // Who comes now stands on a new cell.
        foreach (var who in bout.Combatants.Where(who => who.IsActive && known[who.Id].Hp == who.MaxHp)) known[who.Id] = (who.Hp, who.Barrier, who.X, who.Y);
        Compare(bout);
        orderStart = last;
    }

    void Clean(OrderCleanupInfoData info)
    {
        // Poison comes before healing, and the order matters at the bottom: 5 hit points with 10
        // poison and 3 healing end at 3, the other way round at 0. Entries for the same fighter
        // add up, as each starts from the stored result of the last.
        foreach (var poison in info.damageOverTimeEffects)
        {
            var (hp, barrier, x, y) = known[poison.battleCharacterId];
            (hp, barrier) = Hurt(hp, barrier, poison.damage);
            known[poison.battleCharacterId] = (hp, barrier, x, y);
        }
        foreach (var healing in info.healOverTimeEffects)
        {
            var (hp, barrier, x, y) = known[healing.battleCharacterId];
            // Not capped at the maximum here, so healHp has to be what was really gained, or
            // Compare fails.
            known[healing.battleCharacterId] = (hp + healing.healHp, barrier, x, y);
        }
    }

    void Read(Bout bout, Batch batch)
    {
        // One line for a deed, in which people are numbers: their names might be read as commands.
        foreach (var skill in batch.Skills)
        {
            Assert.InRange(skill.effectDescriptions.Count, 0, 1);
            // One or more entries of the form [ids:3,12]： and a text. The text may contain neither
            // brackets nor another such colon, so that an entry cannot be mistaken for the start
            // of the next.
            Assert.All(skill.effectDescriptions.Concat(skill.releasedEffectDescriptions), static line => Assert.Matches(@"^(　?\[ids:\d+(,\d+)*\]：[^\[\]：]+)+$", line));
        }
        // A batch names the action it follows, but only within its own order: with a start of 4
        // and a latest action of 6 it must say 6, and with 4 and 4 nothing.
        Assert.Equal(last > orderStart ? [last] : new List<long>(), batch.After);
        var numbers = batch.Moves.Select(move => move.actionNumber).Concat(batch.Skills.Select(skill => skill.actionNumber)).Order().ToList();
        // No gap and no number twice: after 6, three records must be 7, 8 and 9.
        Assert.Equal(Enumerable.Range((int)last + 1, numbers.Count).Select(number => (long)number), numbers);
        // Moves and skills lie in separate lists, so they are replayed by number. A skill may
        // depend on a move that came just before it.
        foreach (var number in numbers)
        {
            if (batch.Moves.Find(move => move.actionNumber == number) is { } move) Check(bout, move);
            else Check(batch.Skills.Find(skill => skill.actionNumber == number)!);
            last = number;
        }
    }

    void Check(Bout bout, MoveActionData move)
    {
        var (hp, barrier, x, y) = known[move.battleCharacterId];
        Assert.Equal(new PointData(x, y), move.moveFrom);
        Assert.DoesNotContain(move.battleCharacterId, held);
        // The mover himself is among those who stand, so a move to his own cell fails as well.
        // Cells come from the records, whereas the bout says who is active.
        Assert.DoesNotContain(known, other => Stands(bout, other.Key) && (other.Value.X, other.Value.Y) == (move.moveTo.x, move.moveTo.y));
        (hp, barrier) = Hurt(hp, barrier, move.burnEffect?.damage ?? 0);
        known[move.battleCharacterId] = (hp, barrier, move.moveTo.x, move.moveTo.y);
    }

    void Check(SkillActionData action)
    {
        // Within one action: who has been hit by a normal attack, and the latest stage shown for
        // the performer.
        var (performer, struck, shown) = (action.battleCharacterId, new HashSet<long>(), 0);
        foreach (var effect in action.effects)
        {
            // An effect without a source comes from the performer.
            var (to, from) = (effect.toBattleCharacterId, effect.fromBattleCharacterId ?? performer);
            var (hp, barrier, x, y) = known[to];
            Assert.True(new[] { effect.damage, effect.healHp, effect.gotBarrierAmount }.Count(value => value != null) <= 1, $"{action}");
            // Damage and attack type appear together or not at all.
            Assert.True(effect.attackType == null == (effect.damage == null), $"{action}");
            Assert.NotNull(effect.isKnockedOut);
            // Normal hits come from the performer and strike each target once. Add does the
            // remembering, and runs only for such a hit.
            Assert.False(effect.attackType == Skill.AttackType.Normal && (from != performer || !struck.Add(to)), $"{action}");
            // An additional hit comes from somebody else, and not from one whom this action has
            // already struck.
            Assert.False(effect.attackType == Skill.AttackType.Additional && (from == performer || struck.Contains(from)), $"{action}");
            Assert.False(effect.attackType == Skill.AttackType.Counter && (effect.counterSkillId == null || to != performer), $"{action}");
            Assert.False(effect.attackType == Skill.AttackType.Self && (to != performer || effect.isKnockedOut == true), $"{action}");
            // Neither side of a follow-up or counter may be down already, judged by the model at
            // this point of the action.
            Assert.False(effect.attackType is Skill.AttackType.Additional or Skill.AttackType.Counter && (hp == 0 || known[from].Hp == 0), $"{action}");
            // What befalls the performer must come in stages that never go back: self-damage and
            // absorbed hit points first, then healing or barrier, then counters. Absorbing is
            // tested before healing in ShownAs, so it stays in the first stage. Other effects have
            // no stage and may stand anywhere.
            if (to == performer && ShownAs(effect) is { } stage)
            {
                Assert.True(stage >= shown, $"{action}: {master.Skills[action.skillId].name}");
                shown = stage;
            }
            // Whoever endures is left with 1 hit point and no barrier, whatever the damage was.
            if (effect.damage is { } damage) (hp, barrier) = effect.isEndured == true ? (1, 0) : Hurt(hp, barrier, damage);
            if (effect.isKnockedOut == true) (hp, barrier) = (0, 0);
            hp += effect.healHp ?? 0;
            barrier += effect.gotBarrierAmount ?? 0;
            // Before the displacement below, so one effect may free somebody and move him at once.
            if (effect.isNeutralized == true) held.Remove(to);
            if ((effect.knockbackTo ?? effect.drawTo ?? effect.moveTo) is { x: { } newX, y: { } newY })
            {
                Assert.DoesNotContain(to, held);
                (x, y) = (newX, newY);
            }
            // Stored before the swap, which overwrites both entries.
            known[to] = (hp, barrier, x, y);
            if (effect.isPositionSwapped == true)
            {
                Assert.True(!held.Contains(to) && !held.Contains(performer), $"{action}");
                // Only the cells change hands: with the target at (2, 3) and the performer at (5,
                // 1), the target ends at (5, 1) and the performer at (2, 3).
                var other = known[performer];
                (known[to], known[performer]) = ((hp, barrier, other.X, other.Y), (other.Hp, other.Barrier, x, y));
            }
        }
        if (master.Skills[action.skillId].attackCount is null or 0) Assert.DoesNotContain(action.effects, effect => effect.attackType == Skill.AttackType.Normal);
    }

    /// <summary>In this order the client shows what happens to the performer. In another one his gauge would end elsewhere: it is never fuller than full.</summary>
    static int? ShownAs(SkillActionEffectData effect) =>
        effect.attackType == Skill.AttackType.Self || effect.skillEffectType == BattleCharacter.SkillEffectType.HpAbsorb ? 1
        : effect.healHp != null || effect.gotBarrierAmount != null ? 2
        : effect.attackType == Skill.AttackType.Counter ? 3 : null;

    /// <summary>What the records told is what the server knows.</summary>
    void Compare(Bout bout)
    {
        // Those who still wait are left out, since records do not speak of them yet.
        foreach (var who in bout.Combatants.Where(who => who.Status != BattleCharacter.Status.Waiting))
            Assert.True((who.Hp, who.Barrier, who.X, who.Y) == known[who.Id], $"{who.Name} {who.Id}: {(who.Hp, who.Barrier, who.X, who.Y)}, told {known[who.Id]}, action {last}");
        Assert.Distinct(bout.Combatants.Where(who => who.IsActive).Select(who => who.Cell));
        Hold(bout);
    }

    void Hold(Bout bout)
    {
        held.Clear();
        // Rebuilt from the bout each time, so a hold that has run out disappears too.
        held.UnionWith(bout.Combatants.Where(who => who.Under(BattleCharacter.SkillEffectType.MoveForbidden) != null).Select(who => who.Id));
    }

    void Note(Bout bout)
    {
        // Includes those who wait, because known is later read by id and throws for a missing one.
        foreach (var who in bout.Combatants) known[who.Id] = (who.Hp, who.Barrier, who.X, who.Y);
    }

    /// <summary>
    /// The barrier takes the damage first: 100 hit points and barrier 30 against 50 leave 80 and 0,
    /// against 20 they leave 100 and 10.
    /// </summary>
    static (int Hp, int Barrier) Hurt(int hp, int barrier, int damage) =>
        (System.Math.Max(0, hp - System.Math.Max(0, damage - barrier)), System.Math.Max(0, barrier - damage));

    bool Stands(Bout bout, long id) => bout.Find(id)!.IsActive && !called.Contains(id);
}
