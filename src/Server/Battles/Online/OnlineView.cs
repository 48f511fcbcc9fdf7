using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A battle between players in the records of the client. Both sides see both rooms.</summary>
sealed class OnlineView(Master master, Bout bout, DateTime now)
{
    readonly OnlineRun run = bout.Online!;

    public BoutView People { get; } = new(master, bout);

    public BattleRoomCurrentStateData Left => State(run.LeftOrder);

    public BattleRoomCurrentStateData Right => State(Other(run.LeftOrder));

    public BattleRoomCurrentStateData State(Battle.OrderSequence order) => new()
    {
        battleRoomId = RoomId(order),
        chainGauge = bout.Side(order).Gauge,
        knockOutCount = bout.Side(order).KnockOuts,
        chainBurstRequestedUserIds = Wishers(order),
        battleCharacters = People.States(order),
        scoreInfo = Scores.Of(bout.Combatants.Where(fighter => fighter.Side == order)),
    };

    public BattlePreInfoResponse PreInfo(long userId) => new()
    {
        battleId = bout.Id,
        isArena = run.IsArena,
        isChallenge = run.IsChallenge,
        finalTurnNumber = OnlineRun.FinalTurn,
        stageId = bout.StageId,
        stageBackgroundId = run.StageBackgroundId,
        stageSide = SideOf(userId),
        leftBattleRoomInfo = Room(run.LeftOrder),
        rightBattleRoomInfo = Room(Other(run.LeftOrder)),
    };

    public BattleInfoResponse Info(long userId) => new()
    {
        battle = new BattleData
        {
            id = bout.Id, status = bout.Status, stageIds = [bout.StageId], stageBackgroundId = run.StageBackgroundId, finalTurnNumber = OnlineRun.FinalTurn,
            currentTurnNumber = bout.Turn, currentOrderSequence = bout.Order,
        },
        isArena = run.IsArena,
        isChallenge = run.IsChallenge,
        battleTurnInfo = new BattleTurnData
        {
            turnNumber = bout.Turn, orderSequence = bout.Order, startAt = run.OrderStart, endAt = run.OrderEnd, selectReserveTimeStartAt = run.ReserveStart,
            selectReserveTimeEndAt = run.ReserveEnd, invokedChainBurst = bout.Running.HasBurst, knockedOutBattleCharacterIds = run.Fallen,
        },
        stageSide = SideOf(userId),
        leftBattleRoomInfo = Room(run.LeftOrder),
        rightBattleRoomInfo = Room(Other(run.LeftOrder)),
        currentOrderActionNumbers = bout.OrderActions(),
    };

    /// <summary>Null when a client that starts anew need not come back here.</summary>
    public BattleInfoForResumeData? Resume(long userId)
    {
        const int ResultMinutes = 10;
        if (bout.IsClosed && (run.ReadBy.Contains(userId) || run.ClosedAt?.AddMinutes(ResultMinutes) < now)) return null;
        return new BattleInfoForResumeData { id = bout.Id, status = bout.Status, initPosCanBeSetUntil = run.PlacesUntil, isArena = run.IsArena };
    }

    BattleRoomDetailedData Room(Battle.OrderSequence order)
    {
        var (state, isLeft) = (State(order), order == run.LeftOrder);
        var factionId = isLeft ? run.LeftFactionId : run.RightFactionId;
        return new BattleRoomDetailedData
        {
            roomName = run.IsArena ? isLeft ? "チームA" : "チームB" : master.Document.factions.Find(faction => faction.id == factionId)?.name ?? "",
            battleRoomId = state.battleRoomId,
            stageSide = isLeft ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right,
            factionId = factionId,
            knockOutCount = state.knockOutCount,
            memberUserIds = bout.Combatants.Where(fighter => fighter.Side == order).Select(fighter => fighter.UserId!.Value).Distinct().ToList(),
            orderSequence = order,
            battleCharacters = People.Fighters(order),
            chainGauge = state.chainGauge,
            chainBurstRequestedUserIds = state.chainBurstRequestedUserIds,
            scoreInfo = state.scoreInfo,
        };
    }

    BattleRoom.StageSide SideOf(long userId) =>
        bout.Combatants.Exists(fighter => fighter.UserId == userId && fighter.Side == run.LeftOrder) ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right;

    List<long> Wishers(Battle.OrderSequence order) => bout.Active(order).Where(fighter => fighter.WantsBurst).Select(fighter => fighter.UserId!.Value).ToList();

    long RoomId(Battle.OrderSequence order) => bout.Id * 2 + (int)order;

    static Battle.OrderSequence Other(Battle.OrderSequence order) => order == Battle.OrderSequence.First ? Battle.OrderSequence.Second : Battle.OrderSequence.First;
}
