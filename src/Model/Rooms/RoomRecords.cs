/*
 * Holds small records about rooms and the people in them: for resuming, for the time after a
 * battle, for lists and for rematches. The list types stand apart from the RoomMinimumData classes
 * and cannot be passed in their place.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class RoomInfoForResumeData : IdentifiableLong
{
    public long id { get; set; }
    public Room.RoomStatus status { get; set; }
}

public class UserWithMainCharacterAvatarData
{
    public UserNormalData user { get; set; }
    public CharacterAvatarData mainCharacter { get; set; }
}

/// <summary>
/// Adds flags about the user to the user and avatar that it inherits.
/// </summary>
public class RoomUserInfoForPostBattleData : UserWithMainCharacterAvatarData
{
    public bool isTeammate { get; set; }
    public bool isFriend { get; set; }
    public bool isRequestingForFriendship { get; set; }
    public bool wantsToPlayWithAgain { get; set; }
    public bool isRookie { get; set; }
}

/// No answer carries the four below.
public class RoomInfoForListData : IdentifiableLong
{
    public long id { get; set; }
    public Room.PrivacyType privacyType { get; set; }
    /// <summary>
    /// The name and not the id, so the owner cannot be looked up by id from this record.
    /// </summary>
    public string ownerUserName { get; set; }
}

public class RoomUserInfoForListData
{
    public CharacterMinimumData mainCharacter { get; set; }
    public bool isTeammate { get; set; }
    public bool isFriend { get; set; }
}

public class RoomDetailData
{
    public RoomInfoForListData room { get; set; }
    public List<RoomUserInfoForListData> roomUsers { get; set; }
}

public class UserRematchStatusData
{
    public long userId { get; set; }
    /// <summary>
    /// The enum covers all member states, so a reader may also meet values that are not about a
    /// rematch.
    /// </summary>
    public Room.RoomUserStatus status { get; set; }
}
