using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ArenaTopInfoResponse
{
    public ArenaSeasonData currentArenaSeason { get; set; }
    public ArenaSeasonData? prevArenaSeason { get; set; }
    public ArenaSeasonData? nextArenaSeason { get; set; }
    public int winningStreakBonus { get; set; }
    public UserArenaRankData currentUserArenaRank { get; set; }
    public UserArenaRankData? prevUserArenaRank { get; set; }
    public UserArenaRankData? fixedUserArenaRank { get; set; }
    public int phaseId { get; set; }
    public List<PhaseData> phases { get; set; }
}

public class ArenaRankingResponse
{
    public List<ArenaRankingListData> arenaRankingList { get; set; }
}

public class ArenaRentalCharacterInfoResponse
{
    public int rentalMasterId { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string explanation { get; set; }
    public List<ArenaRentalCharacterInfoData> rentalCharacterInfoList { get; set; }
}

public class ArenaRoomCreateWithPasswordQueueResponse
{
    public long password { get; set; }
}

public class ArenaRoomInfoResponse
{
    public ArenaRoomData arenaRoom { get; set; }
    public List<ArenaRoomUserData> arenaRoomUsers { get; set; }
}

public class ArenaRoomJoinQueueResponse;

public class ArenaRoomJoinQueueByRentalResponse;

public class ArenaRoomJoinUserResponse;

public class ArenaRoomLeaveResponse;

public class ArenaRoomNoticeToFactionResponse;
