/*
 * Schedules a local notification: the text, the time to show it and two integer codes classifying
 * it.
 */
using System;

namespace Halvo.Models.Data;

public partial class LocalPushScheduleLargeData
{
    public DateTime executeAt { get; set; }
    public string message { get; set; }
    public int pushNotificationMessageCategory { get; set; }
    public int pushNotificationMessageType { get; set; }
}
