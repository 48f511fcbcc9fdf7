using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Teams and the leaders of their faction. A full gauge raises the scores of battles for a few minutes.</summary>
sealed class Bonds(World world, DateTime now)
{
    const int ScoreBonusRate = 20, BotRubiesADay = 200;
    static readonly TimeSpan BoostDelay = TimeSpan.FromSeconds(30), BoostTime = TimeSpan.FromMinutes(5), Day = TimeSpan.FromDays(1);

    public static int[] Leaders(Master master, int factionId) =>
        master.Document.factions.Find(row => row.id == factionId) is { } faction ? new[] { faction.leaderNpcId, faction.subleaderNpcId }.Where(id => id != 0).ToArray() : [];

    public List<TeamNpcBondData> Of(TeamState team) => Leaders(world.Master, team.FactionId).Select(npcId => View(team, Bond(team, npcId))).ToList();

    /// <summary>Percent by which the scores of a battle rise that ends now. A battle may take longer than the boost under which it began.</summary>
    public int ScoreBonus(TeamState team, int npcId, DateTime began) =>
        Bond(team, npcId).BoostStartAt is { } start && start <= now && began < start + BoostTime ? ScoreBonusRate : 0;

    public void Give(TeamState team, int npcId, int ruby) => Add(Bond(team, npcId), ruby);

    /// <summary>The computer players of the team give, too: a little at a time.</summary>
    TeamBond Bond(TeamState team, int npcId)
    {
        var bond = team.Bonds.Find(bond => bond.NpcId == npcId);
        if (bond == null) team.Bonds.Add(bond = new TeamBond { NpcId = npcId, CountedUntil = now });
        // Nobody waits for a day that was a mistake.
        if (bond.CountedUntil > now) bond.CountedUntil = now;
        if (bond.BoostStartAt > NextBoost()) bond.BoostStartAt = NextBoost();
        var given = (int)Math.Clamp((now - bond.CountedUntil) / Day * BotRubiesADay, 0, BotRubiesADay);
        if (given == 0) return bond;
        bond.CountedUntil = now;
        Add(bond, given);
        return bond;
    }

    void Add(TeamBond bond, int ruby)
    {
        var gauge = Math.Max(1, world.Master.Constant("bond_gauge_max"));
        if (Status(bond) == Devote.BondBoostStatus.Prepare && bond.Ruby / gauge < (bond.Ruby + ruby) / gauge) bond.BoostStartAt = NextBoost();
        bond.Ruby += ruby;
    }

    /// <summary>Nobody fights between two wars: what would be over before the next one, or outlast this one, waits for it.</summary>
    DateTime NextBoost()
    {
        var soon = now + BoostDelay;
        return FactionCalendar.IsWarPeriod(soon) && FactionCalendar.PeriodEnd(soon) >= soon + BoostTime ? soon : FactionCalendar.NextPeriod(now);
    }

    Devote.BondBoostStatus Status(TeamBond bond) =>
        FactionCalendar.IsOffSeason(now) ? Devote.BondBoostStatus.OutOfTerm
        : bond.BoostStartAt is not { } start || now >= start + BoostTime ? Devote.BondBoostStatus.Prepare
        : now < start ? Devote.BondBoostStatus.Waiting : Devote.BondBoostStatus.OnBoost;

    TeamNpcBondData View(TeamState team, TeamBond bond)
    {
        var status = Status(bond);
        var start = status is Devote.BondBoostStatus.Waiting or Devote.BondBoostStatus.OnBoost ? bond.BoostStartAt : null;
        return new TeamNpcBondData
        {
            teamId = team.Id,
            npcId = bond.NpcId,
            bondBoostStatus = status,
            totalDevoteRuby = bond.Ruby,
            bondBoostStartAt = start,
            bondBoostEndAt = start + BoostTime - TimeSpan.FromSeconds(1),
            scoreBonusRate = start == null ? null : ScoreBonusRate,
        };
    }
}
