using System;

namespace Halvo;

/// <summary>
/// Shows something that is there for a time only. Whatever begins or ends does so with a minute: all that is seen and follows the clock is
/// told of each one.
/// </summary>
public interface IFollowsClock
{
    /// <summary>Shows what is true now. False while that would disturb the player: then it is asked again a second later.</summary>
    bool FollowClock(DateTime now);
}
