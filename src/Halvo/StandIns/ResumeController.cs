using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Goes home, wherever the player left off.</summary>
public static class ResumeController
{
    public static void Resume(bool fromBattle) => ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<MyPageScene>();
}
