using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Engine;

namespace Halvo.Desktop;

/// <summary>While the game is developed, a saved layout shows at once: the main screen is opened anew.</summary>
internal static class LayoutRefresh
{
    public static void Start() => Layouts.Changed += Show;

    static void Show(string path)
    {
        // The log says what is wrong with a broken one; the screen stays as it is until the next try.
        if (Layouts.Get(path) == null || Managers.Get<SceneManager>() is not { } scenes) return;
        Log.Info($"{path} has changed.");
        scenes.ReopenMainScene();
    }
}
