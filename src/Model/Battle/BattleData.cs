/*
 * Describes a battle at several levels of detail. BattleInfoData joins the battle, its running
 * turn and the two rooms, while BattleCurrentStateData and BattleInfoForResumeData are short
 * records with an id of their own. Lists have no initial value, so a record made with a bare
 * constructor holds null there.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleData : IdentifiableLong
{
    public long id { get; set; }
    public Battle.BattleStatus status { get; set; }
    public List<int> stageIds { get; set; }
    public int stageBackgroundId { get; set; }
    /// <summary>
    /// May be absent, so compare it with currentTurnNumber only after a null check.
    /// </summary>
    public int? finalTurnNumber { get; set; }
    public int currentTurnNumber { get; set; }
    public Battle.OrderSequence currentOrderSequence { get; set; }
}

public class BattleTurnData
{
    public int turnNumber { get; set; }
    public Battle.OrderSequence orderSequence { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    /// <summary>
    /// Start and end are nullable separately, so check both before working out a span.
    /// </summary>
    public DateTime? selectReserveTimeStartAt { get; set; }
    public DateTime? selectReserveTimeEndAt { get; set; }
    public bool invokedChainBurst { get; set; }
    public List<long> knockedOutBattleCharacterIds { get; set; }
}

public class BattleInfoData
{
    public BattleData battle { get; set; }
    public BattleTurnData battleTurnInfo { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
    public BattleRoomDetailedData leftBattleRoomInfo { get; set; }
    public BattleRoomDetailedData rightBattleRoomInfo { get; set; }
    public List<long> currentOrderActionNumbers { get; set; }
}

/// <summary>
/// Repeats the turn number and order of BattleData, without status or stage.
/// </summary>
public class BattleCurrentStateData : IdentifiableLong
{
    public long id { get; set; }
    public int currentTurnNumber { get; set; }
    public Battle.OrderSequence currentOrderSequence { get; set; }
}

public class BattleInfoForResumeData : IdentifiableLong
{
    public long id { get; set; }
    public Battle.BattleStatus status { get; set; }
    public DateTime? initPosCanBeSetUntil { get; set; }
    public bool isArena { get; set; }
}
