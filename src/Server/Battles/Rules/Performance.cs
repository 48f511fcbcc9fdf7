using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>One use of a skill, from its price to its last consequence. Every happening becomes an entry of the record.</summary>
sealed partial class Performance
{
    const int ComboSeconds = 5;

    readonly Referee referee;
    readonly Bout bout;
    readonly Combatant performer;
    readonly HandCard card;
    readonly SkillData skill;
    readonly SkillRules rules;
    readonly IntVector2 aim;
    readonly BoutSide side;
    readonly SkillActionData record;
    readonly List<Strike> strikes = [];
    readonly List<(Combatant, Effect)> begun = [];
    bool continues;

    /// <param name="Victim">Who took it: the target, or who covers the target.</param>
    /// <param name="At">Where the target stood.</param>
    sealed record Strike(Combatant Victim, bool IsCovered, IntVector2 At);

    public Performance(Referee referee, Combatant performer, HandCard card, IntVector2 aim)
    {
        (this.referee, this.performer, this.card, this.aim) = (referee, performer, card, aim);
        (bout, skill, rules) = (referee.Bout, referee.Skill(card), referee.Rules(card));
        side = bout.Side(performer.Side);
        record = new SkillActionData
        {
            battleCharacterId = performer.Id,
            skillId = skill.id,
            skillLevel = card.Level,
            position = new PointData(performer.X, performer.Y),
            targetSquare = new PointData(aim.x, aim.y),
            releasedEffectDescriptions = [],
            effectDescriptions = [],
            effects = [],
            cutInBattleCharacterIds = [],
            skillValueType = card.ValueType,
            skillValue = card.Value,
            selectedTargetBattleCharacterId = (referee.Board.At(aim) ?? performer).Id,
        };
    }

    public SkillActionData Run(int second, bool continuesCombo, List<long> after)
    {
        (record.actionNumber, record.actionNumbers) = (++bout.LastAction, after);
        performer.Ap = Math.Max(0, performer.Ap - skill.consumeAp);
        performer.Tally.Skills++;
        Hand.Spend(performer, card);
        CountCombo(second, continuesCombo);
        referee.ChargeForSkill(performer);
        var struck = new List<Combatant>();
        Reach.Struck(struck, bout, performer, skill, aim);
        foreach (var target in struck) Treat(target, struck);
        // Seen in this order: what he loses and gains by his own skill comes before he is answered.
        foreach (var effect in rules.effects.Where(static effect => effect.kind == SkillRuleKind.SelfDamage)) Apply(effect, performer);
        Drain();
        foreach (var effect in rules.effects.Where(static effect => IsOwn(effect) && IsHealth(effect))) Apply(effect, performer);
        Counters();
        AdditionalAttacks();
        if (performer.IsActive)
            foreach (var effect in rules.effects.Where(static effect => IsOwn(effect) && !IsHealth(effect) && effect.kind != SkillRuleKind.SelfDamage)) Apply(effect, performer);
        record.cutInBattleCharacterIds = referee.Rage();
        referee.Settle();
        record.battleStatus = bout.Status;
        record.effectDescriptions.AddRange(BoutTexts.Begins(referee.Master, begun));
        return record;
    }

    /// <summary>Effects on the performer himself come last.</summary>
    static bool IsOwn(SkillRuleEffect effect) => effect.onSelf || effect.kind is SkillRuleKind.SelfDamage or SkillRuleKind.Move;

    static bool IsHealth(SkillRuleEffect effect) => effect.kind is SkillRuleKind.Heal or SkillRuleKind.Barrier;

    void CountCombo(int second, bool wants)
    {
        continues = wants && side.ComboUntil is { } until && second <= until;
        side.ComboSteps = continues ? Math.Min(side.ComboSteps + 1, Referee.MaxCombo) : 0;
        side.ComboHits = (continues ? side.ComboHits : 0) + (skill.attackCount ?? 0);
        side.ComboUntil = second + ComboSeconds + performer.Raised(Effect.ComboDurationBuff);
        performer.Tally.ComboSteps += continues ? 1 : 0;
        record.canComboUntil = side.ComboUntil;
        record.comboCount = skill.attackCount > 0 ? side.ComboHits : null;
    }

    /// <summary>Everything that the skill does to one of those whom it strikes.</summary>
    void Treat(Combatant target, List<Combatant> struck)
    {
        if (rules.effects.Exists(effect => effect.kind == SkillRuleKind.Attack))
        {
            var coverer = CovererOf(target, struck);
            strikes.Add(new Strike(coverer ?? target, coverer != null, target.Cell));
            Attack(coverer ?? target, coverer == null ? null : target);
            target = coverer ?? target;
        }
        foreach (var effect in rules.effects)
            if (target.IsActive && !IsOwn(effect)) Apply(effect, target);
    }

    /// <summary>Nobody can take a hit for another while he takes one himself.</summary>
    Combatant? CovererOf(Combatant target, List<Combatant> struck) =>
        target.Side != performer.Side && target.Under(Effect.Covered) is { } cover && bout.Find(cover.Partner!.Value) is { IsActive: true } coverer
        && !struck.Contains(coverer) && !strikes.Exists(strike => strike.Victim == coverer) ? coverer : null;

    SkillActionEffectData Add(Combatant to)
    {
        // Always said: what is absent counts as true for one of its readers.
        var entry = new SkillActionEffectData { toBattleCharacterId = to.Id, isKnockedOut = false };
        record.effects.Add(entry);
        return entry;
    }

    void Note(Combatant who, Effect status) => begun.Add((who, status));
}
