using System;
using Engine;

namespace Ardun.Notifications;

/// <summary>Speaks with the phone's notification services, which answer by calling the methods below by their names.</summary>
public sealed partial class AndroidNotificationImpl : Component, INotificationImpl
{
    const string GcmRegisterName = "com.ardun.notifications.GcmRegister";
    const string GcmUtilName = "com.ardun.notifications.GcmUtil";
    const string GcmManagerName = "com.ardun.notifications.GcmNotificationManager";
    const string LocalControllerName = "com.ardun.notifications.NotificationController";
    const string OpenHelperName = "com.ardun.notifications.NotificationOpenHelper";
    const string CheckedVersionCodePrefKey = "ardun_notifications_checked_version_code";

    PhoneObject register = null!;
    PhoneObject openHelper = null!;
    string senderId = "";
    string iconName = "";
    float maximumExecutionTime;
    int currentVersionCode;
    OperationCompletionSource<string>? registerCompletionSource;
    OperationCompletionSource? unregisterCompletionSource;
    OperationCompletionSource? checkUpdateCompletionSource;

    public event Action<string>? onReceivedNotification;

    public ApplicationOpenType applicationOpenType =>
        openHelper.Call<bool>("applicationIsStartedFromRemoteNotification") ? ApplicationOpenType.RemoteNotification
        : openHelper.Call<bool>("applicationIsStartedFromLocalNotification") ? ApplicationOpenType.LocalNotification
        : ApplicationOpenType.None;

    public string? applicationOpenJson => openHelper.Call<string>("getNotificationData");

    public string deviceToken => register.Call<string>("getRegistrationId") ?? "";

    public bool notificationEnabled
    {
        get => WithUtil(static util => util.Call<bool>("getNotificationEnabled"));
        set => WithUtil(util => util.Call<bool>("setNotificationEnabled", value));
    }

    public static AndroidNotificationImpl Create(Configuration configuration)
    {
        if (string.IsNullOrEmpty(configuration.gcmSenderId)) throw new ArgumentException("gcmSenderId");
        if (string.IsNullOrEmpty(configuration.androidNotificationIconName)) throw new ArgumentException("androidNotificationIconName");
        var place = new SceneObject("Ardun_Notifications_AndroidNotificationImpl");
        World.KeepAlive(place);
        var impl = place.Add<AndroidNotificationImpl>();
        impl.Initialize(configuration);
        return impl;
    }

    public Operation<string> Register()
    {
        registerCompletionSource?.TrySetCanceled();
        var source = registerCompletionSource = new OperationCompletionSource<string>();
        CheckGooglePlayServices().OnCompleted(_ => register.Call("register", senderId, nameof(OnRegistered)));
        return source.Operation;
    }

    public Operation Unregister()
    {
        unregisterCompletionSource?.TrySetCanceled();
        var source = unregisterCompletionSource = new OperationCompletionSource();
        register.Call("unregister", nameof(OnUnregistered));
        return source.Operation;
    }

    public void ClearNotifications() => localController.Call<bool>("ClearAllReceivedNotifications");

    public void ClearRemoteNotification(int notificationId) => Phone.Static(GcmManagerName).Call("clearNotification", notificationId);

    public void ClearApplicationOpenInfo() => openHelper.Call("clear");

    public string GetMessageFromJson(string json)
    {
        try
        {
            return Json.ReadFields<AndroidNotification>(json)?.message ?? "";
        }
        catch (Exception error)
        {
            Debug.LogException(error);
            return "";
        }
    }

    public void OnRegistered(string registrationId)
    {
        if (registerCompletionSource is not { } source || source.IsCompleted()) return;
        if (registrationId != "") source.SetResult(registrationId);
        else source.SetException(new NotificationException("GCM Device Registration failed."));
    }

    public void OnUnregistered(string errorMessage)
    {
        if (unregisterCompletionSource is not { } source || source.IsCompleted()) return;
        if (errorMessage == "") source.SetCompleted();
        else source.SetException(new NotificationException(errorMessage));
    }

    public void OnGooglePlayServicesUpdateChecked(string message) => checkUpdateCompletionSource?.TrySetCompleted();

    public void OnDeleteMessages(string extras) => Debug.Log("GCM : OnDeleteMessages. extras: " + extras);

    public void OnError(string errorId) => Debug.Log("GCM : OnError. errorId: " + errorId);

    public void OnSendErrorMessage(string message) => Debug.Log("GCM : OnSendErrorMessage. message: " + message);

    public void OnMessage(string json) => onReceivedNotification?.Invoke(json);

    public void Dispose()
    {
        register.Dispose();
        Object.Destroy();
    }

    void Initialize(Configuration configuration)
    {
        senderId = configuration.gcmSenderId;
        iconName = configuration.androidNotificationIconName;
        maximumExecutionTime = configuration.maximumExecutionTime;
        LoadIds();
        register = Phone.Static(GcmRegisterName);
        localController = Phone.Create(LocalControllerName);
        localController.Call("RegisterLocalNotificationReceiver", true, Object.Name, nameof(OnMessage));
        openHelper = Phone.Static(OpenHelperName);
        currentVersionCode = WithUtil(util =>
        {
            util.Call("setReceiverName", Object.Name);
            util.Call("setNotificationIcon", iconName);
            return util.Call<int>("getCurrentAppVersion");
        });
    }

    /// <summary>Once for each version of the program.</summary>
    Operation CheckGooglePlayServices()
    {
        checkUpdateCompletionSource?.TrySetCanceled();
        if (Preferences.GetInt(CheckedVersionCodePrefKey, 0) == currentVersionCode) return Operation.Completed;
        Preferences.Set(CheckedVersionCodePrefKey, currentVersionCode);
        Preferences.Save();
        var source = checkUpdateCompletionSource = new OperationCompletionSource();
        WithUtil(static util => util.Call<bool>("checkGooglePlayServiceUpdate", nameof(OnGooglePlayServicesUpdateChecked)));
        return source.Operation;
    }

    static T? WithUtil<T>(Func<PhoneObject, T?> use)
    {
        using var util = Phone.Create(GcmUtilName);
        return use(util);
    }
}
