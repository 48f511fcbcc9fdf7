using System;
using Ardun;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The application itself: made before the first screen, there until the end.</summary>
public sealed partial class ApplicationManager : Singleton<ApplicationManager>
{
    float gameTimeScale = 1;
    bool paused;
    int neverSleepHolders;

    /// <summary>The game's time goes on at this rate, unless it stands still.</summary>
    public float timeScale
    {
        get => gameTimeScale;
        set
        {
            Debug.Assert(value is >= 0 and <= 100, "timeScale");
            gameTimeScale = value;
            ApplyTimeScale();
        }
    }

    public bool isAndroidBackKeyEnabled { get; set; }

    /// <summary>Keeps the screen on while anybody wants it: every true needs its false.</summary>
    public bool isNeverSleep
    {
        get => neverSleepHolders > 0;
        set
        {
            var before = neverSleepHolders;
            neverSleepHolders = Math.Max(0, neverSleepHolders + (value ? 1 : -1));
            if (before == 0 && value) Device.SleepTimeout = Device.NeverSleep;
            else if (before == 1 && !value) Device.SleepTimeout = Device.SystemSleep;
        }
    }

    static SceneManager Scenes => Managers.Get<SceneManager>();

    static HalvoShield? Shields =>
        Managers.Find<HalvoShield>();

    /// <summary>Only the game writes into the log that players' devices report from.</summary>
    public static void InitBeforeSceneLoad() => Log.Enabled = false;

    /// <summary>What the first screen finds in place.</summary>
    public static void Start()
    {
        new SceneObject(nameof(ApplicationManager)).Add<ApplicationManager>();
        new SceneObject(nameof(GoogleAnalyticsManager)).Add<GoogleAnalyticsManager>();
    }

    /// <summary>Puts what the servers ask of this device into the session data.</summary>
    public static void SetDeviceSessionData()
    {
        var session = ApplicationData.SessionData;
        session.Set("uuid", DeviceInfo.GetUuid());
        session.Set("os_type", 2);
        session.Set("device", "android");
        session.Set("app_version", new BuildPreference().versionCode);
        session.Set("token", UserService.LoadToken());
    }

    /// <summary>Another copy of the program was played until now: what it has set is not what was read at the start.</summary>
    public static void ReadSettingsAgain()
    {
        Preferences.Refresh();
        SetDeviceSessionData();
        BaseScene.instance?.TakeSettings();
    }

    /// <summary>The whole game stands still or goes on.</summary>
    public void SetPaused(bool isPaused)
    {
        paused = isPaused;
        ApplyTimeScale();
    }

    protected override void Init()
    {
        HalvoServiceHub.Register();
        SetDeviceSessionData();
        RootService.LoadStoragedMasterData();
        isAndroidBackKeyEnabled = true;
    }

    protected override void OnUpdate()
    {
        if (isAndroidBackKeyEnabled && Keyboard.IsBackPressed) BackKeyManager.OnClickBackKey();
        FormKeys.Step();
    }

    protected override void OnPause(bool isPaused) => OnSuspend(isPaused);

    protected override void OnLowMemory()
    {
        BaseScene.instance?.soundManager?.UnloadUnused(false);
        Ardun.Assets.GlobalAssetTable.SetSizeLimit(0);
        Engine.Assets.ReleaseUnused();
    }

    void ApplyTimeScale() => Time.Scale = paused ? 0 : gameTimeScale;
}
