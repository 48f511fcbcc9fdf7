/*
 * Describes one side's room in a battle, in full or as a smaller update. BattleRoomDetailedData
 * extends the basic room, while BattleRoomCurrentStateData stands apart from both and is tied to
 * them by battleRoomId.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleRoomData
{
    public string roomName { get; set; }
    public long battleRoomId { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
    public int factionId { get; set; }
    public int knockOutCount { get; set; }
    public List<long> memberUserIds { get; set; }
    public Battle.OrderSequence orderSequence { get; set; }
}

public class BattleRoomDetailedData : BattleRoomData
{
    public List<BattleCharacterData> battleCharacters { get; set; }
    public int chainGauge { get; set; }
    public List<long> chainBurstRequestedUserIds { get; set; }
    public BattleRoomScoreData? scoreInfo { get; set; }
}

/// <summary>
/// Leaves out the name, faction, members and side, which have to come from the full room record.
/// </summary>
public class BattleRoomCurrentStateData
{
    [PackedKey(1)] public long battleRoomId { get; set; }
    [PackedKey(2)] public int chainGauge { get; set; }
    [PackedKey(3)] public int knockOutCount { get; set; }
    [PackedKey(4)] public List<long> chainBurstRequestedUserIds { get; set; }
    [PackedKey(5)] public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
    [PackedKey(6)] public BattleRoomScoreData? scoreInfo { get; set; }
}

public class BattleRoomCurrentStateWithStatusData : BattleRoomCurrentStateData
{
    /// <summary>
    /// Entries carry their own id, so match them to battleCharacters by id and not by place in the
    /// list.
    /// </summary>
    public List<BattleCharacterStatusData> battleCharacterStatuses { get; set; }
}
