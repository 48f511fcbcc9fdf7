using System;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// Follows links of banners, pages and missions. A link is a web page in "&lt;url&gt;", or the full name of a screen, perhaps with "?" and a
/// parameter.
/// </summary>
public sealed partial class HalvoSceneChanger
{
    static HalvoSceneChanger? instance;

    static HalvoSceneChanger() => EngineHost.Reset += () => instance = null;

    public static HalvoSceneChanger Instance => instance ??= new HalvoSceneChanger();

    static SceneManager Scenes => Managers.Get<SceneManager>();

    public void OpenLink(string? link, object? fromSceneParam, ComicTransition? comicTransition)
    {
        if (string.IsNullOrEmpty(link)) return;
        if (link.Contains("<url>", StringComparison.Ordinal))
        {
            Browser.Open(link.Replace("<url>", "").Replace("</url>", ""));
            return;
        }
        var parts = link.Split('?');
        Debug.Log(parts.Length > 1 ? $"{link}...{parts[0]} param:{parts[1]}" : $"{link}...{parts[0]}");
        ChangeScene(parts[0], parts.Length > 1 ? parts[1] : null, fromSceneParam, comicTransition);
    }

    public void OpenURL(string linkUrl)
    {
        if (isWebPageChangeable) Browser.Open(linkUrl);
        else OpenUnchangeablePopup();
    }

    /// <summary>Opens a screen by its full name; the text says what it shall show.</summary>
    public void ChangeScene(string sceneName, string? param = null, object? fromSceneParam = null, ComicTransition? comicTransition = null)
    {
        (sceneName, param) = Redirect(sceneName, param);
        CheckAndGetSceneParam(sceneName, param, fromSceneParam, built => Open(sceneName, built, comicTransition));
    }

    public void ChangeScene<T>(string? param, object? fromSceneParam, ComicTransition? comicTransition) where T : SceneRootBase =>
        ChangeScene(typeof(T).FullName!, param, fromSceneParam, comicTransition);

    /// <summary>Opens a screen with a parameter that is ready.</summary>
    public void ChangeScene(string sceneName, object? sceneParam, ComicTransition? comicTransition)
    {
        if (sceneParam == null)
        {
            ChangeScene(sceneName, null, null, null);
            return;
        }
        var (target, _) = Redirect(sceneName, null);
        if (MayOpen(target)) Open(target, target == sceneName ? sceneParam : null, comicTransition);
    }

    /// <summary>The same behind the comic transition.</summary>
    public void ComicTransition(ComicTransition comicTransition, string sceneName, string? param, object? fromSceneParam)
    {
        (sceneName, param) = Redirect(sceneName, param);
        CheckAndGetSceneParam(sceneName, param, fromSceneParam, built =>
        {
            if (IsAddScene(sceneName)) Add(sceneName, built);
            else comicTransition.Transition(sceneName, built);
        });
    }

    public void ShowLockedScenePopup(string sceneName) => PopupUtil.ShowAlert("チュートリアル", "まだ開放されていない機能です\n" + GetLockedText(sceneName));

    static (string SceneName, string? Param) Redirect(string sceneName, string? param) =>
        ComesAfter(sceneName) is { } earlier ? (earlier.FullName!, "") : (sceneName, param);

    bool MayOpen(string sceneName)
    {
        if (!isSceneChangeable) OpenUnchangeablePopup();
        else if (!IsUnlocked(sceneName)) ShowLockedScenePopup(sceneName);
        else return true;
        return false;
    }

    void CheckAndGetSceneParam(string sceneName, string? param, object? fromSceneParam, Action<object?> onBuilt)
    {
        if (!MayOpen(sceneName)) return;
        if (!HasSceneParam(sceneName))
        {
            if (IsAddScene(sceneName)) Add(sceneName, null);
            else Scenes.ChangeScene(sceneName, null, true);
            return;
        }
        PreOpenSceneAndGetSceneParamAsync(sceneName, param, fromSceneParam).OnCompleted((Operation<object> build) =>
        {
            if (build.Success) onBuilt(build.Result);
            else if (!build.IsCanceled) TellFailure(build.Exception!);
        });
    }

    static void TellFailure(Exception error) =>
        PopupUtil.ShowAlert(error is HalvoSceneChangeException { title: { Length: > 0 } title } ? title : "エラー", error.Message);

    static void Open(string sceneName, object? sceneParam, ComicTransition? comicTransition)
    {
        if (IsAddScene(sceneName)) Add(sceneName, sceneParam);
        else if (comicTransition != null && UseComicTransitionScene(sceneName)) comicTransition.Transition(sceneName, sceneParam);
        else Scenes.ChangeScene(sceneName, sceneParam, true);
    }

    static void Add(string sceneName, object? sceneParam)
    {
        if (SceneManager.GetSceneType(sceneName) == null) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Scenes.AddScene(sceneName, wait.Dispose, sceneParam, changeMainScene: false);
    }
}
