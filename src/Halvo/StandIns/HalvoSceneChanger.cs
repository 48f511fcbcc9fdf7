using Engine;

namespace Halvo;

/// <summary>Opens web pages, and notes the screens that it should open.</summary>
public sealed class HalvoSceneChanger
{
    public static HalvoSceneChanger Instance { get; } = new();

    public void OpenURL(string linkUrl) => Browser.Open(linkUrl);

    public void ChangeScene(string sceneName, string? param = null, object? fromSceneParam = null, ComicTransition? comicTransition = null) =>
        Debug.Log($"{sceneName} should open now.");
}
