namespace Halvo.Server;

/// <summary>Moments of the calendar worth looking at. The clock moves on to the next one.</summary>
public enum Stage
{
    /// <summary>A war period has just begun.</summary>
    War,
    /// <summary>A war period has just ended.</summary>
    Pause,
    /// <summary>Ten minutes before the vote closes.</summary>
    Vote,
    /// <summary>Ten seconds before the day's phase ends.</summary>
    PhaseEnd,
    /// <summary>The first phase of the second half of a season.</summary>
    Recapture,
    /// <summary>The hour between two seasons.</summary>
    OffSeason,
    /// <summary>A season has just begun.</summary>
    WeekStart,
    /// <summary>The month's arena battles have just ended.</summary>
    ArenaEnd,
}
