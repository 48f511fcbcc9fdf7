using System;
using System.Collections.Generic;
using System.Reflection;
using Engine;

namespace Halvo;

/// <summary>What is known of the screens that links name: they say it themselves.</summary>
public sealed partial class HalvoSceneChanger
{
    static readonly MethodInfo openDoor = typeof(HalvoSceneChanger).GetMethod(nameof(OpenDoor), BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>Null for screens that take nothing.</summary>
    static readonly Dictionary<Type, Door?> doors = [];

    static SceneRoot? About(string sceneName) => SceneRoot.About(LayoutTypes.Find(sceneName));

    static bool IsAddScene(string sceneName) => About(sceneName) is { opensOnTop: true };

    static bool UseComicTransitionScene(string sceneName) => About(sceneName) is { opensBehindComic: true };

    static bool IsUnlocked(string sceneName) => About(sceneName) is not { lockedBy: ScreenLock.Team } || TutorialUtil.GetTeamUnlocked();

    static string GetLockedText(string sceneName) => About(sceneName) is { lockedBy: ScreenLock.Team } ? TutorialUtil.GetTeamAndCafeUnlockPopupMessage() : "";

    static bool HasSceneParam(string sceneName) => DoorOf(sceneName) != null;

    static object? ReadLink(string sceneName, string? text, object? from) => DoorOf(sceneName)!.Read(text, from);

    static Type? ComesAfter(string sceneName) => DoorOf(sceneName)?.ComesAfter();

    static Door? DoorOf(string sceneName)
    {
        if (LayoutTypes.Find(sceneName) is not { } type) return null;
        if (!doors.TryGetValue(type, out var door))
            doors[type] = door = typeof(ILinkTarget).IsAssignableFrom(type) ? (Door)openDoor.MakeGenericMethod(type).Invoke(null, null)! : null;
        return door;
    }

    static Door OpenDoor<T>() where T : ILinkTarget => new(T.ReadLink, static () => T.ComesAfter);

    /// <summary>How a screen takes what a link says.</summary>
    sealed record Door(Func<string?, object?, object?> Read, Func<Type?> ComesAfter);
}
