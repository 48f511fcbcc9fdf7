using System;

namespace Halvo.Server;

/// <summary>A mission or ordeal that a player works on. Its progress is what was counted since it began.</summary>
sealed class MissionState
{
    public long Id { get; set; }
    public int MissionId { get; set; }
    public DateTime StartAt { get; set; }
    /// <summary>The count when it began.</summary>
    public int From { get; set; }
    /// <summary>The end of its day, week or event.</summary>
    public DateTime? ExpiresAt { get; set; }
    public bool IsReceived { get; set; }
    /// <summary>Ordeals: not yet shown, and the progress that was shown last.</summary>
    public bool IsNew { get; set; } = true;
    public int Shown { get; set; }
}
