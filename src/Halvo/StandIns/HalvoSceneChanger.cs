using System;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Engine;

namespace Halvo;

/// <summary>Opens web pages and screens by their names. Whether a screen is unlocked, and what its parameter means, is not looked at.</summary>
public sealed class HalvoSceneChanger
{
    public static HalvoSceneChanger Instance { get; } = new();

    public void OpenURL(string linkUrl)
    {
        if (Uri.TryCreate(linkUrl, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp)) Browser.Open(linkUrl);
        else Debug.LogWarning($"\"{linkUrl}\" is no web page.");
    }

    public void ChangeScene(string sceneName, string? param = null, object? fromSceneParam = null, ComicTransition? comicTransition = null)
    {
        if (SceneManager.GetSceneType(sceneName) is not { } type) Debug.LogWarning($"There is no screen \"{sceneName}\".");
        else if (comicTransition != null) comicTransition.Transition(type.FullName!, param);
        else ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene(type, param);
    }

    public void ComicTransition(ComicTransition comicTransition, string sceneName, string? param, object? fromSceneParam) =>
        ChangeScene(sceneName, param, fromSceneParam, comicTransition);
}
