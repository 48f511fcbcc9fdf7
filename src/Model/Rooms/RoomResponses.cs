/*
 * Carries the answers to room requests; the types without members tell no more than that the
 * answer came.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class RoomInfoResponse
{
    public RoomWithSpotData room { get; set; }
    public List<RoomUserData> roomUsers { get; set; }
    /// <summary>
    /// This time and the next may be null. executeAt cannot be: left unset, it is
    /// DateTime.MinValue.
    /// </summary>
    public DateTime? battleForceStartAt { get; set; }
    public DateTime? matchingCancelAt { get; set; }
    public int stageId { get; set; }
    public DateTime executeAt { get; set; }
}

public class RoomCreateWithPasswordQueueResponse
{
    /// <summary>
    /// Creating a room with a password has two answers: this one brings the password,
    /// RoomCreateWithPasswordResponse the room id.
    /// </summary>
    public long password { get; set; }
}

public class RoomSwitchMainCharacterResponse
{
    public DateTime executeAt { get; set; }
}

public class RoomMakePublicResponse
{
    public DateTime executeAt { get; set; }
}

public class RoomCreateWithPasswordResponse
{
    public long roomId { get; set; }
}

public class RoomJoinQueueResponse;

public class RoomLeaveResponse;

public class RoomReadyResponse;

public class RoomUnreadyResponse;

public class RoomReadyForMatchingResponse;

public class RoomEmoticonResponse;

public class RoomNoticeToTeamResponse;
