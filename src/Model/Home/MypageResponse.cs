using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class MypageResponse
{
    public PhaseData currentPhase { get; set; }
    public List<PhaseData> phases { get; set; }
    public List<PhaseWarData> phaseWars { get; set; }
    public List<NpcWordsMasterData> npcWordsMasters { get; set; }
    public SeasonData? nextSeason { get; set; }
    public int unreadMailCount { get; set; }
    public int havingGiftAmount { get; set; }
    public bool hasFriendNewNotice { get; set; }
    public bool hasTeamNewNotice { get; set; }
    public bool hasTransferNewNotice { get; set; }
    public long latestUserMissionId { get; set; }
    public int completedMissionCount { get; set; }
    public List<LocalPushScheduleLargeData> localPushSchedules { get; set; }
    public List<LoginBonusData> loginBonusList { get; set; }
    public ArenaSeasonData? currentArenaSeason { get; set; }
    public bool canSendCollectionPart { get; set; }
    public DateTime? latestNewsDisplayedAt { get; set; }
    public bool? hasProgressedOrdealMission { get; set; }
}
