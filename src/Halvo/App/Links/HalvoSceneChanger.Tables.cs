using System;
using System.Reflection;
using Engine;

namespace Halvo;

/// <summary>What is known of the screens that links name: they say it themselves.</summary>
public sealed partial class HalvoSceneChanger
{
    static SceneRoot? About(string sceneName) => SceneRoot.About(LayoutTypes.Find(sceneName));

    static bool IsAddScene(string sceneName) => About(sceneName) is { opensOnTop: true };

    static bool UseComicTransitionScene(string sceneName) => About(sceneName) is { opensBehindComic: true };

    static bool IsUnlocked(string sceneName) => About(sceneName) is not { lockedBy: ScreenLock.Team } || TutorialUtil.GetTeamUnlocked();

    static string GetLockedText(string sceneName) => About(sceneName) is { lockedBy: ScreenLock.Team } ? TutorialUtil.GetTeamAndCafeUnlockPopupMessage() : "";

    static bool HasSceneParam(string sceneName) => typeof(ILinkTarget).IsAssignableFrom(LayoutTypes.Find(sceneName));

    static object? ReadLink(string sceneName, string? text, object? from) => Ask(nameof(ReadLinkOf), sceneName, text, from);

    static Type? ComesAfter(string sceneName) => HasSceneParam(sceneName) ? (Type?)Ask(nameof(ComesAfterOf), sceneName) : null;

    static object? ReadLinkOf<T>(string? text, object? from) where T : ILinkTarget => T.ReadLink(text, from);

    static Type? ComesAfterOf<T>() where T : ILinkTarget => T.ComesAfter;

    static object? Ask(string question, string sceneName, params object?[] given) =>
        typeof(HalvoSceneChanger).GetMethod(question, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(LayoutTypes.Find(sceneName)!)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, given, null);
}
