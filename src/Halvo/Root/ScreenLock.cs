namespace Halvo;

/// <summary>What must be reached before links lead to a screen.</summary>
public enum ScreenLock
{
    None,

    /// <summary>A character of the level that opens teams and the cafe.</summary>
    Team,
}
