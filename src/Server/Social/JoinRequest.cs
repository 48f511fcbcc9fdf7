using System;

namespace Halvo.Server;

/// <summary>Belongs to the team that is asked.</summary>
sealed class JoinRequest : IDated
{
    public long UserId { get; set; }
    public DateTime CreatedAt { get; set; }
}
