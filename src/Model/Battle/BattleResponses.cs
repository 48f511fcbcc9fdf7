/*
 * Holds the bodies of the battle answers, from full battle information down to answers without
 * content. The larger ones are built from the shared battle and room records, the request answers
 * carry one result value, and the empty ones say all they have to say by their type.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>
/// Has the properties of BattleInfoData plus isArena and isChallenge, but no common base type, so a
/// property added to one does not appear in the other.
/// </summary>
public class BattleInfoResponse
{
    public BattleData battle { get; set; }
    public bool isArena { get; set; }
    public bool isChallenge { get; set; }
    public BattleTurnData battleTurnInfo { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
    public BattleRoomDetailedData leftBattleRoomInfo { get; set; }
    public BattleRoomDetailedData rightBattleRoomInfo { get; set; }
    public List<long> currentOrderActionNumbers { get; set; }
}

/// <summary>
/// Unlike BattleInfoResponse it has no turn and no status; it names one stageId instead of a list,
/// and finalTurnNumber cannot be null.
/// </summary>
public class BattlePreInfoResponse
{
    public long battleId { get; set; }
    public bool isArena { get; set; }
    public bool isChallenge { get; set; }
    public int finalTurnNumber { get; set; }
    public int stageId { get; set; }
    public int stageBackgroundId { get; set; }
    public BattleRoom.StageSide stageSide { get; set; }
    public BattleRoomDetailedData leftBattleRoomInfo { get; set; }
    public BattleRoomDetailedData rightBattleRoomInfo { get; set; }
}

public class BattleRequestChainBurstResponse
{
    public Battle.ChainBurstRequestResultType result { get; set; }
}

public class BattleRequestProceedOrderResponse
{
    public Battle.ProceedOrderRequestResultType result { get; set; }
}

public class BattleQuestScriptResponse
{
    public QuestScriptMasterData scriptMaster { get; set; }
}

/// <summary>
/// The four room and battle properties may each be null, so test the one about to be read and do
/// not rely on resumeTarget alone.
/// </summary>
public class ResumeResponse
{
    public Battle.ResumeTarget resumeTarget { get; set; }
    public RoomInfoForResumeData? room { get; set; }
    public ArenaRoomData? arenaRoom { get; set; }
    public BattleInfoForResumeData? battle { get; set; }
    public QuestBattleInfoForResumeData? questBattle { get; set; }
    public UserArenaRankData userArenaRank { get; set; }
}

public class BattlePreChangeInitialPositionResponse;

public class BattleLoadingCompletedResponse;

public class BattleActionMoveResponse;

public class BattleActionSkillResponse;

public class BattleBattleCharacterToActiveResponse;

public class BattleBattleCharacterToActiveSyncSelectionResponse;

public class BattleRequestAiActionResponse;

public class BattleFinishAnimationResponse;

public class BattleSwitchAiModeOnResponse;

public class BattleCommunicationPublicEmoticonResponse;

public class BattleCommunicationPrivateEmoticonResponse;

public class BattleCommunicationTalkResponse;
