/*
 * Numbers bonus types and receipt states; a default status means Unacquired.
 */
namespace Halvo.Models.Data;

public static class LoginBonus
{
    public enum Type { Normal = 1, Campaign = 2, Event = 3 }

    public enum AcquireStatus { Unacquired = 0, Acquired = 1, Acquisition = 2 }
}
