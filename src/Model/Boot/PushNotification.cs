/*
 * Groups push messages into categories.
 */
namespace Halvo.Models.Data;

public static class PushNotification
{
    /// <summary>
    /// The numbers have gaps, so do not use them as indexes.
    /// </summary>
    public enum MessageCategory { Battle = 1, Team = 2, Faction = 3, Friend = 4, Event = 10, Other = 20 }
}
