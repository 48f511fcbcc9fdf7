using System;

namespace Halvo.Server;

sealed class Friendship
{
    public long UserId { get; set; }
    public DateTime Since { get; set; }
    /// <summary>Not yet seen in the list.</summary>
    public bool IsNew { get; set; }
}
