/*
 * Numbers for the kinds and states of missions; they start at 1, so the default 0 of an unset
 * property has no name.
 */
namespace Halvo.Models.Data;

public static class Mission
{
    public enum Type
    {
        Normal = 1, Daily = 2, Weekly = 3, Startup = 4, Event = 5, OrdealNormal = 6, OrdealBeginner = 7, OrdealEvent = 8
    }

    public enum Status { InProgress = 1, Completed = 2 }

    public enum ProgressStatus { Normal = 1, Progressed = 2, Completed = 3 }

    public enum OrdealBonusType { Normal = 1, Doubleup = 2 }
}
