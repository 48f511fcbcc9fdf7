using System;
using Ardun.Assets;
using Ardun.Diagnostics;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Puts the shared managers where screens find them, and a shield over every change of the main screen.</summary>
public static class HalvoServiceHub
{
    /// <summary>Before the first screen: everything after it needs the scene manager.</summary>
    public static void Register()
    {
        var locator = ServiceLocator.Current;
        locator.Register<SceneManager>(createImmediately: true);
        var scenes = locator.GetInstance<SceneManager>();
        scenes.AddUnrecordedScene<BattleScene>();
        scenes.AddUnrecordedScene<BattleMatchingScene>();
        scenes.AddUnrecordedScene<ArenaMatchingScene>();
        AssetManager.SetDefaultAssetManager(new HalvoAssetManager());
    }

    /// <summary>When the persistent root screen appears, with what it holds. What is missing fails when somebody asks for it.</summary>
    public static void RegisterBaseSceneSceneObject(
        GeneralPopupManager? generalPopupManager,
        ButtonManager? buttonManager,
        GeneralHeader? generalHeader,
        GeneralBackButton? generalBackButton,
        HalvoShield? shield,
        ComicTransition? comicTransition,
        ThumbnailDetailManager? thumbnailDetailManager,
        HalvoNotificationManager? notificationManager)
    {
        Add(generalPopupManager);
        Add(buttonManager, manager => manager.Initialize());
        Add(generalHeader);
        Add(generalBackButton);
        Add(shield, shields => shields.clearShield.Object.Active = false);
        Add(comicTransition);
        Add(thumbnailDetailManager);
        Add(notificationManager);

        ReportErrors();
        var scenes = Managers.Get<SceneManager>();
        scenes.AddOnStartChangeScene(() => ClearShield?.Display());
        scenes.AddOnFinishChangeScene(() => ClearShield?.TryHide());
    }

    static Shield? ClearShield =>
        Managers.Find<HalvoShield>()?.clearShield;

    static void ReportErrors()
    {
        if (ServiceLocator.Current.IsRegistered<LogListener>()) return;
        ServiceLocator.Current.Register(() =>
        {
            var listener = new LogListener { logLevel = LogType.Error | LogType.Exception };
            listener.RegisterAppender(new HalvoErrorReportLogAppender());
            listener.RegisterSource(Debug.source);
            return listener;
        }, createImmediately: true);
    }

    /// <summary>From now on everybody finds it: <see cref="Managers"/> and members marked with <see cref="InjectAttribute"/>.</summary>
    public static void Add<T>(T? shared, Action<T>? prepare = null) where T : class
    {
        if (ServiceLocator.Current.IsRegistered<T>()) return;
        ServiceLocator.Current.Register(() =>
        {
            if (shared == null) throw new InvalidOperationException($"No object found <{typeof(T).Name}>");
            prepare?.Invoke(shared);
            return shared;
        });
    }
}
