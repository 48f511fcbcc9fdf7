using System;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class ArenaRoomJoinMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
    public long arenaRoomId => Get<long>(3);
}

public sealed class ArenaRoomLeaveMessage : MsgPackProtocolObject, UserIdentifiable, ExecuteIdentifiable
{
    public long userId => Get<long>(1);
    public DateTime executeAt => Get<DateTime>(2);
}

public sealed class ArenaRoomDissolveMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
    public ArenaRoom.RoomDissolveType dissolveType => Get<ArenaRoom.RoomDissolveType>(2);
}

public sealed class ArenaRoomOwnershipDelegatedMessage : MsgPackProtocolObject, ExecuteIdentifiable
{
    public DateTime executeAt => Get<DateTime>(1);
}
