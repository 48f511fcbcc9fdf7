using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.Notifications;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Registers this device for pushed messages, plans those that the server has announced, and shows what arrives while the game runs.</summary>
public sealed class HalvoNotificationManager : BaseScript
{
    const string SoundName = "poyo.mp3";
    const float AfterBattleDuration = 3;

    [Layout] NotificationToast toast = null!;

    static HalvoNotificationManager() => UserService.LocalPushScheduled += static schedules =>
        Managers.Get<HalvoNotificationManager>().RegisterLocalNotification(schedules, null);

    List<LocalPushScheduleLargeData>? registeredLocalPushData;
    NotificationManager? manager;

    public bool isRegistered => manager is { isRegistered: true };

    public void Initialize()
    {
        if (manager != null) return;
        manager = new NotificationManager(new Configuration { gcmSenderId = new BuildPreference().gcmSenderId });
        manager.onReceivedNotificationJson += OnReceivedNotificationJson;
        Debug.Log("applicationOpenJson:" + manager.applicationOpenJson);
        manager.ClearApplicationOpenInfo();
        manager.SetApplicationIconBadgeNumber(0);
    }

    /// <summary>Explains notifications the first time, then tells the server how to reach this device.</summary>
    public Routine Register() => StartRoutine(CoRegister());

    /// <param name="localPushData">Takes the place of all that was planned before.</param>
    /// <param name="onComplete">Called in any case.</param>
    public void RegisterLocalNotification(List<LocalPushScheduleLargeData> localPushData, Action? onComplete) =>
        StartRoutine(CoRegisterLocalNotification(localPushData, onComplete));

    public void ShowNotification(string message)
    {
        var prepared = new ReceiveNotification();
        prepared.SetData(message, (int)PushNotification.MessageCategory.Other, 0);
        ShowNotification(prepared);
    }

    public void ShowNotification(ReceiveNotification? notification)
    {
        if (notification != null) toast.Show(notification);
    }

    public void OnReceivedNotificationJson(string json)
    {
        try
        {
            if (Json.ReadFields<ReceiveNotification>(json) is { } received) StartRoutine(ShowAfterBattle(received));
        }
        catch (JsonError)
        {
            Debug.LogError("Failed to parse json message. json = " + json);
        }
    }

    protected override void Init()
    {
        base.Init();
        Initialize();
    }

    IEnumerator ShowAfterBattle(ReceiveNotification received)
    {
        if (sceneManager.currentMainScene == typeof(BattleScene))
        {
            var battle = BattleScene.instance;
            bool isOver;
            do
            {
                isOver = battle.IsGone() || battle.isSettled;
                yield return new WaitSeconds(AfterBattleDuration);
            }
            while (!isOver);
        }
        ShowNotification(received);
    }

    IEnumerator CoRegister()
    {
        yield return Explain();
        Initialize();
        var registration = manager!.Register();
        yield return registration;
        if (!registration.Success || string.IsNullOrEmpty(registration.Result)) yield break;
        Debug.Log("The push service has given a token.");
        using var wait = new ShieldObject(ShieldObject.Type.Network);
        yield return Services.Get<PushNotificationService>().SaveGcmToken(registration.Result);
    }

    IEnumerator Explain()
    {
        if (Preferences.GetInt(PlayerPrefsKey.SHOW_NOTIFICATION_DESCRIPTION, 0) > 0) yield break;
        var isConfirmed = false;
        sceneManager.AddScene<TopNotificationDescriptionWindow>(sceneParam: new TopNotificationDescriptionWindow.Param(() => isConfirmed = true));
        while (!isConfirmed) yield return null;
        Preferences.Set(PlayerPrefsKey.SHOW_NOTIFICATION_DESCRIPTION, 1);
        Preferences.Save();
    }

    IEnumerator CoRegisterLocalNotification(List<LocalPushScheduleLargeData> localPushData, Action? onComplete)
    {
        Initialize();
        if (registeredLocalPushData == null || !registeredLocalPushData.SequenceEqual(localPushData))
        {
            registeredLocalPushData = localPushData;
            manager!.CancelAllLocalNotifications();
            yield return manager.ScheduleLocalNotifications(localPushData.ConvertAll(Plan));
        }
        onComplete?.Invoke();
    }

    static LocalNotification Plan(LocalPushScheduleLargeData row) => new()
    {
        title = Const.AndroidNotificationTitle,
        message = row.message,
        // The server writes the game's time; the phone goes by its own clock.
        fireDate = DateTime.Now + (row.executeAt - DateTimeUtil.Now),
        soundName = SoundName,
        userInfo = new Dictionary<string, string?>
        {
            ["PushNotificationMessageCategory"] = row.pushNotificationMessageCategory.ToString(),
            ["PushNotificationMessageType"] = row.pushNotificationMessageType.ToString(),
        },
    };
}
