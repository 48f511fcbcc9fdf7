using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>
/// The rules of battles. Each command changes the battle and tells in the client's own records what happened;
/// time and chance come from outside, so the same commands always lead to the same battle.
/// </summary>
sealed partial class Referee(Master master, Dice dice, Bout bout, DateTime now)
{
    public const int MaxCombo = 5, ComboRate = 10;
    const int SkillGauge = 12, KnockOutGauge = 15;

    public Master Master => master;

    public Dice Dice => dice;

    public Bout Bout => bout;

    public Board Board { get; private set; } = new(bout, master.Stages[bout.StageId]);

    int FullGauge => master.Constant("battle_chain_gauge_max");

    public SkillData Skill(HandCard card) => master.Skills[card.SkillId];

    public SkillRules Rules(HandCard card) => master.SkillValues[card.SkillId];

    /// <summary>Why the card cannot be played there; null when it can.</summary>
    public string? Refuses(Combatant performer, HandCard card, IntVector2 aim)
    {
        var skill = Skill(card);
        if (Hand.Of(performer, card, skill) != Models.Data.Skill.AvailableType.Available || card.Wait > 0) return "このスキルは、いまは使えません。";
        if (performer.Ap < skill.consumeAp) return "APが足りません。";
        return Reach.CanAim(Board, performer, skill, aim) ? null : "そこへは使えません。";
    }

    /// <param name="second">Of the running order.</param>
    /// <param name="continuesCombo">The player was quick enough, as far as the client knows.</param>
    /// <param name="after">The actions that this one builds on.</param>
    public SkillActionData Perform(Combatant performer, HandCard card, IntVector2 aim, int second, bool continuesCombo, List<long>? after = null) =>
        new Performance(this, performer, card, Skill(card).isSelfTargeting ? performer.Cell : aim).Run(second, continuesCombo, after ?? bout.Preceding());

    public Battle.MovingRangeStatus[,] WalkingRange(Combatant mover, Battle.MovingRangeStatus[,]? kept = null) =>
        Models.Data.WalkingRange.Find(Board, mover, master.MovingRanges[mover.MovingRangeId], kept);

    public bool CanReach(Combatant mover, IntVector2 to)
    {
        var range = WalkingRange(mover);
        var (x, y) = (to.x - mover.X + range.GetLength(0) / 2, to.y - mover.Y + range.GetLength(1) / 2);
        return (uint)x < (uint)range.GetLength(0) && (uint)y < (uint)range.GetLength(1) && range[x, y] == Battle.MovingRangeStatus.Movable;
    }

    /// <summary>A cell that can be reached, at a moment when the legs are ready.</summary>
    public MoveActionData Move(Combatant mover, IntVector2 to, int second, List<long>? after = null)
    {
        after ??= bout.Preceding();
        var from = mover.Cell;
        mover.Stand(to);
        mover.LastMoved = second;
        var burn = mover.Under(Effect.Burn) is { } fire ? Wound.Bear(mover, fire.Amount) : 0;
        return new MoveActionData
        {
            battleCharacterId = mover.Id,
            actionNumber = ++bout.LastAction,
            actionNumbers = after,
            releasedEffectDescriptions = [],
            moveFrom = new PointData(from.x, from.y),
            moveTo = new PointData(to.x, to.y),
            lastMovedSecond = second,
            cutInBattleCharacterIds = Rage(),
            burnEffect = burn > 0 ? new BurnEffectData { battleCharacterId = mover.Id, damage = burn } : null,
        };
    }

    public int BurstPoints => master.Constant("ap_recovery_base_amount");

    public bool CanBurst(BoutSide side) => side.Gauge >= FullGauge;

    /// <summary>In this order, if some more blows fill the gauge.</summary>
    public bool MayBurst(BoutSide side) => !side.HasBurst && side.Gauge * 2 >= FullGauge;

    /// <summary>Action points for everybody of the side.</summary>
    /// <returns>The action's number.</returns>
    public long Burst(BoutSide side)
    {
        side.Gauge = 0;
        side.HasBurst = true;
        side.Bursts++;
        foreach (var combatant in bout.Active(side.Order))
            combatant.Ap = Math.Min(combatant.Ap + BurstPoints, master.Constant("max_ap_in_chain_burst"));
        foreach (var combatant in bout.Combatants.Where(one => one.Side == side.Order)) combatant.WantsBurst = false;
        return ++bout.LastAction;
    }

    /// <summary>Those who begin to rage now.</summary>
    public List<long> Rage()
    {
        var raging = bout.Combatants.Where(boss => boss is { IsActive: true, Enemy: { Rages: true, IsRaging: false } } && boss.Hp * 2 <= boss.MaxHp).ToList();
        foreach (var boss in raging) boss.Enemy!.IsRaging = true;
        return raging.ConvertAll(boss => boss.Id);
    }

    public void KnockOut(Combatant fallen, Combatant by)
    {
        (fallen.Status, fallen.Hp, fallen.Barrier, fallen.KnockedOutAt) = (BattleCharacter.Status.KnockedOut, 0, 0, now);
        foreach (var condition in fallen.Conditions.ToList()) Release(fallen, condition);
        var winners = bout.Against(fallen.Side);
        winners.KnockOuts++;
        if (by.Side == winners.Order) by.Tally.KnockOuts++;
        Charge(winners, by, KnockOutGauge);
    }

    public void ChargeForSkill(Combatant performer) => Charge(bout.Side(performer.Side), performer, SkillGauge);

    void Charge(BoutSide side, Combatant by, int points)
    {
        if (side.HasBurst) return;
        var rate = 100 + by.Raised(Effect.ChainGaugeRateBuff, trait: PassiveEffect.Type.RaiseChainGaugeRate);
        side.Gauge = Math.Min(side.Gauge + points * rate / 100, GaugeLimit(side));
    }

    /// <summary>A lesson may keep the gauge below full for a while.</summary>
    int GaugeLimit(BoutSide side) =>
        side == bout.First && bout.Quest is { GaugeHeldUntilWave: { } wave } quest && quest.Wave < wave ? FullGauge * 9 / 10 : FullGauge;

    /// <summary>Takes a condition off; who covers and who is covered are freed together.</summary>
    public void Release(Combatant bearer, Condition condition)
    {
        bearer.Conditions.Remove(condition);
        if (condition.Type == Effect.SealedSkill) foreach (var card in bearer.Cards) card.Sealed = 0;
        if (condition.Type is Effect.Covering or Effect.Covered && bout.Find(condition.Partner!.Value) is { } partner)
            partner.Conditions.RemoveAll(other => other.Type is Effect.Covering or Effect.Covered && other.Partner == bearer.Id);
    }
}
