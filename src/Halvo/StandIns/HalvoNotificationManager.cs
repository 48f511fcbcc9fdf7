using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

public sealed class HalvoNotificationManager
{
    public void RegisterLocalNotification(List<LocalPushScheduleLargeData> localPushData, Action? onComplete) => onComplete?.Invoke();
}
