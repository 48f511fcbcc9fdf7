using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class HalvoNotificationManager
{
    /// <summary>Explains notifications once. There is no service yet that would send any.</summary>
    public Routine Register() => ScriptRunner.StartCoroutine(Explain());

    public void RegisterLocalNotification(List<LocalPushScheduleLargeData> localPushData, Action? onComplete) => onComplete?.Invoke();

    static IEnumerator Explain()
    {
        if (Preferences.GetInt(PlayerPrefsKey.SHOW_NOTIFICATION_DESCRIPTION) > 0) yield break;
        var isRead = false;
        ServiceLocator.Current.GetInstance<SceneManager>()
            .AddScene<TopNotificationDescriptionWindow>(sceneParam: new TopNotificationDescriptionWindow.Param(() => isRead = true));
        while (!isRead) yield return null;
        Preferences.Set(PlayerPrefsKey.SHOW_NOTIFICATION_DESCRIPTION, 1);
        Preferences.Save();
    }
}
