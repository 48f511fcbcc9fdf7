using System;
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Ardun.Scene;

/// <summary>
/// The root of a screen, driven by the <see cref="SceneManager"/>: Init, InitWithParam, InitAsync, StartScene, and Format
/// when it is hidden or unloaded.
/// </summary>
public abstract class SceneRootBase : BaseScript, ISceneHud
{
    public enum CacheType
    {
        /// <summary>Only ever hidden.</summary>
        Always = 0,

        /// <summary>Hidden when closed by itself, unloaded by a change of the main screen.</summary>
        UntilChangeScene = 1,

        /// <summary>Always unloaded.</summary>
        None = 2,
    }

    public bool isInitialized { get; private set; }

    /// <summary>StartScene runs again when the screen is asked for while it is open.</summary>
    [Layout] public bool alwaysCallStartScene { get; set; }

    [Layout] public CacheType cacheType { get; set; } = CacheType.UntilChangeScene;

    /// <summary>Unused assets are released after this screen has opened.</summary>
    public virtual bool triggerGC => true;

    /// <summary>There is no way back from this screen.</summary>
    public virtual bool clearHistory => false;

    public virtual void OnHUD() { }

    public virtual void InitWithParam(object sceneParam) { }

    /// <summary>Fetches what the screen needs. The callback must be called exactly once, also after a failure.</summary>
    public virtual void InitAsync(Action onComplete) => onComplete();

    /// <summary>The screen may be seen and touched from now on.</summary>
    public virtual void StartScene() { }

    /// <summary>Screens that open together with this one.</summary>
    public virtual List<Type> GetRelativeScenes() => [];

    /// <summary>Screens that are loaded with this one but stay hidden until they are opened.</summary>
    public virtual List<Type> GetLinkedScenes() => [];

    public virtual void Remove(bool isChangeScene)
    {
        sceneManager ??= Managers.Get<SceneManager>();
        if (cacheType == CacheType.None || cacheType == CacheType.UntilChangeScene && isChangeScene) sceneManager.DestroyScene(GetType());
        else sceneManager.HideScene(GetType());
    }

    protected override void Init()
    {
        base.Init();
        isInitialized = true;
    }

    protected override void Format()
    {
        isInitialized = false;
        base.Format();
    }
}
