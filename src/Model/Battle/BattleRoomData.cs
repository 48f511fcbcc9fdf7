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

public class BattleRoomCurrentStateData
{
    public long battleRoomId { get; set; }
    public int chainGauge { get; set; }
    public int knockOutCount { get; set; }
    public List<long> chainBurstRequestedUserIds { get; set; }
    public List<BattleCharacterCurrentStateData> battleCharacters { get; set; }
    public BattleRoomScoreData? scoreInfo { get; set; }
}

public class BattleRoomCurrentStateWithStatusData : BattleRoomCurrentStateData
{
    public List<BattleCharacterStatusData> battleCharacterStatuses { get; set; }
}
