using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using Halvo.Models.Data;
using Tour;
using static Halvo.Models.Data.SkillMotionPatternType;
using SkillEffectType = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Tests.Battles;

/// <summary>A skill result as a server could send it, made up by chance, and how everybody must be off after it.</summary>
sealed partial class RandomScene
{
    static readonly ILookup<SkillMotionPatternType, SkillData> Skills = MasterData.skills.Where(skill => skill.motionPatternData != null).ToLookup(skill => skill.motionPatternData!.motionPattern);
    static readonly SkillEffectType[] States = [SkillEffectType.AttackBuff, SkillEffectType.DefenseDebuff, SkillEffectType.SealedSkill, SkillEffectType.MoveStopped, SkillEffectType.Counter];

    readonly Random chance;
    readonly Dictionary<long, int> hp;
    readonly Dictionary<long, (int x, int y)> cells;
    readonly List<long> struck = [];
    readonly long performer;
    readonly string what;

    public RandomScene(Rehearsal battle, Random chance)
    {
        this.chance = chance;
        var players = battle.playerController.players;
        hp = players.ToDictionary(player => player.character.id, player => player.gaugeHp);
        cells = players.ToDictionary(player => player.character.id, player => (player.viewPosition.x, player.viewPosition.y));
        performer = Pick(hp.Keys);
        var skill = Pick(Skills[Pick(Skills.Select(skills => skills.Key))]);
        var pattern = skill.motionPatternData!.motionPattern;
        var target = pattern is Move ? performer : Pick(hp.Keys.Where(id => id != performer));
        Scene = new SkillScene(skill.id, performer, target);
        what = $"{skill.name} ({pattern}) by {performer} on {target}";
        if (pattern is Move) Scene.Add(new() { toBattleCharacterId = performer, skillEffectType = SkillEffectType.Move, moveTo = GoSomewhere(performer) });
        else if (skill.attackCount > 0) Attack(target, pattern);
        else Support(target, pattern);
    }

    public SkillScene Scene { get; }

    /// <summary>Hit points and barrier together.</summary>
    public IReadOnlyDictionary<long, int> Remaining => hp;

    public IReadOnlyDictionary<long, (int x, int y)> Cells => cells;

    public override string ToString() => what + string.Concat(Scene.Effects.Select(effect => "\n" + Absent().Replace(Engine.Json.Write(effect), "")));

    void Attack(long first, SkillMotionPatternType pattern)
    {
        var most = pattern is Throw or Swap ? 1 : 3;
        foreach (var target in hp.Keys.Where(id => id != performer).OrderBy(id => id == first ? -1 : chance.Next()).Take(chance.Next(most) + 1).ToArray())
            if (!struck.Contains(target)) Hit(target, pattern);
        if (Is(0.2)) Scene.Add(new() { toBattleCharacterId = performer, attackType = Skill.AttackType.Self, skillEffectType = SkillEffectType.SelfDamage, damage = Hurt(performer, chance.Next(1, 50)) });
        if (Is(0.2)) Scene.Add(new() { toBattleCharacterId = performer, skillEffectType = SkillEffectType.HpAbsorb, healHp = Heal(performer, chance.Next(1, 30)) });
        foreach (var target in struck.Where(id => hp[id] > 0).ToArray())
        {
            if (Is(0.3)) Scene.Add(Status(target));
            if (hp[performer] > 0 && Is(0.3)) Counter(target);
        }
        if (hp[struck[0]] > 0 && pattern is not (Throw or Swap) && Is(0.4)) Additional(struck[0]);
    }

    void Hit(long target, SkillMotionPatternType pattern)
    {
        var free = hp.Keys.Where(id => id != performer && !struck.Contains(id) && id != target).ToArray();
        long? covered = struck.Count == 0 && Is(0.2) ? target : null;
        if (covered != null) target = Pick(free);
        struck.Add(target);
        var hit = new SkillActionEffectData { toBattleCharacterId = target, coveredBattleCharacterId = covered, attackType = Skill.AttackType.Normal, isCritical = Is(0.2), isDamageReduced = Is(0.2) };
        if (Is(0.15)) (hit.damage, hit.isKnockedOut) = (Hurt(target, hp[target]), true);
        else hit.damage = Hurt(target, chance.Next(1, 300));
        if (covered == null && hp[target] > 0)
        {
            if (pattern is Draw) hit.drawTo = GoSomewhere(target);
            else if (Is(0.4)) hit.knockbackTo = GoSomewhere(target);
        }
        Scene.Add(hit);
        if (covered != null) struck.Add(covered.Value);
        if (pattern is Swap) TradePlaces(target);
    }

    void Counter(long from)
    {
        var isLast = Is(0.15);
        Scene.Counter(from, Hurt(performer, isLast ? hp[performer] : chance.Next(1, 40)));
        Scene.Effects[^1].isKnockedOut = isLast;
    }

    void Additional(long target)
    {
        foreach (var friend in hp.Keys.Where(id => id != performer && !struck.Contains(id)).Take(2).ToArray())
        {
            if (hp[target] == 0) return;
            var isLast = Is(0.2);
            Scene.Additional(friend, target, Hurt(target, isLast ? hp[target] : chance.Next(1, 50)));
            Scene.Effects[^1].isKnockedOut = isLast;
        }
    }

    void Support(long first, SkillMotionPatternType pattern)
    {
        if (pattern is Throw or Swap)
        {
            Scene.Add(Status(first));
            if (pattern is Swap) TradePlaces(first);
            return;
        }
        foreach (var target in hp.Keys.Where(_ => Is(0.4)).ToArray())
        {
            Scene.Add(chance.Next(3) switch
            {
                0 => new() { toBattleCharacterId = target, healHp = Heal(target, chance.Next(1, 30)) },
                1 => new() { toBattleCharacterId = target, gotBarrierAmount = Heal(target, chance.Next(1, 200)) },
                _ => Status(target),
            });
        }
    }

    void TradePlaces(long other)
    {
        Scene.Add(new() { toBattleCharacterId = other, isPositionSwapped = true });
        (cells[other], cells[performer]) = (cells[performer], cells[other]);
    }

    SkillActionEffectData Status(long target) => new() { toBattleCharacterId = target, skillEffectType = Pick(States) };

    SkillActionEffectMoveToData GoSomewhere(long who)
    {
        var cell = cells[who] = Pick(from x in Enumerable.Range(0, 8) from y in Enumerable.Range(1, 3) where !cells.ContainsValue((x, y)) select (x, y));
        return new() { x = cell.x, y = cell.y };
    }

    int Hurt(long who, int amount)
    {
        hp[who] -= amount;
        return amount;
    }

    int Heal(long who, int amount)
    {
        hp[who] += amount;
        return amount;
    }

    bool Is(double likely) => chance.NextDouble() < likely;

    T Pick<T>(IEnumerable<T> some)
    {
        var all = some.ToArray();
        return all[chance.Next(all.Length)];
    }

    [GeneratedRegex(@"""\w+"":(null|false),?")]
    private static partial Regex Absent();
}
