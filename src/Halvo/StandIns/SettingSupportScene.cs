using Engine;

namespace Halvo;

/// <summary>Says that the form is not there yet.</summary>
public sealed class SettingSupportScene : SceneRoot
{
    [Layout] public PopupCommonEffect popupEffect { get; private set; } = null!;

    [Layout] void OnClickCloseButton()
    {
        sceneManager.RemoveScene<SettingSupportScene>();
        sceneManager.GetActiveScene<TopMenuWindow>()?.StartScene();
    }

    public sealed record Param
    {
        public static Param CreateForTopScene() => new();
    }
}
