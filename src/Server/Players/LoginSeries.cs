using System;

namespace Halvo.Server;

/// <summary>How far a player is in a series of login bonuses.</summary>
sealed class LoginSeries
{
    public int Days { get; set; }
    /// <summary>The game day of the last step.</summary>
    public DateTime Last { get; set; }
}
