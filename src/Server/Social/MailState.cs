using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A mail as it is stored; who the other player is now stands in the answer only.</summary>
sealed class MailState
{
    public string Subject { get; set; } = "";
    public string Body { get; set; } = "";
    public DateTime CreatedAt { get; set; }
    public Mail.Type Type { get; set; } = Mail.Type.Receive;
    public Mail.CategoryType Category { get; set; }
    public int? NpcId { get; set; }
    public long? UserId { get; set; }
    public bool IsRead { get; set; }
}
