using System;
using System.Collections.Generic;

namespace Ardun.Notifications;

public sealed class LocalNotification
{
    public string title { get; set; } = "";

    public string message { get; set; } = "";

    /// <summary>A file name, such as "bell.mp3".</summary>
    public string soundName { get; set; } = "";

    /// <summary>On the clock of this device.</summary>
    public DateTime fireDate { get; set; }

    public int applicationIconBadgeNumber { get; set; }

    public Dictionary<string, string?>? userInfo { get; set; }
}
