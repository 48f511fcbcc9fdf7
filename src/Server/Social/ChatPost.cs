using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A post as it is stored.</summary>
sealed class ChatPost : IDated
{
    public long SenderId { get; set; }
    public Chat.SenderType SenderType { get; set; } = Chat.SenderType.User;
    public Chat.MessageType MessageType { get; set; } = Chat.MessageType.Message;
    public string? Message { get; set; }
    public int? StampId { get; set; }
    public List<ChatReferenceData> References { get; set; } = [];
    public DateTime CreatedAt { get; set; }
}
