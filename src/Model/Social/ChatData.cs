/*
 * Holds chat messages, the things they refer to and a summary of the latest entries. A message is
 * read through its type fields: senderType says whose id senderId is, and messageType whether to
 * look at message or stampId, both of which may be null.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ChatData : IdentifiableLong, DateModifiedAudit
{
    public long id { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public Chat.SenderType senderType { get; set; }
    public long senderId { get; set; }
    public string senderName { get; set; }
    public UserSymbolSettingData? userSymbolSettingData { get; set; }
    public bool isFactionExecutive { get; set; }
    public Chat.MessageType messageType { get; set; }
    public string? message { get; set; }
    public int? stampId { get; set; }
    public List<ChatReferenceData> referenceInfo { get; set; }
}

/// <summary>
/// The targetId has meaning only together with referenceType, since users, teams, spots and rooms
/// share this one field.
/// </summary>
public class ChatReferenceData
{
    public Chat.ReferenceType referenceType { get; set; }
    public long targetId { get; set; }
    public int? iconId { get; set; }
    public TeamSymbolSettingData? teamSymbolSettingData { get; set; }
    public UserSymbolSettingData? userSymbolSettingData { get; set; }
    public int? phaseWarId { get; set; }
    public string name { get; set; }
    public string summary { get; set; }
}

/// <summary>
/// The latest ids and times may be null and need a check before comparing, whereas unreadMailCount
/// is 0 when unset.
/// </summary>
public class LatestChatInfoData
{
    public DateTime? latestFactionCommandChatUpdatedAt { get; set; }
    public long? latestFactionExecutiveChatId { get; set; }
    public long? latestFactionChatId { get; set; }
    public long? latestTeamChatId { get; set; }
    public int unreadMailCount { get; set; }
    public DateTime? latestNewsDisplayedAt { get; set; }
}
