using System;
using System.Collections;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>The first screen, never seen: it starts the boot and opens the persistent root and the title.</summary>
public sealed class LaunchScene : SceneRootBase
{
    /// <summary>What stays when this screen goes.</summary>
    [Layout] SceneObject[] managers = [];

    BootManager? bootManager;

    /// <summary>Until the first title stands. Nothing may cancel its loading: there is no other screen to go back to.</summary>
    public static bool isStarting => Managers.Get<SceneManager>().currentMainScene == typeof(LaunchScene);

    public override void InitAsync(Action onComplete) => StartRoutine(CoInitAsync(onComplete));

    protected override void Init()
    {
        base.Init();
        bootManager = new BootManager();
        foreach (var manager in managers) World.KeepAlive(manager);
    }

    protected override void OnUpdate() => bootManager?.Update();

    IEnumerator CoInitAsync(Action onComplete)
    {
        yield return ScreenManager.CoInitialize();
        sceneManager.AddScene<BaseScene>(sceneParam: bootManager);
        sceneManager.ChangeScene<TopScene>();
        base.InitAsync(onComplete);
    }
}
