/*
 * Collects the effects of one skill through chained calls, then plays them on a rehearsal's stage.
 * Play packs them into the action data, lets a BattleSkillUnit turn that into parts and starts
 * each part. The effects have to be added before Play, and the caller polls the returned condition
 * until it is true, which also disposes the parts.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo;
using Halvo.Models.Data;

namespace Tour;

/// <summary>One skill and what it does, written for a rehearsal: <c>new SkillScene(2001, me, rival).Hit(rival, 180).Counter(rival, 60)</c>.</summary>
public sealed class SkillScene(int skillId, long performer, long target)
{
    const int CounterSkill = 90101;

    readonly List<SkillActionEffectData> effects = [];
    IReadOnlyList<BattleActionBase> parts = [];

    public SkillData Skill { get; } = SkillData.Get(skillId) ?? throw new TourException($"there is no skill {skillId}");

    public IReadOnlyList<SkillActionEffectData> Effects => effects;

    public SkillScene Add(SkillActionEffectData effect)
    {
        effects.Add(effect);
        return this;
    }

    /// <summary>
    /// The callback runs after the defaults are set, so it can override any of them, even the
    /// damage.
    /// </summary>
    public SkillScene Hit(long to, int damage, Action<SkillActionEffectData>? more = null)
    {
        var hit = new SkillActionEffectData { toBattleCharacterId = to, attackType = Halvo.Models.Data.Skill.AttackType.Normal, damage = damage };
        more?.Invoke(hit);
        return Add(hit);
    }

    public SkillScene Additional(long from, long to, int damage) =>
        Add(new() { fromBattleCharacterId = from, toBattleCharacterId = to, attackType = Halvo.Models.Data.Skill.AttackType.Additional, damage = damage });

    /// <summary>
    /// Takes only the one who strikes back, since the blow always lands on the performer of this
    /// skill.
    /// </summary>
    public SkillScene Counter(long from, int damage) =>
        Add(new() { fromBattleCharacterId = from, toBattleCharacterId = performer, attackType = Halvo.Models.Data.Skill.AttackType.Counter, damage = damage, counterSkillId = CounterSkill });

    /// <summary>How often its end was told.</summary>
    public int Ends { get; private set; }

    /// <summary>Everybody plays his part; the returned condition says when all have.</summary>
    public Func<bool> Play(Rehearsal battle, int number, Halvo.Models.Data.Skill.ValueType valueType = Halvo.Models.Data.Skill.ValueType.Power, int value = 200)
    {
        // Squares are read when Play is called, so fighters must already stand where the skill
        // should start and land.
        var (from, to) = (battle[performer].viewPosition, battle[target].viewPosition);
        var result = new SkillActionData
        {
            actionNumber = number, battleCharacterId = performer, selectedTargetBattleCharacterId = target, skillId = skillId, skillLevel = 1, skillValueType = valueType, skillValue = value,
            effects = effects, position = new PointData { x = from.x, y = from.y }, targetSquare = new PointData { x = to.x, y = to.y },
        };
        var unit = BattleSkillUnit.ObtainInstance();
        // Set before Setup and Play, so that an end told early is counted too.
        unit.onSkillActionEnd = _ => Ends++;
        parts = unit.Setup(battle, result);
        foreach (var part in parts) part.Play();
        // Not a pure question: the call that finds the end told and all parts ended also disposes
        // them. Stop asking once it has returned true.
        return () =>
        {
            if (Ends == 0 || parts.Any(part => part.state != BattleActionBase.State.End)) return false;
            Leave();
            return true;
        };
    }

    /// <summary>At its end, or cut short before.</summary>
    public void Leave()
    {
        // Before Play the list is empty and nothing happens.
        foreach (var part in parts) part.Dispose();
    }
}
