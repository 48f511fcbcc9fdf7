using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>
/// Three slots with a chain of missions each. A completed one pays by itself, into the present box, and its successor begins. A newcomer's
/// first three are a set with a reward of its own.
/// </summary>
sealed class Ordeals(World world, Player player, DateTime now)
{
    const int Slots = 3, Replacements = 3;

    readonly Master master = world.Master;

    /// <summary>None while the newcomers' set is not complete.</summary>
    public int ReplaceableCount => player.Ordeals.Exists(IsOpenBeginner) ? 0 : Replacements - player.Record.Used(Limits.OrdealReplace, Clock.GameDay(now));

    public bool HasNews => player.Ordeals.Exists(state => state.IsNew || state.IsReceived || Progress(state) > state.Shown);

    public void Refresh()
    {
        var isNewcomer = player.Ordeals.Count == 0;
        player.Ordeals.RemoveAll(state => master.Ordeals.Find(state.MissionId) is not { } rules || (!state.IsReceived && !IsOpen(rules)));
        for (var slot = 1; slot <= Slots; slot++)
        {
            var current = player.Ordeals.Find(state => !state.IsReceived && master.Ordeals[state.MissionId].slot == slot);
            if (current != null && Progress(current) >= master.Ordeals[current.MissionId].mission.value) Complete(current);
            else if (current == null) Begin(slot, after: isNewcomer ? -1 : 0);
        }
    }

    /// <param name="seen">The marks for news are reset, and what was completed is not shown again.</param>
    public List<OrdealUserMissionData> List(bool seen)
    {
        var list = player.Ordeals.OrderBy(state => master.Ordeals[state.MissionId].slot).ThenBy(state => state.Id).Select(View).ToList();
        if (!seen) return list;
        player.Ordeals.RemoveAll(state => state.IsReceived);
        foreach (var state in player.Ordeals) (state.IsNew, state.Shown) = (false, Progress(state));
        return list;
    }

    public void Replace(long id)
    {
        var state = player.Ordeals.Find(state => state.Id == id) ?? throw Refusal.Malformed();
        Refusal.When(state.IsReceived, "この試練はすでに達成しています。");
        Refusal.When(ReplaceableCount <= 0, "今日はもう入れ替えられません。");
        player.Record.Spend(Limits.OrdealReplace, Clock.GameDay(now));
        player.Ordeals.Remove(state);
        foreach (var other in player.Ordeals) other.IsNew = false;
        Begin(master.Ordeals[state.MissionId].slot, master.Ordeals[state.MissionId].order);
    }

    void Complete(MissionState state)
    {
        var rules = master.Ordeals[state.MissionId];
        // Of each slot only the last completed one is shown.
        player.Ordeals.RemoveAll(other => other.IsReceived && master.Ordeals[other.MissionId].slot == rules.slot);
        state.IsReceived = true;
        var times = rules.bonusType == Mission.OrdealBonusType.Doubleup ? 2 : 1;
        for (var i = 0; i < times; i++) Gifts.Add(world, player.Id, rules.mission, $"試練「{rules.mission.title}」", now);
        if (rules.mission.type == Mission.Type.OrdealBeginner && !player.Ordeals.Exists(IsOpenBeginner) && master.Constant("ordeal_beginner_reward_stone") is > 0 and var stones)
            Gifts.Add(world, player.Id, new Prize(Product.Type.Stone, stones), "新人ミッションをすべて達成", now);
        Begin(rules.slot, rules.order);
    }

    bool IsOpenBeginner(MissionState state) => !state.IsReceived && master.Ordeals.Find(state.MissionId)?.mission.type == Mission.Type.OrdealBeginner;

    bool IsOpen(OrdealRules rules) => rules.eventId is not { } id || (master.Document.eventMasters.Find(row => row.id == id) is { } held && Term.IsOpen(held, now));

    /// <summary>The next of the slot's chain; after the last one the first that is not for newcomers.</summary>
    void Begin(int slot, int after)
    {
        var chain = master.Ordeals.All.Where(rules => rules.slot == slot && IsOpen(rules)).OrderBy(rules => rules.order).ToList();
        if ((chain.Find(rules => rules.order > after) ?? chain.Find(rules => rules.mission.type != Mission.Type.OrdealBeginner)) is not { } next) return;
        player.Ordeals.Add(new MissionState { Id = world.Meta.NextId(), MissionId = next.mission.id, StartAt = now, From = player.Record.Total(next.counter) });
    }

    int Progress(MissionState state)
    {
        var rules = master.Ordeals[state.MissionId];
        return state.IsReceived ? rules.mission.value : Math.Clamp(player.Record.Total(rules.counter) - state.From, 0, rules.mission.value);
    }

    OrdealUserMissionData View(MissionState state)
    {
        var rules = master.Ordeals[state.MissionId];
        return new OrdealUserMissionData
        {
            id = state.Id,
            userId = player.Id,
            missionId = state.MissionId,
            status = state.IsReceived ? Mission.Status.Completed : Mission.Status.InProgress,
            progress = Progress(state),
            startAt = state.StartAt,
            slot = rules.slot,
            slotSequenceNumber = rules.order,
            isNew = state.IsNew,
            progressStatus = state.IsReceived ? Mission.ProgressStatus.Completed
                : Progress(state) > state.Shown ? Mission.ProgressStatus.Progressed : Mission.ProgressStatus.Normal,
            bonusType = rules.bonusType,
            mission = rules.mission,
            eventId = rules.eventId,
        };
    }
}
