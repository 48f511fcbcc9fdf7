using System;

namespace Halvo.Server;

/// <summary>An entry of a faction's command board.</summary>
sealed class Command
{
    public long SenderId { get; set; }
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    /// <summary>One at most stands on the faction's top screen.</summary>
    public bool IsOnTop { get; set; }
    public DateTime CreatedAt { get; set; }
    public DateTime UpdatedAt { get; set; }
}
