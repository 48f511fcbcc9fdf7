/*
 * Pushed changes to a room and its members, read by key from the payload. Where a message has a
 * userId, that is key 1 and executeAt key 2; without one, executeAt moves up to key 1. Handlers
 * can ask for UserIdentifiable or ExecuteIdentifiable instead of knowing the concrete type.
 */
using System;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class RoomJoinMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
    public long roomId => Get<long>(3);
}

public sealed class RoomLeaveMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
}

public sealed class RoomChangeMainCharacterMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
    public long mainCharacterId => Get<long>(3);
}

public sealed class RoomChangeUserStatusMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
    /// <summary>
    /// Any int is accepted, named in the enum or not; a missing key gives the value 0.
    /// </summary>
    public Room.RoomUserStatus status => Get<Room.RoomUserStatus>(3);
}

public sealed class RoomChangePrivacyTypeMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
    public Room.PrivacyType privacyType => Get<Room.PrivacyType>(2);
}

/// <summary>
/// Brings only the time, so the new owner must be learnt elsewhere.
/// </summary>
public sealed class RoomOwnershipDelegatedMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
}

public sealed class RoomEmoticonMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
    public int emoticonType => Get<int>(3);
}

/// <summary>
/// The event itself is the news; no list of members comes with it.
/// </summary>
public sealed class RoomMemberAllReadyMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
}
