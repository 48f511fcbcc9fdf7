/*
 * Chat messages and a ping, read by key from the pushed payload.
 */
using System;
using Halvo.Models.Data;
using Halvo.Models.Formatters;

namespace Halvo.Models.Messages;

public sealed class PingPongMessage : MsgPackProtocolObject
{
    public int ping => Get<int>(1);
}

public sealed class ChatStampMessage : MsgPackProtocolObject, UserIdentifiable, ChatIdentifiable
{
    public long userId => Get<long>(1);
    public long chatId => Get<long>(2);
    public int stampId => Get<int>(3);
}

public sealed class ChatMessageMessage : MsgPackProtocolObject, UserIdentifiable, ChatIdentifiable
{
    public long userId => Get<long>(1);
    public long chatId => Get<long>(2);
    public Room.MentionType mentionType => Get<Room.MentionType>(3);
    /// <summary>
    /// Not nullable: a user id that the server left out reads as 0.
    /// </summary>
    public long mentionToUserId => Get<long>(4);
    public string? messageContent => Get<string>(5);
}

/// <summary>
/// Has both ids but neither UserIdentifiable nor ChatIdentifiable, so handlers that match on those
/// interfaces do not get it.
/// </summary>
public sealed class TeamChatMessagePostedMessage : MsgPackProtocolObject
{
    public long userId => Get<long>(1);
    public long chatId => Get<long>(2);
    public DateTime createdAt => Get<DateTime>(3);
    public string? message => Get<string>(4);
}
