using System;
using System.Collections;
using Ardun;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Opens the screen of a station for certain: a change that comes too early, or leads to the same screen again, would be refused without a word.</summary>
static class TutorialStage
{
    static SceneManager Scenes => Managers.Get<SceneManager>();

    /// <summary>A step that could not be stored leads to its own station once more.</summary>
    public static void Open<T>(object param) where T : SceneRoot => WhenStill(() =>
    {
        if (Scenes.currentMainScene == typeof(T)) Scenes.ReloadScene(typeof(T), param);
        else Scenes.ChangeScene<T>(param);
    });

    /// <summary>At once, unless screens are just opening.</summary>
    public static void WhenStill(Action go)
    {
        if (Scenes.isChanging || Scenes.isLoading) ScriptRunner.Run(CoWait(go));
        else go();
    }

    static IEnumerator CoWait(Action go)
    {
        while (Scenes.isChanging || Scenes.isLoading) yield return null;
        go();
    }
}
