using System;

namespace Halvo.Server;

sealed class TeamMember
{
    public long UserId { get; set; }
    public DateTime JoinedAt { get; set; }
}
