using System;

namespace Halvo.Server;

/// <summary>How far a player is in a series of login bonuses.</summary>
sealed class LoginSeries
{
    /// <summary>The start of its festival, if it belongs to one.</summary>
    public DateTime Term { get; set; }
    public int Days { get; set; }
    /// <summary>The game day of the last step.</summary>
    public DateTime Last { get; set; }
}
