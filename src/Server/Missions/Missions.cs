using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Missions of all kinds but ordeals. Daily and weekly ones begin anew; a received one gives way to the next of its chain.</summary>
sealed class Missions(World world, Player player, DateTime now)
{
    readonly Master master = world.Master;

    /// <summary>Drops what has expired and begins what is open. Runs with every request, so that nothing done is missed.</summary>
    public void Refresh()
    {
        // What has ended is known for another day: it may still be on the player's screen. What a clock that was wrong has begun for later is not.
        player.Missions.RemoveAll(state => master.Missions.Find(state.MissionId) == null || (IsOver(state) && (state.ExpiresAt < now.AddDays(-1) || state.ExpiresAt > now)));
        foreach (var rules in master.Missions.All)
            if (rules.isFirst && IsOpen(rules)) Begin(rules);
    }

    /// <summary>It belongs to another day, week or event.</summary>
    public bool IsOver(MissionState state) => state.ExpiresAt < now || state.ExpiresAt != End(master.Missions[state.MissionId].mission);

    public UserMissionListResponse List()
    {
        var states = player.Missions.FindAll(IsWorkedOn);
        return new UserMissionListResponse
        {
            missions = states.Select(state => master.Missions[state.MissionId].mission).ToList(),
            userMissions = states.ConvertAll(View),
        };
    }

    public MissionState? Find(long id) => player.Missions.Find(state => state.Id == id);

    public IEnumerable<MissionState> Completed() => player.Missions.Where(state => IsWorkedOn(state) && IsCompleted(state)).ToList();

    public bool IsCompleted(MissionState state) => Progress(state) >= master.Missions[state.MissionId].mission.value;

    /// <summary>
    /// Gives the rewards and begins the next of the chain. When something has no room, nothing is given and the mission stays;
    /// only gear waits in the present box instead.
    /// </summary>
    public Product.WarnType Receive(MissionState state)
    {
        var rules = master.Missions[state.MissionId];
        IReadOnlyList<Product> rewards = rules.mission.products is { Count: > 0 } products ? products : [rules.mission];
        foreach (var reward in rewards.Where(reward => reward.productType != Product.Type.BattleItem))
            if (Capacity.For(master, player, reward) < Bank.Quantity(reward)) return Capacity.Warning(master, reward);
        var bank = new Bank(world, player, now);
        var given = rewards.Select(reward => bank.Give(reward, $"ミッション「{rules.mission.title}」")).ToList();
        state.IsReceived = true;
        if (Period(rules.mission) is { } period) player.Record.Reward(Limits.Mission(rules.mission.id), period);
        if (rules.nextMissionId is { } next && master.Missions.Find(next) is { } follower) Begin(follower);
        return given.Exists(one => one.Warn == Product.WarnType.BattleItemOverflow) ? Product.WarnType.BattleItemOverflow : Product.WarnType.None;
    }

    bool IsWorkedOn(MissionState state) => !state.IsReceived && !IsOver(state);

    /// <summary>Unless it has begun already. One that has paid for this day, before the clock was changed, leads on to the next of its chain.</summary>
    void Begin(MissionRules rules)
    {
        if (player.Missions.Exists(state => state.MissionId == rules.mission.id && !IsOver(state))) return;
        if (Period(rules.mission) is { } period && player.Record.WasRewarded(Limits.Mission(rules.mission.id), period))
        {
            if (rules.nextMissionId is { } next && master.Missions.Find(next) is { } follower) Begin(follower);
            return;
        }
        player.Missions.Add(new MissionState
        {
            Id = world.Meta.NextId(),
            MissionId = rules.mission.id,
            StartAt = now,
            From = rules.mission.type is Mission.Type.Daily or Mission.Type.Weekly or Mission.Type.Event ? player.Record.Total(rules.counter) : 0,
            ExpiresAt = End(rules.mission),
        });
    }

    /// <summary>The day, week or event that pays once, by a number; null when it comes only once.</summary>
    int? Period(MissionData mission) => mission.type switch
    {
        Mission.Type.Daily => Clock.Number(Clock.GameDay(now)),
        Mission.Type.Weekly => Clock.Number(Clock.GameWeek(now)) / 7,
        Mission.Type.Event => Event(mission) is { } row ? Clock.Number(row.startAt) : null,
        _ => null,
    };

    DateTime? End(MissionData mission) => mission.type switch
    {
        Mission.Type.Daily => Clock.GameDay(now).AddHours(29).AddSeconds(-1),
        Mission.Type.Weekly => Clock.GameWeek(now).AddDays(7).AddHours(5).AddSeconds(-1),
        Mission.Type.Event => Event(mission)?.endAt,
        _ => null,
    };

    bool IsOpen(MissionRules rules) =>
        (rules.days.Count == 0 || rules.days.Contains(Clock.GameDay(now).DayOfWeek))
        && player.Record.Total(WorldCounter.QuestCleared) is var won && won >= rules.from && !(won >= rules.below)
        && (rules.mission.type != Mission.Type.Event || (Event(rules.mission) is { } row && Term.IsOpen(row, now)));

    EventMasterData? Event(MissionData mission) =>
        master.Document.eventMissionMasters.Find(link => link.missionId == mission.id) is { } link ? master.Document.eventMasters.Find(row => row.id == link.eventMasterId) : null;

    int Progress(MissionState state)
    {
        var rules = master.Missions[state.MissionId];
        return Math.Clamp(player.Record.Total(rules.counter) - state.From, 0, rules.mission.value);
    }

    UserMissionData View(MissionState state) => new()
    {
        id = state.Id,
        userId = player.Id,
        missionId = state.MissionId,
        status = IsCompleted(state) ? Mission.Status.Completed : Mission.Status.InProgress,
        progress = Progress(state),
        startAt = state.StartAt,
        missionExpiresAt = state.ExpiresAt,
        rewardExpiresAt = state.ExpiresAt,
    };
}
